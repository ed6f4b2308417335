namespace Murvel.Model.Places;

/// <summary>The weather of a location now, the one that follows, and when.</summary>
public readonly record struct WeatherForecast(
    LocationWeatherPresetDescription Current, LocationWeatherPresetDescription Next, double SecondsToChange)
{
    public WeatherDescription Weather => Current.Weather;
}
