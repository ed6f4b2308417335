using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One of several values, drawn by weight; 0 when no entry's requirement holds.</summary>
[TypeKey<IAmount>("random_weight")]
public sealed class RandomWeightAmount(RawNode node, References references) : Amount(node)
{
    public IReadOnlyList<WeightAmount> Amounts { get; } =
        node.GetNodeList("amounts").ConvertAll(entry => new WeightAmount(entry, references));

    public override double Generate(IEntity entity, World world) => WeightedEntry.Draw(Amounts, entity, world)?.Amount ?? 0;
}
