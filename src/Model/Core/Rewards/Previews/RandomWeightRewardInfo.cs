/*
 * Lists the entries of all weighted outcomes together, without their weights, and doesn't pass on
 * their requests to be rebuilt.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows every outcome of a draw.</summary>
[TypeKey<IRewardInfo>("weight")]
public sealed class RandomWeightRewardInfo(RandomWeightReward reward, World world)
    : NestedRewardInfo(reward.Rewards.Select(entry => entry.Reward), world)
{
    public override bool IsRebuildRewardNeeded() => false;
}
