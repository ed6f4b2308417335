using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SaveReplayRequestData
{
    [JsonName("filename")] public string? FileName;

    /// <summary>Id of the recorded assault.</summary>
    [JsonName("key")] public string? Key;

    [JsonName("replay_ts")] public double ReplayTs;
    [JsonName("replay_revision")] public long ReplayRevision;

    /// <summary>The replay's file could not be read.</summary>
    [JsonName("file_lost")] public bool FileLost;
}
