using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Asks once whether the player may be followed, where the platform wants that.</summary>
public sealed class AppTrackingTransparencyManager(GameManager manager)
{
    private const int Round = 1;

    private static readonly Version MinOsVersion = new(14, 5);

    /// <summary>The start waits for the answer.</summary>
    public void TryShowBeforeFinePatchNotes(Action onComplete)
    {
        if (manager.Settings.Outside.AppTracking is not { } platform || !IsActive(platform.OsVersion))
        {
            onComplete();
            return;
        }

        if (platform.GetAppTrackingStatus() is not AttTrackingResult.NotDetermined and var status)
        {
            manager.LogInfo("Won't show app transparency dialog, current status:" + status);
            onComplete();
            return;
        }

        manager.AnalyticsManager.SendAppTrackingTransparencyShow(Round);
        platform.RequestAppTracking(manager.TakeAnswer<AttTrackingResult>(result =>
        {
            var (isAuthorized, status) = GetStatus(result);
            manager.AnalyticsManager.SendAppTrackingSetStatus(isAuthorized, status, Round);
            manager.LogInfo("app tracking transparency request result: " + result);
            onComplete();
        }));
    }

    private static (bool? IsAuthorized, string Text) GetStatus(AttTrackingResult result) => result switch
    {
        AttTrackingResult.NotDetermined => (null, "not_determined"),
        AttTrackingResult.Restricted => (null, "restricted"),
        AttTrackingResult.Denied => (false, "denied"),
        _ => (true, "authorized"),
    };

    private bool IsActive(string osVersion)
    {
        if (Version.TryParse(osVersion, out var version))
            return version >= MinOsVersion;
        manager.Stage.Log.Error("Unable to parse ios version. ex:" + osVersion);
        return false;
    }
}
