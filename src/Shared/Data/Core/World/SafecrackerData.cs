/*
 * Saves which safe is being cracked, when cracking started and whether the safe is open.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SafecrackerData
{
    [JsonName("safe_id")] public string? SafeId;

    /// <summary>0 until cracking starts.</summary>
    [JsonName("start_ts")] public double StartTs;

    [JsonName("is_safe_open")] public bool IsSafeOpen;
}
