/*
 * Implements each call of IPerformanceTracker with an empty body, so callers can report moments,
 * dialogs and requests without asking whether anything traces them. The arguments are dropped: a
 * null payload does no harm, the order of calls doesn't matter, and a started moment needs no
 * completion.
 */
namespace Murvel.Client.Core;

/// <summary>This build has no service that traces performance.</summary>
public sealed class StubPerformanceTracker : IPerformanceTracker
{
    public void StartTracking()
    {
    }

    public void CompleteAppStartup()
    {
    }

    public void StartMoment(string momentId, string momentUid, IReadOnlyDictionary<string, string>? payload)
    {
    }

    public void CompleteMoment(string momentId, string momentUid, IReadOnlyDictionary<string, string>? payload)
    {
    }

    public void AddMetadata(string key, string value)
    {
    }

    public void SetUserId(string userId)
    {
    }

    public void OpenDialog(string dialogId)
    {
    }

    public void CloseDialog(string dialogId)
    {
    }

    public void LogNetworkRequest(string url, string method, long start, long end, long bytesIn, long bytesOut, long code)
    {
    }

    public void SetTrackingEnabled(bool enabled)
    {
    }
}
