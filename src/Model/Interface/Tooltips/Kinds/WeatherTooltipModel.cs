/*
 * Hands one weather description to whatever draws the tooltip, tagged with its type.
 */
using Murvel.Model.Places;

namespace Murvel.Model.Interface;

/// <summary>What the weather does.</summary>
public sealed record WeatherTooltipModel(WeatherDescription Weather) : ITooltipModel
{
    public string Type => "weather";
}
