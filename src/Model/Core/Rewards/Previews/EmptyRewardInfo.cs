using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>The preview of a reward that grants nothing to be seen.</summary>
[TypeKey<IRewardInfo>(
    "empty", "set_resource", "location_set_trigger", "coin", "event_coin", "send_finish_soft_tutorial_analytics", "reset_location",
    "bandit_invasion_duty", "pet_bait_unlock_level_gift", "defence_challenge_reset")]
public sealed class EmptyRewardInfo : RewardInfo
{
    protected override IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild) => [];
}
