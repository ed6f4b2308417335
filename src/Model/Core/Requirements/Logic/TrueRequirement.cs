/*
 * Answers true without reading the entity or the world, so either may be null.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Always holds.</summary>
[TypeKey<IRequirement>("true")]
public sealed class TrueRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => true;
}
