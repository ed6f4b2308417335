/*
 * Adds a light's colour and range, 1 unless the data says otherwise, to a GenItem, whose
 * validation admits this class for Decor and TerrainMod.
 */
using System.Numerics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A decor object that gives light.</summary>
[TypeKey<GenNodeComponent>("light_decor")]
public sealed class LightGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public Vector4 Color { get; } = descrNode.GetColor("color");

    /// <summary>In metres.</summary>
    public float Range { get; } = descrNode.GetFloat("range", 1);
}
