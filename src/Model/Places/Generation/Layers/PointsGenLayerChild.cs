using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A kind that a points layer puts on its spots.</summary>
[TypeKey<GenNodeComponent>("points_ch")]
public sealed class PointsGenLayerChild(RawNode descrNode, GenNode node) : WeightedGenLayerChild(descrNode, node)
{
    /// <summary>A random yaw replaces the spot's rotation.</summary>
    public bool OverriderRotation { get; } = descrNode.GetBool("OverriderRotation");

    public float MinRotation { get; } = descrNode.GetFloat("MinRotation");

    public float MaxRotation { get; } = descrNode.GetFloat("MaxRotation");

    public Quaternion GetRotation(LocationGenContext ctx, TempGenPointResult spot) =>
        OverriderRotation ? Euler.Yaw(ctx.Random.Range(MinRotation, MaxRotation)) : spot.Rot;
}
