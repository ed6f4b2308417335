/*
 * Generates both parts for the same entity and world, the first one first, and subtracts. The
 * result may be negative: 3 and 5 give -2.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The first amount minus the second.</summary>
[TypeKey<IAmount>("sub")]
public sealed class SubAmount(RawNode node, References references) : Amount(node)
{
    private readonly IAmount _first = node.GetRule<IAmount>("first", references);
    private readonly IAmount _second = node.GetRule<IAmount>("second", references);

    public override double Generate(IEntity entity, World world) => _first.Generate(entity, world) - _second.Generate(entity, world);
}
