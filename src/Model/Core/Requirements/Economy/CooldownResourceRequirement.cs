/*
 * Reads the resource's amount as a time and compares it strictly with the present: an amount of
 * 100 fails at 100 and passes at 101.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The timestamp that a resource holds has passed.</summary>
[TypeKey<IRequirement>("cooldown_resource")]
public sealed class CooldownResourceRequirement(RawNode node) : Requirement(node)
{
    private readonly string _resource = node.GetId<ResourceDescription>("resource");

    public override bool Check(IEntity entity, World world) => world.Player.Resources[_resource].Amount < world.TsNow.Now;
}
