using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <summary>Winds the clocks by which trees and grass sway, and lets the wind come in gusts. A new frequency sets in gradually.</summary>
public sealed class FoliageController : Component
{
    /// <summary>The most that a frequency changes in a second.</summary>
    private const float FrequencySpeed = 1.5f;

    private float _frequency;
    private float _grassFrequency;
    private float _clock;
    private float _bendingClock;
    private float _grassClock;

    /// <summary>Its direction, and its strength as w.</summary>
    public Vector4 Wind { get; set; } = new(0.85f, 0.075f, 0.4f, 1);

    /// <summary>The wind blows where the object looks.</summary>
    public bool SyncWindDir { get; set; }

    public float WindFrequency { get; set; } = 0.25f;

    public float WaveSizeFoliageShader { get; set; } = 10;

    public float LeafTurbulenceFoliageShader { get; set; } = 4;

    public float WindJitterScaleForGrassshader { get; set; } = 0.15f;

    public float WindJitterFrequencyForGrassshader { get; set; } = 0.25f;

    public float WindMultiplierForGrassshader { get; set; } = 1;

    public float WaveSizeForGrassshader { get; set; } = 1;

    /// <summary>Metres.</summary>
    public float DetailDistanceForGrassShader { get; set; } = 40;

    /// <summary>Grey leaves the grass as it is.</summary>
    public Color GrassTint { get; set; } = new(0.5f, 0.5f, 0.5f);

    /// <summary>Starts all clocks anew, at the frequencies that are asked for.</summary>
    public void SyncFrequencies()
    {
        (_clock, _bendingClock, _grassClock) = (0, 0, 0);
        (_frequency, _grassFrequency) = (WindFrequency, WindJitterFrequencyForGrassshader);
    }

    protected override void OnCreate() => SyncFrequencies();

    protected override void OnUpdate()
    {
        var (globals, delta) = (Stage.Rendering.Globals, Stage.Time.Delta);
        if (SyncWindDir)
            Wind = new Vector4(Transform.Forward, Wind.W);
        _clock = (_clock + _frequency * delta * 2) % MathF.Tau;
        _bendingClock = (_bendingClock + delta) % (1000 * MathF.Tau);
        _grassClock += _grassFrequency * delta;
        var turbulence = _frequency * LeafTurbulenceFoliageShader + 1;
        var gust = GustAt(MathF.Sin(_clock)) * Wind.W;
        globals.Set(ShaderProperties.WindSettingsId, Wind);
        globals.Set(ShaderProperties.TimeFrequencyId, new Vector4(_clock, _bendingClock, turbulence * 0.375f, turbulence * 0.193f));
        globals.Set(ShaderProperties.WaveSizeId, 0.5f / WaveSizeFoliageShader);
        globals.Set(ShaderProperties.WindJitterScaleId, WindJitterScaleForGrassshader);
        globals.Set(ShaderProperties.GrassWindId, Wind * new Vector4(gust, 1, gust, 1) * WindMultiplierForGrassshader);
        globals.Set(ShaderProperties.WaveAndDistanceId,
            new Vector4(_grassClock * 0.1f, WaveSizeForGrassshader, Wind.W, DetailDistanceForGrassShader));
        globals.Set(ShaderProperties.WavingTintId, GrassTint);
        _frequency = Approach(_frequency, WindFrequency, FrequencySpeed * delta);
        _grassFrequency = Approach(_grassFrequency, WindJitterFrequencyForGrassshader, FrequencySpeed * delta);
    }

    protected override void OnDestroy()
    {
        foreach (var id in (ReadOnlySpan<PropertyId>)
            [
                ShaderProperties.WindSettingsId, ShaderProperties.TimeFrequencyId, ShaderProperties.WaveSizeId, ShaderProperties.WindJitterScaleId,
                ShaderProperties.GrassWindId, ShaderProperties.WaveAndDistanceId, ShaderProperties.WavingTintId,
            ])
            Stage.Rendering.Globals.Remove(id);
    }

    /// <summary>From about a fifth to twice the strength, over the wave of the wind's clock.</summary>
    internal static float GustAt(float wave)
    {
        var slow = SmoothTriangleWave(0.8f * wave);
        return (SmoothTriangleWave(wave) + slow * slow + 8) / 8;
    }

    private static float SmoothTriangleWave(float wave)
    {
        var square = 4 * wave * wave;
        return square * (3 - 2 * square);
    }

    private static float Approach(float value, float goal, float step) => value + Math.Clamp(goal - value, -step, step);
}
