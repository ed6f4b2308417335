namespace Murvel.Model.Tooltips.Kinds;

/// <summary>What day and night change.</summary>
public sealed record DayNightTimerTooltipModel : ITooltipModel
{
    public string Type => "day_night_timer";
}
