using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Inventory;

/// <summary>A countable stack of like items.</summary>
public sealed class LimitedInventoryStackData : InventoryStackData
{
    [JsonName("amount")] public int Amount;
}
