/*
 * Makes one random draw per calculation and either passes the list on to the inner reward or
 * leaves it as it was.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A reward that is given with a chance.</summary>
[TypeKey<IReward>("probability")]
public sealed class ProbabilityReward : CalculatedReward
{
    public ProbabilityReward(RawNode node, References references)
        : base(node)
    {
        Probability = node.GetFloat("probability");
        Reward = node.GetRule<IReward>("reward", references);
        if (Probability >= 1)
            node.LogRewardMistake("probability reward have probability 1. do not evaluate random for nothing");
    }

    /// <summary>From 0 to 1.</summary>
    public float Probability { get; }

    public IReward Reward { get; }

    public override void CalculateRewards(List<IReward> promises, IEntity entity, World world)
    {
        // A draw between 0 and 1 passes when it is at most Probability, so 0.25 lets through about
        // a quarter of them. Each calculation draws again, and two calculations of the same reward
        // can differ.
        if (world.Randoms.EngineRange(0f, 1f) <= Probability)
            Reward.CalculateRewards(promises, entity, world);
    }
}
