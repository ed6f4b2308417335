/*
 * Shows the time left until a moment on the manager's clock. Setup turns the remaining seconds
 * into a finish time, and a routine redraws the texts about once a second from that time, so late
 * ticks don't add up. Init must come before Setup, because the clock is read through the manager.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;

namespace Murvel.Client.Ui.Controls;

/// <summary>Counts down days, hours, minutes and seconds by the server's clock.</summary>
public sealed class FancyTimerController : ControllerBase
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    [Authored] private SceneObject _root;
    [Authored] private Text _textDays;
    [Authored] private Text _textHours;
    [Authored] private Text _textMinutes;
    [Authored] private Text _textSeconds;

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
        _tsFinish = _manager!.TsNow.Now + remainingSeconds;
        _root.SetActive(remainingSeconds > 0);
        Refresh(Remaining);
        // A routine that still runs is kept, as it reads the new finish time on its next tick;
        // only a missing or finished one is replaced.
        if (remainingSeconds < 1)
            StopCoroutine();
        else if (_timerUpdate is null or { IsDone: true })
            _timerUpdate = Run(CountDown());
    }

    public void StopCoroutine()
    {
        _timerUpdate?.Stop();
        _timerUpdate = null;
    }

    public void OnHide() => StopCoroutine();

    /// <summary>
    /// Cut to whole seconds and never negative: with 0.9 seconds left this is 0, which ends the
    /// countdown.
    /// </summary>
    private int Remaining => (int)Math.Max(0, _tsFinish - _manager!.TsNow.Now);

    private IEnumerator CountDown()
    {
        while (Remaining is > 0 and var remaining)
        {
            Refresh(remaining);
            yield return Wait.Seconds(1);
        }
        _root.SetActive(false);
    }

    private void Refresh(int seconds)
    {
        // For 93784 seconds this gives 1 day, 7384 / 3600 = 2 hours, 184 / 60 = 3 minutes and 4
        // seconds.
        _textDays.Value = $"{seconds / Day:00}";
        _textHours.Value = $"{seconds % Day / Hour:00}";
        _textMinutes.Value = $"{seconds % Hour / Minute:00}";
        _textSeconds.Value = $"{seconds % Minute:00}";
    }
}
