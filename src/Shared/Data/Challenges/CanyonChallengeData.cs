/*
 * Holds the progress of a canyon challenge: its current wave, its flags and its retries.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class CanyonChallengeData
{
    [JsonName("challenge_finished")] public bool ChallengeFinished;

    /// <summary>Groups of creatures sent in this wave so far.</summary>
    [JsonName("mob_wave_number")] public int MobWaveNumber;

    /// <summary>
    /// The key is "start_time", unlike the field's name; changing it would lose the value in stored
    /// data.
    /// </summary>
    [JsonName("start_time")] public double StartTs;

    /// <summary>From 1; 0 before the first wave.</summary>
    [JsonName("wave_number")] public int WaveNumber;

    [JsonName("is_wave_active")] public bool IsWaveActive;
    [JsonName("is_canceled")] public bool IsCanceled;
    [JsonName("has_free_retry")] public bool HasFreeRetry;
    [JsonName("retry_count")] public int RetryCount;
    /// <summary>
    /// Counted in a field apart from RetryCount.
    /// </summary>
    [JsonName("vip_retry_count")] public int VipRetryCount;
    [JsonName("attempts_count")] public int AttemptsCount;
}
