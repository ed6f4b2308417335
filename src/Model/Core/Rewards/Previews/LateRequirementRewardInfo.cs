using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows nothing until it is rebuilt, so its requirement isn't checked before the window asks.</summary>
[TypeKey<IRewardInfo>("late_requirement")]
public sealed class LateRequirementRewardInfo(LateRequirementReward reward, World world) : RequirementRewardInfo(reward, world)
{
    public override bool IsRebuildRewardNeeded() => true;

    protected override void CreateRewardInfo()
    {
    }
}
