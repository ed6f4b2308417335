using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player has exactly so much of a resource.</summary>
[TypeKey<IRequirement>("resource_equals")]
public sealed class ResourceEqualsRequirement(RawNode node) : ResourceRequirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.Resources[ResourceId].Amount == Amount;
}
