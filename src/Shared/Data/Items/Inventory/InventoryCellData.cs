using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class InventoryCellData
{
    /// <summary>Null in an empty cell.</summary>
    [JsonName("stack")] public InventoryStackData? Stack;
}
