using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One outcome of a <see cref="RandomWeightAmount"/>.</summary>
public sealed class WeightAmount(RawNode node, References references) : WeightedEntry(node, references)
{
    public float Amount { get; } = node.GetFloat("amount");
}
