using System.Collections;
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

    /// <summary>Runs it after some seconds of game time, unless the progress is replaced before.</summary>
    public void DeferredCall(float seconds, Action action) => Run(CallLater(seconds, new DeferredAction(action)));

    /// <summary>Runs steps that end when the progress is replaced.</summary>
    public void DeferredRoutineCall(Func<int, IEnumerator> factory, int count) => Run(factory(count));

    /// <summary>Ends the program after this frame.</summary>
    public void CloseApp() => Settings.Quit();

    private static IEnumerator CallLater(float seconds, DeferredAction action)
    {
        yield return Wait.Seconds(seconds);
        action.Call();
    }
}
