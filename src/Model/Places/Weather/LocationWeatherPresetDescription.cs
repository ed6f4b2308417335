using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A weather, and when in the week it sets in at a location.</summary>
public sealed class LocationWeatherPresetDescription(RawNode node, References references)
{
    public WeatherDescription Weather { get; } = references.Weather[node.GetString("weather_id")];

    public float Weight { get; } = node.GetFloat("weight");

    /// <summary>From 0 for Monday.</summary>
    public int DayOfWeek { get; } = node.GetInt("day_of_week");

    /// <summary>Hours.</summary>
    public float TimeOfDay { get; } = node.GetFloat("time_of_day");

    public float HourOfWeek => TimeOfDay + DayOfWeek * 24;
}
