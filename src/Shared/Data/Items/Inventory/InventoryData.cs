using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class InventoryData
{
    /// <summary>Id of the inventory's design.</summary>
    [JsonName("id")] public string? Id;

    /// <summary>By the cell ids of that design; cells stay when emptied.</summary>
    [JsonName("cells")] public Dictionary<string, InventoryCellData> Cells = [];
}
