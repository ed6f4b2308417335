using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ServerTraderData
{
    [JsonName("id")] public string? Id;
    [JsonName("refresh_ts")] public double RefreshTs;

    /// <summary>Names this state of the trader in exchanges.</summary>
    [JsonName("seed")] public int Seed;

    /// <summary>By lot id.</summary>
    [JsonName("slots")] public Dictionary<string, ServerTraderLotData> Slots = [];
}
