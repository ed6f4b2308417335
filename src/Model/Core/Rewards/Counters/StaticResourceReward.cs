/*
 * Serves three type keys with the same addition to the world's player.
 * StaticResourceWithNotifyReward reuses its Resource and Amount but has its own Award.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Adds to one of the player's resources.</summary>
[TypeKey<IReward>("static_resource", "resource", "expiring_resource")]
public class StaticResourceReward(RawNode node) : Reward(node)
{
    public string Resource { get; } = node.GetWritableResourceId();

    public int Amount { get; } = node.GetInt("amount");

    public override IRewardResult Award(IEntity entity, World world)
    {
        world.Player.Resources[Resource].Amount += Amount;
        // Reports the configured Amount; it isn't measured from the resource.
        return new StaticResourceRewardResult(Type, Resource, Amount);
    }
}
