using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;

namespace Murvel.Client.Core;

/// <content>Ways to run work later.</content>
public sealed partial class GameManager
{
    private MainThreadQueue _mainThread = null!;

    public bool IsMainThread => _mainThread.IsMainThread;

    /// <summary>Runs it at the start of the next frame. May be called on any thread.</summary>
    public void DispatchToMainThread(Action action) => _mainThread.Add(action);

    /// <summary>Runs it at once if this is the main thread, else at the start of the next frame.</summary>
    public void DispatchToMainThreadIfNeeded(Action action)
    {
        if (IsMainThread)
            action();
        else
            DispatchToMainThread(action);
    }

    /// <summary>
    /// Makes a callback for an outside service. It may be called on any thread, and more than once: only the first answer counts.
    /// </summary>
    public Action<T> TakeAnswer<T>(Action<T> receive)
    {
        var isAnswered = false;
        return answer => DispatchToMainThreadIfNeeded(() =>
        {
            if (isAnswered)
                return;
            isAnswered = true;
            receive(answer);
        });
    }

    /// <inheritdoc cref="TakeAnswer{T}(Action{T})"/>
    /// <param name="receive">Also gets <paramref name="silence"/>, if no answer comes within so many seconds.</param>
    public Action<T> TakeAnswer<T>(Action<T> receive, T silence, float seconds)
    {
        var answer = TakeAnswer(receive);
        DeferredCall(seconds, () => answer(silence));
        return answer;
    }

    /// <summary>Runs it after some seconds of game time, unless the progress is replaced before.</summary>
    public void DeferredCall(float seconds, Action action) => Run(CallLater(seconds, new DeferredAction(action)));

    /// <summary>Runs it once no window covers the world, which is looked at every few seconds.</summary>
    /// <param name="holder">Ends the waiting when it goes; none: the game.</param>
    /// <returns>What to stop if it is no longer wanted.</returns>
    public Routine WhenNoDialogsOnScreenCall(Action action, Component? holder, float period) =>
        (holder ?? this).Run(CallWithoutDialogs(new DeferredAction(action), period));

    /// <summary>Runs steps that end when the progress is replaced.</summary>
    public void DeferredRoutineCall(Func<int, IEnumerator> factory, int count) => Run(factory(count));

    /// <summary>Ends the program after this frame.</summary>
    public void CloseApp() => Settings.Quit();

    private IEnumerator CallWithoutDialogs(DeferredAction action, float period)
    {
        while (GameSceneManager.IsLevelLoading() || BattleController?.HasDialogs() == true || DialogsManager.HasDialogs || _isUnloading)
            yield return Wait.Seconds(period);
        action.Call();
    }

    private static IEnumerator CallLater(float seconds, DeferredAction action)
    {
        yield return Wait.Seconds(seconds);
        action.Call();
    }
}
