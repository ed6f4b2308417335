using Murvel.Model.Items;

namespace Murvel.Model.Core;

/// <summary>An item that wears was granted.</summary>
public sealed class DurabilityInventoryStackRewardResult(string type, DurabilityInventoryStack stack) : RewardResult(type)
{
    public DurabilityInventoryStack Stack { get; } = stack;
}
