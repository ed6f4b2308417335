using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows a named reward.</summary>
[TypeKey<IRewardInfo>("external")]
public sealed class ExternalRewardInfo(ExternalReward reward, World world) : NestedRewardInfo([reward.GetExternalReward()], world);
