namespace Murvel.Model.Core;

/// <summary>An item that neither stacks nor wears was granted.</summary>
public sealed class SingleInventoryStackRewardResult(string type, string stackId) : RewardResult(type)
{
    public string StackId { get; } = stackId;
}
