using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The largest backpack ever equipped.</summary>
public sealed class EquipHistoryBackpackData
{
    [JsonName("max_cells_count")] public int MaxCellsCount;
    [JsonName("ts")] public double Ts;
}
