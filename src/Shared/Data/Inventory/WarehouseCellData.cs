/*
 * Stores the amount in one warehouse cell as a bare number, without a stack.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Inventory;

public sealed class WarehouseCellData
{
    [JsonName("amount")] public int Amount;
}
