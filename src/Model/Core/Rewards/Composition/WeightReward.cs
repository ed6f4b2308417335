/*
 * Adds a reward to the weight and requirement that it has from WeightedEntry.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>One outcome of a <see cref="RandomWeightReward"/>.</summary>
public sealed class WeightReward : WeightedEntry
{
    public WeightReward(RawNode node, References references)
        : base(node, references)
    {
        Reward = node.GetRule<IReward>("reward", references);
        // Weight and Requirement can be tested here because the base constructor has already run.
        // Both mistakes are only reported, and the entry stays in the list.
        if (Weight <= 0)
            node.LogRewardMistake($"weight reward have weight {Weight}. impossible reward");
        if (Requirement is TrueRequirement)
            node.LogRewardMistake("weight reward have true requirement. You can avoid true requirement, just do not write requirement");
    }

    public IReward Reward { get; }
}
