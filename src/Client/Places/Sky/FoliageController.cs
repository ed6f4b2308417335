using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <summary>Winds the clocks by which plants sway, and lets the wind come in gusts. A new frequency sets in gradually.</summary>
public sealed class FoliageController : Component
{
    /// <summary>The most that the frequency changes in a second.</summary>
    private const float FrequencySpeed = 1.5f;

    private float _frequency;
    private float _clock;

    /// <summary>Its direction, and its strength as w.</summary>
    public Vector4 Wind { get; set; } = new(0.85f, 0.075f, 0.4f, 1);

    /// <summary>The wind blows where the object looks.</summary>
    public bool SyncWindDir { get; set; }

    public float WindFrequency { get; set; } = 0.25f;

    public float LeafTurbulenceFoliageShader { get; set; } = 4;

    public float WindMultiplierForGrassshader { get; set; } = 1;

    protected override void OnCreate() => _frequency = WindFrequency;

    protected override void OnUpdate()
    {
        var (globals, delta) = (Stage.Rendering.Globals, Stage.Time.Delta);
        if (SyncWindDir)
            Wind = new Vector4(Transform.Forward, Wind.W);
        _clock = (_clock + _frequency * delta * 2) % MathF.Tau;
        _frequency += Math.Clamp(WindFrequency - _frequency, -FrequencySpeed * delta, FrequencySpeed * delta);
        var (wave, slowWave) = (Smooth(MathF.Sin(_clock)), Smooth(0.8f * MathF.Sin(_clock)));
        var gust = (wave + slowWave * slowWave + 8) / 8 * Wind.W;
        globals.Set(ShaderProperties.TimeFrequencyId, new Vector4(_clock, 0, (_frequency * LeafTurbulenceFoliageShader + 1) * 0.375f, 0));
        globals.Set(ShaderProperties.GrassWindId, Wind * new Vector4(gust, 1, gust, 1) * WindMultiplierForGrassshader);
    }

    protected override void OnDestroy()
    {
        Stage.Rendering.Globals.Remove(ShaderProperties.TimeFrequencyId);
        Stage.Rendering.Globals.Remove(ShaderProperties.GrassWindId);
    }

    private static float Smooth(float value)
    {
        var share = MathF.Abs(value);
        return share * share * (3 - 2 * share);
    }
}
