using System.Numerics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A kind that a noise layer scatters.</summary>
[TypeKey<GenNodeComponent>("noise_ch")]
public sealed class NoiseGenLayerChild(RawNode descrNode, GenNode node) : WeightedGenLayerChild(descrNode, node)
{
    /// <summary>The range of its yaw, in degrees.</summary>
    public Vector2 MinMaxRotation { get; } = descrNode.GetVector2("min_max_rotation", 0, 360);

    public Vector2 MinMaxScale { get; } = descrNode.GetVector2("min_max_scale", 0.8f, 1.2f);
}
