/*
 * Builds one inner rule and inverts its result at each check. An exception from the inner rule
 * passes through and doesn't count as a failure.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Holds when its requirement fails.</summary>
[TypeKey<IRequirement>("not")]
public sealed class NotRequirement(RawNode node, References references) : Requirement(node)
{
    private readonly IRequirement _requirement = node.GetRule<IRequirement>("requirement", references);

    public override bool Check(IEntity entity, World world) => !_requirement.Check(entity, world);
}
