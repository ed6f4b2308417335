/*
 * Reads a list of pet ids from the node and exposes it, but the check answers false whatever the
 * list holds.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Never holds: pets can't be ridden.</summary>
[TypeKey<IRequirement>("player_has_mount")]
public sealed class PlayerHasMountRequirement(RawNode node) : Requirement(node)
{
    public IReadOnlyList<string> ProtoPetIds { get; } = node.GetStringList("proto_pet_ids");

    public override bool Check(IEntity entity, World world) => false;
}
