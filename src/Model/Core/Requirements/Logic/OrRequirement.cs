/*
 * Checks the parts in the order of the node and returns at the first that holds, so later parts
 * aren't evaluated then.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Holds when one of its parts does; stops at the first.</summary>
[TypeKey<IRequirement>("or")]
public sealed class OrRequirement(RawNode node, References references) : Requirement(node)
{
    private readonly IRequirement[] _requirements = node.GetRules<IRequirement>("requirements", references);

    public IReadOnlyList<IRequirement> Requirements => _requirements;

    public override bool Check(IEntity entity, World world)
    {
        foreach (var requirement in _requirements)
        {
            if (requirement.Check(entity, world))
                return true;
        }

        // Also reached with no parts at all: an empty list fails, the opposite of AndRequirement.
        return false;
    }
}
