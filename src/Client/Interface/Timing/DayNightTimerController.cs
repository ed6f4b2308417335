/*
 * Shows the time of day as text and as the angle of a hand, both taken from one strategy that
 * OnInit creates. Show starts a routine that refreshes them once a second. That routine has no end
 * of its own, so it runs until Hide stops it.
 */
using System.Collections;
using System.Numerics;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The time of day, with a hand that goes round once in a day.</summary>
public sealed class DayNightTimerController : HudPart, ITooltipInfoProvider, ISelectHandler
{
    /// <summary>Degrees at the beginning of the day.</summary>
    private const float StartAngle = -150;

    [Authored] private Text _timeLabel;
    [Authored] private Transform _arrow;

    private DayNightPetConsoleRoundTimeStrategy _timerStrategy = null!;

    public void Show()
    {
        // Stops an earlier loop first, so that repeated calls don't leave several running.
        Hide();
        if (Owner.ActiveInTree)
            Run(KeepUpdating());
    }

    public void Hide() => StopAll();

    public ITooltipModel GetTooltipModel() => _timerStrategy.GetTooltipModel();

    public void OnSelect() => Manager.SoundManager.PlayClickSound();

    protected override void OnInit() => _timerStrategy = new(World);

    private IEnumerator KeepUpdating()
    {
        while (true)
        {
            _timeLabel.Value = _timerStrategy.GetText();
            // The angle falls as the day goes on: a quarter of the day gives -150 - 90 = -240
            // degrees.
            _arrow.LocalEuler = new Vector3(0, 0, StartAngle - 360 * _timerStrategy.GetFillAmount());
            yield return Wait.Seconds(1);
        }
    }
}
