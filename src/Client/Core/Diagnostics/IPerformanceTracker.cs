namespace Murvel.Client.Core;

/// <summary>The port to a service that traces the performance of players' devices.</summary>
public interface IPerformanceTracker
{
    void StartTracking();

    void CompleteAppStartup();

    void StartMoment(string momentId, string momentUid, IReadOnlyDictionary<string, string>? payload);

    void CompleteMoment(string momentId, string momentUid, IReadOnlyDictionary<string, string>? payload);

    void AddMetadata(string key, string value);

    void SetUserId(string userId);

    void OpenDialog(string dialogId);

    void CloseDialog(string dialogId);

    /// <param name="start">In milliseconds, as the end.</param>
    void LogNetworkRequest(string url, string method, long start, long end, long bytesIn, long bytesOut, long code);

    void SetTrackingEnabled(bool enabled);
}
