/*
 * Submits a held button over and over, with waits that shrink the longer it is held. Each press
 * stops the former routine before it starts a new one, so no two run side by side. Letting go,
 * being disabled or losing the selection stops it too. The press time sets the pace, and the time
 * of the last click sets what is left to wait.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Clicks a button again and again while it is held, faster and faster.</summary>
public sealed class ButtonClickRepeater : ControllerBase, IPointerDownHandler, IPointerUpHandler, ISelectHandler
{
    // All in seconds of game time.
    [Authored] private float _firstRepeatDelay = 0.5f;
    [Authored] private float _minRepeatPeriod = 0.05f;
    [Authored] private float _maxRepeatPeriod = 0.5f;
    [Authored] private float _accellerationTime = 2;
    [Authored] private Button _button;

    private double _pressTime;
    private double _lastClickTime;
    private Routine? _repeatCoroutine;

    public void OnPointerDown(PointerEvent pointer)
    {
        _repeatCoroutine?.Stop();
        if (!_button.IsInteractable)
            return;
        (_pressTime, _lastClickTime) = (Stage.Time.Now, 0);
        _repeatCoroutine = Run(Repeat());
    }

    public void OnPointerUp(PointerEvent pointer) => _repeatCoroutine?.Stop();

    public void OnSelect()
    {
    }

    /// <summary>A hotkey gives the selection back at once, and goes on holding the button.</summary>
    public void OnDeselect()
    {
        // A deselect at the very game time of the press is let through; a later one ends the
        // repeating.
        if (Stage.Time.Now > _pressTime)
            _repeatCoroutine?.Stop();
    }

    protected override void OnDisable() => _repeatCoroutine?.Stop();

    private IEnumerator Repeat()
    {
        var period = _maxRepeatPeriod;
        if (_firstRepeatDelay > 0)
            yield return Wait.Seconds(period);
        while (_button.IsRunning)
        {
            var since = (float)(Stage.Time.Now - _lastClickTime);
            if (since < period)
                yield return Wait.Seconds(period - since);
            _lastClickTime = Stage.Time.Now;
            Stage.Ui.Submit(_button.Owner);
            var held = Math.Clamp((float)(Stage.Time.Now - _pressTime) / _accellerationTime, 0, 1);
            // With the authored defaults, 1 second of 2 gives 0.5 and so a period of 0.275; from 2
            // seconds on it stays at 0.05.
            period = float.Lerp(_maxRepeatPeriod, _minRepeatPeriod, held);
        }
    }
}
