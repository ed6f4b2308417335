using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The base of all reward kinds; a leaf unless it overrides the calculation.</summary>
public abstract class Reward(string type) : IReward
{
    protected Reward(RawNode node)
        : this(node.GetString("type"))
    {
    }

    public string Type { get; } = type;

    /// <summary>The result of an award that has nothing to report.</summary>
    protected IRewardResult EmptyResult => EmptyRewardResult.Instance(Type);

    public abstract IRewardResult Award(IEntity entity, World world);

    public virtual void CalculateRewards(List<IReward> promises, IEntity entity, World world) => promises.Add(this);

    public List<IReward> CalculateRewards(IEntity entity, World world)
    {
        var promises = new List<IReward>();
        CalculateRewards(promises, entity, world);
        return promises;
    }
}
