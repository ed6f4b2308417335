using Murvel.Model.Core;
using Murvel.Shared.Selection;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The weather schedule of a location.</summary>
public sealed class LocationWeatherDescription
{
    private const int HoursPerWeek = 168;
    private const int SecondsPerHour = 3600;

    private readonly List<LocationWeatherPresetDescription> _presets;

    public LocationWeatherDescription(List<RawNode> nodes, References references)
    {
        _presets = nodes.ConvertAll(node => new LocationWeatherPresetDescription(node, references));
        if (_presets.Count == 0)
            throw new InvalidDataException("A location needs at least one \"weather\".");

        WeatherIsInUse = [.. _presets.Select(preset => preset.Weather).Distinct()];
    }

    /// <summary>For the calendar, they must stand in the order of the week.</summary>
    public IReadOnlyList<LocationWeatherPresetDescription> WeatherPresets => _presets;

    public IReadOnlyList<WeatherDescription> WeatherIsInUse { get; }

    public WeatherDescription DefaultWeather => _presets[0].Weather;

    /// <summary>The presets take turns, one a period.</summary>
    public WeatherForecast CalculateWeatherPeriodic(int periodNumber, double secondsToNextPeriod) =>
        new(_presets[periodNumber % _presets.Count], _presets[(periodNumber + 1) % _presets.Count], secondsToNextPeriod);

    /// <summary>Before the week's first preset, the last one of the week before still holds.</summary>
    public WeatherForecast CalculateWeatherCalendar(double ts)
    {
        var hour = WeekTime.GetHourOfWeek(ts);
        var count = _presets.Count;
        var started = count;
        while (started > 0 && hour < _presets[started - 1].HourOfWeek)
            started--;

        var next = _presets[started % count];
        var nextHour = next.HourOfWeek + (started < count ? 0 : HoursPerWeek);
        return new WeatherForecast(_presets[(started + count - 1) % count], next, (nextHour - hour) * SecondsPerHour);
    }

    public WeatherDescription GetRandomWeather(Random random) => random.Choice(_presets, preset => preset.Weight).Weather;
}
