namespace Murvel.Model.Core;

/// <summary>The base of all previews.</summary>
public abstract class RewardInfo : IRewardInfo
{
    private readonly List<SingleRewardInfo> _rewardInfo = [];

    /// <summary>Builds the entries, so a derived class must get all that they need from initializers or a primary constructor.</summary>
    protected RewardInfo() => CreateRewardInfo();

    /// <summary>The preview of a reward.</summary>
    /// <exception cref="ArgumentException">The reward's kind has no preview.</exception>
    public static IRewardInfo Create(IReward reward, World world) => ModelFactoryManager.Build<IRewardInfo>(reward.Type, reward, world);

    public List<SingleRewardInfo> GetInfo() => _rewardInfo;

    public void BuildRewardInfo(bool rebuild) => _rewardInfo.AddRange(BuildEntries(rebuild));

    public void RebuildRewardInfo()
    {
        ClearRewardInfo();
        BuildRewardInfo(rebuild: true);
    }

    public virtual bool IsRebuildRewardNeeded() => false;

    public virtual void ClearRewardInfo() => _rewardInfo.Clear();

    /// <summary>Builds the first entries.</summary>
    protected virtual void CreateRewardInfo() => BuildRewardInfo(rebuild: false);

    protected abstract IEnumerable<SingleRewardInfo> BuildEntries(bool rebuild);
}
