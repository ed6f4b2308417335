/*
 * Supplies a round timer with the time of day, read from the player's model at each call, and is
 * never paused, red or dimmed.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>The time of day.</summary>
public sealed class DayNightPetConsoleRoundTimeStrategy(World world) : IRoundTimerStrategy
{
    public bool IsPaused => false;

    public bool IsWarning => false;

    public bool IsDisabled => false;

    public float GetFillAmount() => world.Player.DayNightTime.DayProgressPercent;

    public string GetText()
    {
        // The model counts in hours: 13.5 gives 810 minutes, shown as "13:30".
        var minutes = (int)(world.Player.DayNightTime.CurrentTime * 60);
        return $"{minutes / 60:00}:{minutes % 60:00}";
    }

    public ITooltipModel GetTooltipModel() => new DayNightTimerTooltipModel();
}
