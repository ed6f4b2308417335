/*
 * Saves the replay upload queue, with requests that still wait kept apart from finished ones.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ReplaysData
{
    /// <summary>Waiting for upload, oldest first.</summary>
    [JsonName("save_requests")] public List<SaveReplayRequestData> SaveRequests = [];

    [JsonName("finished_requests")] public List<SaveReplayRequestData> FinishedRequests = [];
}
