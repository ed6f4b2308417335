using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>Records the player's own assault for the defending clan to watch, and keeps the replays that wait for their upload.</summary>
public sealed class ReplayModel(ReplaysData data, World world)
{
    /// <summary>With the assault's id.</summary>
    public event Action<string?>? OnReplaySent;

    /// <summary>Null while nothing is recorded.</summary>
    public string? AssaultId { get; private set; }

    /// <summary>Takes what happens in the base; null while nothing is recorded.</summary>
    public ReplayRecorderModel? AssaultRecorder { get; private set; }

    /// <exception cref="InvalidOperationException">Another assault is being recorded.</exception>
    public void StartRecordingAssault(ITsNow tsNow, AssaultData assault)
    {
        if (AssaultRecorder is not null)
            throw new InvalidOperationException($"The assault {AssaultId} is still being recorded.");

        AssaultId = assault.Id;
        AssaultRecorder = new ReplayRecorderModel(tsNow, world.InstanceInfo, assault);
    }

    /// <summary>The replay file, as bytes and as Base64 text.</summary>
    public (byte[] Bytes, string Text) StopRecordingAssault()
    {
        var file = (AssaultRecorder ?? throw new InvalidOperationException("No assault is being recorded.")).Finish(AssaultId ?? string.Empty);
        (AssaultId, AssaultRecorder) = (null, null);
        return file;
    }

    public IReadOnlyList<SaveReplayRequestData> GetSaveRequests() => data.SaveRequests;

    public IReadOnlyList<SaveReplayRequestData> GetFinishedSaveRequests() => data.FinishedRequests;

    public void AddSaveRequest(SaveReplayRequestData request) => data.SaveRequests.Add(request);

    /// <summary>Puts it behind the others.</summary>
    public void PostponeSaveRequest(SaveReplayRequestData request)
    {
        if (data.SaveRequests.Remove(request))
            data.SaveRequests.Add(request);
    }

    public void SetSaveRequestDone(SaveReplayRequestData request)
    {
        if (!data.SaveRequests.Remove(request))
            return;

        data.FinishedRequests.Add(request);
        OnReplaySent?.Invoke(request.Key);
    }

    public void RemoveFinishedSaveRequest(string key)
    {
        if (data.FinishedRequests.Find(request => request.Key == key) is { } finished)
            data.FinishedRequests.Remove(finished);
    }
}
