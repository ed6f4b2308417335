/*
 * Gives the same answer for whatever entity and world, without reading either.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Never holds.</summary>
[TypeKey<IRequirement>("false")]
public sealed class FalseRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => false;
}
