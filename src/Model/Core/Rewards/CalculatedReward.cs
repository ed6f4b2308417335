/*
 * Splits awarding in two: CalculateRewards, left to the subclasses, collects the leaves, and the
 * sealed Award then awards them in list order and wraps their results.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A reward that only resolves to other rewards.</summary>
public abstract class CalculatedReward : Reward
{
    protected CalculatedReward(RawNode node)
        : base(node)
    {
    }

    protected CalculatedReward(string type)
        : base(type)
    {
    }

    public sealed override IRewardResult Award(IEntity entity, World world)
    {
        // The whole list is resolved before the first leaf is awarded, so requirements checked on
        // the way don't see what those leaves change.
        var leaves = CalculateRewards(entity, world);
        return leaves.Count == 0 ? EmptyResult : new CompositeRewardResult(Type, leaves.ConvertAll(leaf => leaf.Award(entity, world)));
    }

    public abstract override void CalculateRewards(List<IReward> promises, IEntity entity, World world);
}
