/*
 * Template data that gives each entry's water type the paths of a main and an additional splash
 * effect, with an offset for the additional one.
 */
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The splashes of each kind of water.</summary>
[Authored]
public sealed class WaterSplashEffects
{
    public List<WaterSplashEffect> WaterSplashFxs { get; set; } = [];
}

[Authored]
public sealed class WaterSplashEffect
{
    public WaterType WaterType { get; set; }

    public string MainWaterSplashFxPath { get; set; } = "";

    public string AdditionalWaterSplashFxPath { get; set; } = "";

    /// <summary>Metres.</summary>
    public float AdditionalEffectOffset { get; set; }
}
