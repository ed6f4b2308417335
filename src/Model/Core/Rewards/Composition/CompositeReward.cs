/*
 * Hands one promises list to each child in turn, so the leaves of nested composites end up side by
 * side in a single flat list.
 */
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>All of its rewards, in order.</summary>
[TypeKey<IReward>("composite")]
public class CompositeReward : CalculatedReward
{
    public CompositeReward(RawNode node, References references)
        : base(node)
    {
        Rewards = node.GetRules<IReward>("rewards", references);
        // Reported, not refused: an empty composite adds nothing, and one with a single entry acts
        // just like that entry.
        if (Rewards.Count == 0)
            GameLog.Error("References. composite reward have no rewards. Try to not use reward objects for nothing");
        else if (Rewards.Count == 1)
            node.LogRewardMistake("composite reward have only one reward. Try to not use composite reward only for one reward.");
    }

    /// <summary>
    /// Filled before a subclass constructor body runs; SelectionReward relies on this when it casts
    /// the entries.
    /// </summary>
    public IReadOnlyList<IReward> Rewards { get; }

    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world)
    {
        foreach (var reward in Rewards)
            reward.CalculateRewards(promises, entity, world);
    }
}
