namespace Murvel.Model.Core;

/// <summary>An amount of a resource was granted.</summary>
public class StaticResourceRewardResult(string type, string resourceId, double amount) : RewardResult(type)
{
    public string ResourceId { get; } = resourceId;

    public double Amount { get; set; } = amount;

    /// <summary>Adds another result for the same resource.</summary>
    public void Merge(StaticResourceRewardResult? other) => Amount += other?.ResourceId == ResourceId ? other.Amount : throw InvalidMerge();
}
