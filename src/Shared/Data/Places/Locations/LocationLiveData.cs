using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The population that fills a location over time.</summary>
public sealed class LocationLiveData
{
    /// <summary>Whole seconds; layers count from here.</summary>
    [JsonName("start_ts")] public int StartTs;

    [JsonName("cells")] public Dictionary<string, LocationLiveCellData> LiveCells = [];
    [JsonName("pool")] public LocationLivePoolData Pool = new();
}
