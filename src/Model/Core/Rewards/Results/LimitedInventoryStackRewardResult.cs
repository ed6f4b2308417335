namespace Murvel.Model.Core;

/// <summary>An amount of a stackable item was granted.</summary>
public sealed class LimitedInventoryStackRewardResult(string type, string stackId, int addAmount, int restAmount) : RewardResult(type)
{
    public string StackId { get; } = stackId;

    /// <summary>The whole amount, the rest included.</summary>
    public int AddAmount { get; } = addAmount;

    /// <summary>What found no room. It isn't kept anywhere: the caller decides what becomes of it.</summary>
    public int RestAmount { get; } = restAmount;
}
