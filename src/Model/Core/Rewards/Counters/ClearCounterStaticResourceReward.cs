/*
 * Writes 0 through the Amount setter of the world's player, whatever the entity is, so a
 * StaticResource locked by SetPrivateSet throws.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Sets a resource to 0.</summary>
[TypeKey<IReward>("clear_counter_static_resource")]
public sealed class ClearCounterStaticResourceReward(RawNode node) : ActionReward(node)
{
    private readonly string _resource = node.GetWritableResourceId();

    protected override void Apply(IEntity entity, World world) => world.Player.Resources[_resource].Amount = 0;
}
