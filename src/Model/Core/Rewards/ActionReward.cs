using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A leaf that acts on the world and has nothing to report.</summary>
public abstract class ActionReward : Reward
{
    protected ActionReward(RawNode node)
        : base(node)
    {
    }

    protected ActionReward(string type)
        : base(type)
    {
    }

    public sealed override IRewardResult Award(IEntity entity, World world)
    {
        Apply(entity, world);
        return EmptyResult;
    }

    protected abstract void Apply(IEntity entity, World world);
}
