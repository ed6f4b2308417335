using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Chooses among several ad networks. It may answer on any thread.</summary>
public interface IAdMediation
{
    /// <param name="onEnd">Gets none if it has started, else the error.</param>
    void Init(string appKey, string userId, Action<string?> onEnd);

    /// <summary>Writes to its own log whether it is built into the game as it should be.</summary>
    void ValidateIntegration();

    void SetPauseGame(bool isPaused);

    /// <summary>Once it has started.</summary>
    /// <param name="onEvent">Hears what happens to all adverts of the unit.</param>
    IMediatedAd CreateAd(string adUnitId, bool isRewarded, Action<MediatedAdEvent> onEvent);
}

/// <summary>Holds one advert at a time, which is loaded before it can be shown.</summary>
public interface IMediatedAd
{
    void LoadAd();

    bool IsAdReady();

    void ShowAd(string placementName);

    /// <summary>It was shown as often as it may be.</summary>
    bool IsPlacementCapped(string placementName);
}

/// <param name="Info">What the network tells of the advert; none if there is no advert.</param>
public sealed record MediatedAdEvent(MediatedAdEventType Type, AdPlacementInfo? Info = null, string Error = "");

public enum MediatedAdEventType
{
    Loaded,
    LoadFailed,
    Displayed,
    DisplayFailed,
    Clicked,
    Rewarded,
    Closed,

    /// <summary>The network pays for it.</summary>
    Impression,
}
