/*
 * Leaves entity and world alone; the conditional rewards look for this type to report pointless
 * branches.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Grants nothing.</summary>
[TypeKey<IReward>("empty")]
public sealed class EmptyReward(RawNode node) : Reward(node)
{
    public override IRewardResult Award(IEntity entity, World world) => EmptyResult;
}
