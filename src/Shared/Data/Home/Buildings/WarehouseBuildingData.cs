/*
 * Saves a warehouse building, whose contents are split over cells that are looked up by id.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("warehouse")]
public sealed class WarehouseBuildingData : BuildingData
{
    /// <summary>By warehouse cell id.</summary>
    [JsonName("cells")] public Dictionary<string, WarehouseCellData> Cells = [];
}
