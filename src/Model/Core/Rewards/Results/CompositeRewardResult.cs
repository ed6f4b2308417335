namespace Murvel.Model.Core;

/// <summary>The results of a calculated reward's leaves, in order.</summary>
public sealed class CompositeRewardResult(string type, List<IRewardResult> rewardResults) : RewardResult(type)
{
    public List<IRewardResult> RewardResults { get; } = rewardResults;
}
