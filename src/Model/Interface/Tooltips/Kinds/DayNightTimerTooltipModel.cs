namespace Murvel.Model.Interface;

/// <summary>What day and night change.</summary>
public sealed record DayNightTimerTooltipModel : ITooltipModel
{
    public string Type => "day_night_timer";
}
