/*
 * Checks the requirement whenever the entries are built; a later change shows only after a
 * rebuild, which this class doesn't ask for.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Core;

/// <summary>Shows the reward while the player meets its requirement.</summary>
[TypeKey<IRewardInfo>("requirement")]
public class RequirementRewardInfo(RequirementReward reward, World world) : NestedRewardInfo([reward.Reward], world)
{
    /// <summary>
    /// Set by an initializer, because the base constructor already calls GetShown.
    /// </summary>
    private readonly World _world = world;

    public override bool IsRebuildRewardNeeded() => false;

    protected override List<IRewardInfo> GetShown() => reward.Requirement.Check(_world.Player, _world) ? Nested : [];
}
