/*
 * Shows the game's clock and an icon for the part of the day, both refreshed once a second. The
 * location id isn't used, since the time comes from the player's DayNightTime.
 */
using System.Collections;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>The time of day: at night the defenders see less.</summary>
public sealed class LocationDayTimeController : AssaultInfoController
{
    [Authored] private Text _text;
    [Authored] private Sprite _day;
    [Authored] private Sprite _night;
    [Authored] private Sprite _morning;
    [Authored] private Sprite _evening;
    [Authored] private Image _dayNightIcon;

    protected override void Show(string locationId) => Run(Refresh());

    private IEnumerator Refresh()
    {
        while (true)
        {
            var time = World.Player.DayNightTime;
            // CurrentTime is in hours: 13.75 gives hour 13 and 0.75 * 60 = 45 minutes, written as
            // 13:45. Both casts drop the fraction, so the minutes don't round up to 60.
            var (hour, minute) = ((int)time.CurrentTime, (int)(time.CurrentTime % 1 * 60));
            _text.Value = "{0:00}:{1:00}".SafeFormat(hour, minute);
            // A state without a case sets no sprite.
            _dayNightIcon.Sprite = time.CurrentState switch
            {
                DayNightState.Day => _day,
                DayNightState.Night => _night,
                DayNightState.Morning => _morning,
                DayNightState.Evening => _evening,
                _ => null,
            };
            yield return Wait.Seconds(1);
        }
    }
}
