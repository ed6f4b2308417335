using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Items in one cell. This base kind is a single item that neither counts nor wears down.</summary>
public partial class InventoryStackData
{
    [JsonName("id")] public string? Id;
    [JsonName("stats")] public Dictionary<string, float> Stats = [];

    /// <summary>The random spread drawn for each stat.</summary>
    [JsonName("flucts")] public Dictionary<string, float> Flucts = [];

    /// <summary>Generated as loot rather than made or bought.</summary>
    [JsonName("is_loot")] public bool IsLoot;

    [JsonName("augmentations")] public List<InventoryStackData> Augmentations = [];
}
