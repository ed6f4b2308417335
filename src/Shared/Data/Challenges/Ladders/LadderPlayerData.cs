using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderPlayerData
{
    [JsonName("canyon")] public LadderCanyonChallengePlayerData Canyon = new();
    [JsonName("spirit_cave")] public LadderSpiritCaveChallengePlayerData SpiritCave = new();

    /// <summary>What the player last saw, by ladder id.</summary>
    [JsonName("player_cache")] public Dictionary<string, LadderPlayerCacheData> PlayerCache = [];

    /// <summary>Running ladders whose start was announced.</summary>
    [JsonName("active_notified_ladders")] public List<string> ActiveNotifiedLadders = [];

    [JsonName("history")] public LadderHistoryData History = new();
}
