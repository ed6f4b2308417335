using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CodexRecordPetStatisticsData
{
    [JsonName("total_killed")] public int TotalKilled;

    /// <summary>Shiny levels of the killed, summed.</summary>
    [JsonName("total_shiny_killed")] public int TotalShinyKilled;

    /// <summary>Seconds, as <see cref="PocketTime"/>.</summary>
    [JsonName("work_time")] public double WorkTime;

    [JsonName("pocket_time")] public double PocketTime;
    [JsonName("max_rank")] public int MaxRank;
    [JsonName("shiny_caught")] public bool ShinyCaught;

    /// <summary>By the victim's skin id.</summary>
    [JsonName("kills")] public Dictionary<string, int> Kills = [];

    [JsonName("visited_locations")] public List<string> VisitedLocations = [];
}
