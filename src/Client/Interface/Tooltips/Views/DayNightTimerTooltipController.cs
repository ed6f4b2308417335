/*
 * Fills the shared card with a fixed moon icon and two localized terms; nothing is read from the
 * model.
 */
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>What day and night change.</summary>
public sealed class DayNightTimerTooltipController : CardTooltipView<DayNightTimerTooltipModel>
{
    protected override void Build(DayNightTimerTooltipModel model) =>
        ShowCard("icon/moon", "ui_tooltip_day_night_header".ToLocalized(), "ui_tooltip_day_night_text".ToLocalized());
}
