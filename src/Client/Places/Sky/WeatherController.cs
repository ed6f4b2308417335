using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Makes the light and the ambient sound follow the location's weather, and lets scene objects override it for a while.</summary>
public sealed class WeatherController : ControllerBase, IBattlePart
{
    /// <summary>Seconds that a change of the weather takes.</summary>
    [Authored] private float _weatherTransaction = 5;

    /// <summary>Seconds in which the sound changes on the way into or out of a closed volume.</summary>
    [Authored] private float _ambientLerpTime = 0.8f;

    private SunLightSystem? _sunLightSystem;
    private GameManager? _manager;
    private LocationModel? _location;
    private bool _isIndoors;

    /// <summary>Loads the lights of all weathers of a location, and tells whether any of them casts shadows.</summary>
    public bool WarmUpWeatherAssetsAndCheckShadows(LocationWeatherDescription locationWeather) =>
        locationWeather.WeatherIsInUse.Count(weather => GetSunLightData(weather.LightSettingsAsset)?.HasShadows() == true) > 0;

    /// <summary>Null, with an error in the log, when it can't be loaded.</summary>
    public SunLightSystemData? GetSunLightData(string path) => Stage.Assets.Load<SunLightSystemDataMB>(path)?.Data;

    public void Init(BattleController battle)
    {
        (_sunLightSystem, _manager, _location) = (battle.SunLightSystem, battle.Manager, battle.Location);
        var weather = _location.Weather;
        weather.UpdateCurrentWeather();
        OverrideWeatherByPrevious(0, partlyLerp: false);
        Listen(battle.Player.Character, nameof(CharacterModel.OnEnterClosedVolume), OnPlayerEnterClosedVolume);
        Listen(weather, nameof(weather.OnWeatherChanged), SetWeather);
        Run(FollowSchedule(weather));
    }

    public void OnPopulated() => UpdateWeatherEffects();

    public void SetWeather(WeatherDescription weather)
    {
        DevelopmentBuild.Info($"Change location {_location?.Id} weather to {weather.Id}");
        if (GetSunLightData(weather.LightSettingsAsset) is { } data)
            SetLightDataAndUpdateAmbientSound(data, _weatherTransaction);
    }

    /// <summary>Goes back to the location's own weather, in so many seconds.</summary>
    public void OverrideWeatherByPrevious(float transaction, bool partlyLerp)
    {
        if (_location is null || GetSunLightData(_location.Weather.CurrentWeather.LightSettingsAsset) is not { } data)
            return;
        if (partlyLerp)
            OverrideLighting(data, transaction);
        else
            _sunLightSystem?.SetLightData(data, transaction);
    }

    /// <summary>Without a path the override ends.</summary>
    public void OverrideSceneWeather(string? weatherPath, float transaction)
    {
        if (string.IsNullOrEmpty(weatherPath))
            OverrideWeatherByPrevious(transaction, partlyLerp: false);
        else if (GetSunLightData(weatherPath) is { } data)
            SetLightDataAndUpdateAmbientSound(data, transaction);
        else
            Stage.Log.Error($"WeatherController failed to load weather asset {weatherPath}", this);
    }

    public void OverrideLighting(string weatherPath, float transaction)
    {
        if (GetSunLightData(weatherPath) is { } data)
            OverrideLighting(data, transaction);
    }

    public void OverrideLighting(SunLightSystemData data, float transaction) => _sunLightSystem?.SetLightDataPartlyLerp(data, transaction);

    public void UpdateWeatherEffects() => _sunLightSystem?.UpdateEffects();

    public void UpdateDayNightAmbientSound(float transaction)
    {
        if (_sunLightSystem?.LightData is { } data)
            _manager?.SoundManager.WeatherAmbient.ApplyAmbient(data, _isIndoors, transaction);
    }

    public void Dispose()
    {
        StopAll();
        EndListening();
        (_sunLightSystem, _manager, _location) = (null, null, null);
    }

    protected override void OnUpdate() => UpdateDayNightAmbientSound(_weatherTransaction);

    private static IEnumerator FollowSchedule(LocationWeather weather)
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            weather.UpdateCurrentWeather();
        }
    }

    private void SetLightDataAndUpdateAmbientSound(SunLightSystemData data, float transaction)
    {
        _sunLightSystem?.SetLightData(data, transaction);
        UpdateDayNightAmbientSound(transaction);
    }

    private void OnPlayerEnterClosedVolume(bool enter, ClosedVolumeType type)
    {
        _isIndoors = enter;
        UpdateDayNightAmbientSound(_ambientLerpTime);
    }
}
