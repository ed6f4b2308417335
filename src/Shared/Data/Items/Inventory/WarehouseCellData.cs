/*
 * Stores one warehouse cell as a bare amount, where InventoryCellData would hold a stack.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class WarehouseCellData
{
    [JsonName("amount")] public int Amount;
}
