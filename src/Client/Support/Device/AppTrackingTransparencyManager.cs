/*
 * Decides whether the platform's tracking question has to be put, and calls the waiting start back
 * in each case. TryShowDialog completes at once if there is no such platform, its version is too
 * old or the player has already answered. Otherwise it sends the request, and
 * OnAppTrackingRequestResult reports the answer and completes.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Asks once whether the player may be followed, where the platform wants that.</summary>
public sealed class AppTrackingTransparencyManager(GameManager manager)
{
    private const int Round = 1;

    private static readonly Version MinOsVersion = new(14, 5);

    private Action? _onComplete;

    private IAppTracking? Platform => manager.Settings.Outside.AppTracking;

    public bool IsActive()
    {
        if (Platform is not { } platform)
            return false;
        // Versions are compared number by number: "14.4.2" is too old, "14.5" and "14.10" are new
        // enough. A text without a dot, such as "15", can't be parsed and counts as inactive after
        // an error in the log.
        if (Version.TryParse(platform.OsVersion, out var version))
            return version >= MinOsVersion;
        manager.Stage.Log.Error("Unable to parse ios version. ex:" + platform.OsVersion);
        return false;
    }

    /// <summary>The player has answered, in this run or an earlier one.</summary>
    public bool IsStatusDetermined() => Platform?.GetAppTrackingStatus() is not (null or AttTrackingResult.NotDetermined);

    /// <summary>The start waits for the answer.</summary>
    public void TryShowBeforeFinePatchNotes(Action onComplete) => TryShowDialog(onComplete);

    private static string GetStatusStr(AttTrackingResult result) => result switch
    {
        AttTrackingResult.NotDetermined => "not_determined",
        AttTrackingResult.Restricted => "restricted",
        AttTrackingResult.Denied => "denied",
        AttTrackingResult.Authorized => "authorized",
        _ => result.ToString(),
    };

    private void TryShowDialog(Action onComplete)
    {
        // One callback is held at a time, so a second call before the answer replaces the first
        // one.
        _onComplete = onComplete;
        if (!IsActive())
        {
            RaiseOnComplete();
        }
        else if (IsStatusDetermined())
        {
            manager.LogInfo("Won't show app transparency dialog, current status:" + Platform!.GetAppTrackingStatus());
            RaiseOnComplete();
        }
        else
        {
            manager.AnalyticsManager.SendAppTrackingTransparencyShow(Round);
            // Platform can't be null here, because IsActive has returned true.
            Platform!.RequestAppTracking(manager.TakeAnswer<AttTrackingResult>(OnAppTrackingRequestResult));
        }
    }

    private void OnAppTrackingRequestResult(AttTrackingResult result)
    {
        manager.AnalyticsManager.SendAppTrackingSetStatus(result, GetStatusStr(result), Round);
        manager.LogInfo("app tracking transparency request result: " + result);
        RaiseOnComplete();
    }

    private void RaiseOnComplete()
    {
        // Cleared before the call, so that a callback which starts a new request keeps its new
        // _onComplete, and a repeated answer calls nobody.
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }
}
