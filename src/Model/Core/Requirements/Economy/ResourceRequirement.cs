using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player has at least so much of a resource.</summary>
[TypeKey<IRequirement>("resource")]
public class ResourceRequirement(RawNode node) : Requirement(node)
{
    public string ResourceId { get; } = node.GetId<ResourceDescription>("resource");

    public double Amount { get; } = node.GetFloat("amount");

    public override bool Check(IEntity entity, World world) => world.Player.Resources[ResourceId].Amount >= Amount;
}
