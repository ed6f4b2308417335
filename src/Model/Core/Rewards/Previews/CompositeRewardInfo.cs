using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows all rewards of a list.</summary>
[TypeKey<IRewardInfo>("composite", "selection")]
public sealed class CompositeRewardInfo(CompositeReward reward, World world) : NestedRewardInfo(reward.Rewards, world);
