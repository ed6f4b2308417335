/*
 * Returns the inherited empty result and changes nothing in the world.
 */
namespace Murvel.Model.Rewards;

/// <summary>Grants nothing.</summary>
[TypeKey<IReward>("empty")]
public sealed class EmptyReward(RawNode node) : Reward(node)
{
    public override IRewardResult Award(IEntity entity, World world) => EmptyResult;
}
