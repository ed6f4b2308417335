/*
 * Previews the wrapped reward without rolling for it, and doesn't pass on a nested preview's
 * request to be rebuilt.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows the reward whatever its chance.</summary>
[TypeKey<IRewardInfo>("probability")]
public sealed class ProbabilityRewardInfo(ProbabilityReward reward, World world) : NestedRewardInfo([reward.Reward], world)
{
    public override bool IsRebuildRewardNeeded() => false;
}
