/*
 * Keeps at most one advert per zone in a cache, shows from it and refills it after use. The
 * constructor starts the network and requests each distinct zone; a missing advert or an error
 * leads to another request after the wait given by _timeOutOnError. ShowAdInternal takes the
 * advert out and stores the callback, which OnAdFinished calls before it schedules a new request
 * for the zone. Dispose only sets a flag, which stops further requests and makes OnAdFinished
 * return.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Keeps one advert ready for each zone of a network. The build's settings tell the zone of each placement.</summary>
public sealed class IranAdsManager : AdsManagerBase
{
    /// <summary>Its zone serves the placements that have none.</summary>
    private const string AdFallback = "mysteryboxreward_promo";

    private const float RefetchTime = 1;

    private readonly IZonedAds _sdk;
    /// <summary>
    /// Shared by all zones: a failure in one moves the next wait of the others on too.
    /// </summary>
    private readonly ProgressiveTimeOut _timeOutOnError = ProgressiveTimeOut.Create();
    /// <summary>
    /// Keyed by zone id, not placement id, so placements of the same zone share one advert.
    /// </summary>
    private readonly Dictionary<string, ZonedAd> _cache = [];
    private Action<AdShowResult>? _adCallback;
    private string _activePlacementId = string.Empty;
    private bool _isDisposed;

    public IranAdsManager(GameManager manager, World world, IZonedAds sdk) : base(manager, world)
    {
        _sdk = sdk;
        // The network may answer on any thread, while the fields here have no lock.
        sdk.Initialize(manager.Settings.Servers.ZonedAdsAppKey, finished => manager.DispatchToMainThreadIfNeeded(() => OnAdFinished(finished)));
        FetchAds();
    }

    private IReadOnlyDictionary<string, string> Zones => Manager.Settings.Servers.AdZones;

    public override bool CheckEnable(string placementId) => _cache.ContainsKey(GetNetworkPlacement(placementId));

    public override void Dispose() => _isDisposed = true;

    protected override void ShowAdInternal(string placementId, Action<AdShowResult> onResult)
    {
        // Taking the advert out first keeps it from being shown twice and lets RequestAd fill the
        // zone again.
        if (!_cache.Remove(GetNetworkPlacement(placementId), out var ad))
        {
            Log("AD::CHECK_FAIL::TAPSELL(IRAN)");
            onResult(new AdShowResult(placementId, AdShowResultType.Failed));
            return;
        }

        (_adCallback, _activePlacementId) = (onResult, placementId);
        MuteSounds(true);
        RaiseOnStartShowEvent();
        _sdk.ShowAd(ad);
    }

    protected override void OnShowInterstitial(string placementId, Action<AdShowResult> onResult) =>
        onResult(new AdShowResult(placementId, AdShowResultType.Failed));

    private string GetNetworkPlacement(string placementId) =>
        Zones.GetValueOrDefault(placementId) ?? Zones.GetValueOrDefault(AdFallback, string.Empty);

    private void FetchAds()
    {
        foreach (var zone in Zones.Values.Distinct())
            RequestAd(zone);
    }

    private void RequestAd(string zone)
    {
        // A filled zone ends the chain of retries.
        if (_isDisposed || _cache.ContainsKey(zone))
            return;

        Log("Request placement:" + zone);
        _sdk.RequestAd(zone, Manager.TakeAnswer<ZonedAd?>(OnAnswer), Manager.TakeAnswer<string?>(OnError), expired => Manager.DispatchToMainThreadIfNeeded(() =>
        {
            // ZonedAd is a record and compares by value; an advert already shown or replaced no
            // longer matches, so its late expiry is ignored.
            if (_cache.GetValueOrDefault(zone) != expired)
                return;
            Log("AD:: EXPIRED:zone id:" + zone);
            _cache.Remove(zone);
            RequestAd(zone);
        }));

        void OnAnswer(ZonedAd? ad)
        {
            if (ad is not null)
            {
                Log("AD::AVAILABLE:zone id:" + zone);
                _cache[zone] = ad;
                return;
            }

            Log("AD::NO AD AVAILABLE zone id:" + zone);
            RequestLater();
        }

        void OnError(string? error)
        {
            Log(error is null ? "AD::NETWORK ERROR: zone id:" + zone : $"AD::ERROR CALLBACK:zone:{zone},err:{error}");
            RequestLater();
        }

        void RequestLater()
        {
            Manager.DeferredCall(_timeOutOnError.CurrentTimeOut, () => RequestAd(zone));
            _timeOutOnError.SetNextTimeoutStage();
        }
    }

    private void OnAdFinished((ZonedAd Ad, bool IsCompleted) finished)
    {
        if (_isDisposed)
            return;

        MuteSounds(false);
        // An advert left early counts as Failed, not Skipped, so the base class goes on to an
        // offer.
        var (callback, result) = (_adCallback, finished.IsCompleted ? AdShowResultType.Finished : AdShowResultType.Failed);
        // Cleared before the call, so a show started inside the callback keeps its own.
        _adCallback = null;
        callback?.Invoke(new AdShowResult(_activePlacementId, result));
        Log($"AD::FINISHED with result:zone id:{finished.Ad.ZoneId}, show result:{result}");
        Manager.DeferredCall(RefetchTime, () => RequestAd(finished.Ad.ZoneId));
    }
}
