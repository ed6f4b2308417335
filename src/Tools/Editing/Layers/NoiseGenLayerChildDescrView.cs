/*
 * Carries what a noise layer keeps for each child that it scatters.
 */
using System.Numerics;
using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>A kind that is scattered.</summary>
[TypeKey<GenNodeComponentDescrView>("noise_ch")]
public sealed class NoiseGenLayerChildDescrView : GenLayerChildDescrView
{
    /// <summary>
    /// Starts at 1, so that a child left as it is adds one item when the layer's CountMinMax sums
    /// the weights.
    /// </summary>
    [DescrKey("weight")]
    public float Weight { get; set; } = 1;

    [DescrKey("unique_item")]
    public bool UniqueItem { get; set; }

    /// <summary>In degrees.</summary>
    [DescrKey("min_max_rotation", IsDefaultKept = true)]
    public Vector2 MinMaxRotation { get; set; } = new(0, 360);

    [DescrKey("min_max_scale", IsDefaultKept = true)]
    public Vector2 MinMaxScale { get; set; } = new(0.8f, 1.2f);
}
