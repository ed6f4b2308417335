namespace Murvel.Client.Support;

/// <summary>A platform on which the player decides whether they may be followed through all applications. It may answer on any thread.</summary>
public interface IAppTracking
{
    /// <summary>Such as "14.5".</summary>
    string OsVersion { get; }

    AttTrackingResult GetAppTrackingStatus();

    void RequestAppTracking(Action<AttTrackingResult> onResult);

    void RegisterAppAttribution();
}

public enum AttTrackingResult
{
    NotDetermined,
    Restricted,
    Denied,
    Authorized,
}
