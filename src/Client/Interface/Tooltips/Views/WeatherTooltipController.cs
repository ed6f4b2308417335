/*
 * Shows the weather's icon, name and description on the shared card, with the night icon while the
 * player's day cycle is at night.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>What the weather does.</summary>
public sealed class WeatherTooltipController : CardTooltipView<WeatherTooltipModel>
{
    protected override void Build(WeatherTooltipModel model) =>
        ShowCard(
            World.Player.DayNightTime.CurrentState == DayNightState.Night ? model.Weather.NightIcon : model.Weather.Icon,
            model.Weather.Name.ToLocalized(), model.Weather.Description.ToLocalized());
}
