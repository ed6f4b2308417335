/*
 * Overwrites a resource of the world's player, whatever it held before, and ignores the entity.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Sets a resource to a value.</summary>
[TypeKey<IReward>("set_resource")]
public sealed class SetResourceReward(RawNode node) : Reward(node)
{
    private readonly string _resource = node.GetWritableResourceId();
    private readonly int _amount = node.GetInt("amount");

    public override IRewardResult Award(IEntity entity, World world)
    {
        world.Player.Resources[_resource].Amount = _amount;
        // Carries the new value, not the change: a resource that goes from 30 to 50 gives 50.
        return new StaticResourceRewardResult(Type, _resource, _amount);
    }
}
