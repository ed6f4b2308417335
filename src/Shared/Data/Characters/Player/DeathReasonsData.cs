using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Reasons are <see cref="DeathReason"/> names in lower case.</summary>
public sealed class DeathReasonsData
{
    [JsonName("death_counts")] public Dictionary<string, int> DeathCount = [];
    [JsonName("last_reason")] public string? LastReason;
}
