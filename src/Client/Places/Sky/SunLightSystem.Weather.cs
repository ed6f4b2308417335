using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The change from one light to another, with the effects and the grading that go with each.</content>
public sealed partial class SunLightSystem
{
    private readonly List<WeatherEffect> _weatherEffects = [];

    /// <summary>Follows the player, and carries the effects below.</summary>
    [Authored] private Transform _weatherAnchor;
    [Authored] private WeatherEffect[] _cameraWeatherEffects = [];

    /// <summary>Its path of the sun holds for the whole scene, so that shadows never jump.</summary>
    private SunLightSystemData? _firstLightData;
    private SunLightSystemData? _nextLightData;
    private SunLightSystemData? _outdoorLightData;
    private VolumeStackController? _currentVolume;
    private double _transitionStart;
    private float _transitionDuration;
    private double _partialSwitchTime;
    private float _blindEyeFactor;

    /// <summary>During a transition, the one that is being left.</summary>
    [NotAuthored] public SunLightSystemData? LightData { get; private set; }

    private float Progress => Math.Clamp((float)(Stage.Time.Now - _transitionStart) / _transitionDuration, 0, 1);

    /// <summary>The light of the weather outside, or of that which is setting in.</summary>
    public SunLightSystemData? GetNextOrCurrentLightData() => _outdoorLightData;

    public bool IsRain() => (_nextLightData is not null && Progress > 0.5f ? _nextLightData : LightData)?.WeatherEffect == WeatherType.Rain;

    public void AddWeatherEffect(WeatherEffect effect)
    {
        if (effect.Type == WeatherType.Clear || _battle is null)
            return;
        _weatherEffects.Add(effect);
        effect.Init(_battle);
    }

    public void RemoveWeatherEffect(WeatherEffect effect) => _weatherEffects.Remove(effect);

    /// <param name="lerpTime">Seconds; 0 switches at once.</param>
    public void SetLightData(SunLightSystemData data, float lerpTime)
    {
        (_outdoorLightData, _blindEyeFactor) = (data, 0);
        SwitchVolume(data.PostEffectVolumeId, atOnce: lerpTime <= 0);
        Switch(data, lerpTime);
    }

    /// <summary>For closed volumes: the weather outside and its grading stay as they are.</summary>
    public void SetLightDataPartlyLerp(SunLightSystemData data, float lerpTime)
    {
        var light = data.LerpBetweenDayNight(Hour);
        var gain = Math.Max(0, GetBrightness(light.LightColor, light.AmbientColor) - GetCurrentLightBrightness());
        (_blindEyeFactor, _partialSwitchTime) = (gain * gain * (LightData?.BlindEyePower ?? 0), Stage.Time.Now);
        Switch(data, lerpTime);
    }

    /// <summary>Plays the effects of the weather, and of the next one as far as it has come, and stops all others.</summary>
    public void UpdateEffects()
    {
        var share = _nextLightData is null ? 0 : Progress;
        foreach (var effect in _weatherEffects)
        {
            var (isCurrent, isNext) = (effect.Type == LightData?.WeatherEffect, effect.Type == _nextLightData?.WeatherEffect);
            if (!isCurrent && !isNext)
            {
                if (effect.IsPlaying)
                    effect.Stop();
                continue;
            }
            if (!effect.IsPlaying)
                effect.Play();
            effect.UpdatePower((isCurrent ? 1 - share : 0) + (isNext ? share : 0));
        }
    }

    /// <summary>A transition that still runs ends at once.</summary>
    private void Switch(SunLightSystemData data, float lerpTime)
    {
        _firstLightData ??= data;
        (LightData, _nextLightData) = lerpTime > 0 && LightData is not null ? (_nextLightData ?? LightData, data) : (data, null);
        (_transitionStart, _transitionDuration) = (Stage.Time.Now, lerpTime);
        UpdateEffects();
    }

    private void AdvanceTransition()
    {
        if (_nextLightData is null)
            return;
        if (Progress >= 1)
            (LightData, _nextLightData) = (_nextLightData, null);
        UpdateEffects();
    }

    private void SwitchVolume(string id, bool atOnce)
    {
        if (_manager?.PostEffectController is not { Active: true } grading || _currentVolume?.Id == id)
            return;
        if (_currentVolume is not null && atOnce)
            grading.RemoveVolume(_currentVolume);
        else if (_currentVolume is not null)
            grading.FadeInAndRemoveVolume(_currentVolume);
        grading.FadeOutVolume(_currentVolume = grading.CreateVolume(id));
    }
}
