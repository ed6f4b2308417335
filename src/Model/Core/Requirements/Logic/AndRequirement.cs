/*
 * Checks the parts in the order of the node and returns at the first failure, so later parts
 * aren't evaluated then.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Holds unless one of its parts fails; stops at the first that does.</summary>
[TypeKey<IRequirement>("and")]
public sealed class AndRequirement(RawNode node, References references) : Requirement(node)
{
    private readonly IRequirement[] _requirements = node.GetRules<IRequirement>("requirements", references);

    public IReadOnlyList<IRequirement> Requirements => _requirements;

    public override bool Check(IEntity entity, World world)
    {
        foreach (var requirement in _requirements)
        {
            if (!requirement.Check(entity, world))
                return false;
        }

        // Also reached with no parts at all: an empty list holds, the opposite of OrRequirement.
        return true;
    }
}
