using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>The weather of one location. It is not saved: it follows from the clock.</summary>
public sealed class LocationWeather(LocationModel location, World world)
{
    /// <summary>Seconds after a change at which it is looked for, so that rounding can't make the look come too early.</summary>
    private const double Margin = 0.5;

    /// <summary>Seconds between looks while a difficulty period is over and the next has not been started.</summary>
    private const double StalePeriodDelay = 60;

    /// <summary>Raised by every update, also when the weather stays the same.</summary>
    public event Action<WeatherDescription>? OnWeatherChanged;

    public WeatherDescription CurrentWeather { get; private set; } = location.Description.LocationWeather.DefaultWeather;

    public LocationWeatherPresetDescription? CurrentWeatherPreset { get; private set; }

    public LocationWeatherPresetDescription? NextWeatherPreset { get; private set; }

    public double NextUpdateTs { get; private set; }

    public void UpdateCurrentWeather()
    {
        var description = location.Description;
        var now = world.TsNow.Now;
        var keepsDefault = !description.HasDifficulties && world.Player.Level < world.References.Tutorial.DefaultWeatherUntilLevel;
        if (keepsDefault || now < NextUpdateTs)
            return;

        var forecast = description.CalculateCurrentLocationWeather(world);
        CurrentWeatherPreset = forecast.Current;
        NextWeatherPreset = forecast.Next;
        var delay = description.HasDifficulties && forecast.SecondsToChange < Margin ? StalePeriodDelay : forecast.SecondsToChange;
        NextUpdateTs = now + delay + Margin;
        SetWeather(forecast.Weather);
    }

    public void SetWeather(WeatherDescription weather)
    {
        CurrentWeather = weather;
        location.ProcessWeatherUpdated(weather);
        OnWeatherChanged?.Invoke(weather);
    }
}
