/*
 * Tries its entries in order and resolves only the first whose own requirement holds; if none
 * does, nothing is added.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The first of its conditional rewards whose requirement holds.</summary>
[TypeKey<IReward>("selection")]
public sealed class SelectionReward : CompositeReward
{
    /// <summary>
    /// The cast fails at load for an entry that isn't a BaseRequirementReward, such as a bare
    /// static_resource.
    /// </summary>
    public SelectionReward(RawNode node, References references)
        : base(node, references) =>
        RequirementRewards = [.. Rewards.Cast<BaseRequirementReward>()];

    public IReadOnlyList<BaseRequirementReward> RequirementRewards { get; }

    /// <summary>
    /// The chosen entry checks its requirement again in its own CalculateRewards.
    /// </summary>
    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world) =>
        RequirementRewards.FirstOrDefault(reward => reward.Requirement.Check(entity, world))?.CalculateRewards(promises, entity, world);
}
