/*
 * Counts down to a moment on the manager's clock and leaves the wording of the time to subclasses
 * through UpdateVisual. Init has to come before Setup, because without a manager the remaining
 * time reads as 0. Setup stores the finish time, and a routine then compares it with the clock
 * once a second, so late ticks don't add up to an error. When less than a whole second is left,
 * the routine hides the root and ends.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Base of labels that count down by the server's clock and hide when the time is up.</summary>
public abstract class CountdownView : ControllerBase
{
    [Authored] private SceneObject _root;

    private GameManager? _manager;
    private Routine? _timerUpdate;
    private double _tsFinish;

    public void Init(GameManager manager) => _manager = manager;

    public void Dispose()
    {
        StopCoroutine();
        _manager = null;
    }

    /// <summary>0 or less hides it.</summary>
    public void Setup(int remainingSeconds)
    {
        _tsFinish = (_manager?.TsNow.Now ?? 0) + remainingSeconds;
        _root.SetActive(remainingSeconds > 0);
        UpdateVisual(GetRemainingTime());
        // A routine that still runs is kept: it reads the finish time anew on each pass, so it
        // follows the new countdown by itself.
        if (remainingSeconds < 1)
            StopCoroutine();
        else if (_timerUpdate is null or { IsDone: true })
            _timerUpdate = Run(CountDown());
    }

    /// <summary>Whole seconds.</summary>
    public int GetRemainingTime() => _manager is null ? 0 : (int)Math.Max(0, _tsFinish - _manager.TsNow.Now);

    public void StopCoroutine()
    {
        _timerUpdate?.Stop();
        _timerUpdate = null;
    }

    public void OnHide() => StopCoroutine();

    protected abstract void UpdateVisual(int seconds);

    private IEnumerator CountDown()
    {
        while (GetRemainingTime() is > 0 and var remaining)
        {
            UpdateVisual(remaining);
            yield return Wait.Seconds(1);
        }

        _root.SetActive(false);
    }
}
