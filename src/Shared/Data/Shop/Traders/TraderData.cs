using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A trader of the game's own design.</summary>
public sealed class TraderData
{
    [JsonName("id")] public string? Id;
    [JsonName("last_update_ts")] public double LastUpdateTs;
    [JsonName("slots")] public List<TraderSlotData> Slots = [];
    [JsonName("ad_data")] public TraderAdData AdData = new();
}
