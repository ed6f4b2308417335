using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class VisitedLocationData
{
    [JsonName("last_visited")] public double LastVisited;

    /// <summary>The last five seed variants, oldest first.</summary>
    [JsonName("gen_seed_history")] public List<int> GenSeedHistory = [];
}
