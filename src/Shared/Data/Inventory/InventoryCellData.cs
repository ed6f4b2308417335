using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Inventory;

public sealed class InventoryCellData
{
    /// <summary>Null in an empty cell.</summary>
    [JsonName("stack")] public InventoryStackData? Stack;
}
