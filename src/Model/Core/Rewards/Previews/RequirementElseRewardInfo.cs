using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows the one of two rewards that the player would get now.</summary>
[TypeKey<IRewardInfo>("requirement_else")]
public sealed class RequirementElseRewardInfo(RequirementElseReward reward, World world)
    : NestedRewardInfo([reward.Reward, reward.ElseReward], world)
{
    private readonly IRequirement _requirement = reward.Requirement;
    private readonly World _world = world;

    public override bool IsRebuildRewardNeeded() => false;

    protected override List<IRewardInfo> GetShown() => [Nested[_requirement.Check(_world.Player, _world) ? 0 : 1]];
}
