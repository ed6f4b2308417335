using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>Shows the adverts of a mediation. A player who asks for one waits a little while it loads.</summary>
public sealed class IronsourceAdsManager : AdsManagerBase
{
    private const string InterstitialPlacement = "global_map_int";

    /// <summary>Seconds in which the reward may come after the advert was closed.</summary>
    private const float RewardTime = 5;

    /// <summary>The placements that the networks know; all others are shown as the first.</summary>
    private static readonly string[] RewardedPlacements = ["rv_gold_10", "rv_gold_10_v2", "rv_mysterybox", "rv_teleport", "rv_welcome_back"];

    private readonly IAdMediation _sdk;
    private readonly bool _lateInit;
    private readonly AdsSystemDescription _design;
    private readonly ProgressiveTimeOut _interstitialTimeOutOnError = ProgressiveTimeOut.Create();
    private readonly ProgressiveTimeOut _reInitTimeOut = ProgressiveTimeOut.Create();

    private IMediatedAd? _rewardedAd;
    private IMediatedAd? _interstitialAd;
    private IronsourceShowAdState? _showAdState;
    private Routine? _waitAdCoroutine;
    private string _activePlacementId = string.Empty;
    private bool _isStarting;
    private bool _isDisposed;

    /// <param name="lateInit">The network is started only when the first advert is wanted.</param>
    public IronsourceAdsManager(GameManager manager, World world, IAdMediation sdk, bool lateInit) : base(manager, world)
    {
        (_sdk, _lateInit, _design) = (sdk, lateInit, world.References.AdsSystem);
        if (!lateInit)
            InitLevelplay();
    }

    private bool IsInitialized => _interstitialAd is not null;

    public override bool CheckEnable(string placementId) =>
        AdOf(placementId) is { } ad && ad.IsAdReady() && !ad.IsPlacementCapped(GetNetworkPlacement(placementId));

    public override void OnPause(bool isPause)
    {
        if (IsInitialized)
            _sdk.SetPauseGame(isPause);
    }

    public override void Dispose()
    {
        _isDisposed = true;
        _waitAdCoroutine?.Stop();
    }

    protected override void ShowAdInternal(string placementId, Action<AdShowResult> onResult)
    {
        _waitAdCoroutine?.Stop();
        if (!IsInitialized)
            InitLevelplay();
        if (!_lateInit && !CheckEnable(placementId))
        {
            Fail(placementId, onResult);
            return;
        }

        (_showAdState, _activePlacementId) = (new IronsourceShowAdState(placementId, onResult), placementId);
        _waitAdCoroutine = Manager.Run(WaitRewardedAdCoroutine());
    }

    protected override void OnShowInterstitial(string placementId, Action<AdShowResult> onResult)
    {
        if (!CheckEnable(placementId))
        {
            Fail(placementId, onResult);
            return;
        }

        _showAdState = new IronsourceShowAdState(placementId, onResult);
        RaiseOnStartShowEvent();
        _interstitialAd!.ShowAd(GetNetworkPlacement(placementId));
        Log("Show interstitial ad, placement:" + placementId);
    }

    private static string GetNetworkPlacement(string placementId) =>
        placementId == InterstitialPlacement || RewardedPlacements.Contains(placementId) ? placementId : RewardedPlacements[0];

    private IMediatedAd? AdOf(string placementId) => placementId == InterstitialPlacement ? _interstitialAd : _rewardedAd;

    private void Fail(string placementId, Action<AdShowResult> onResult)
    {
        Log("AD::CHECK_FAIL::IRONSOURCE");
        onResult(new AdShowResult(placementId, AdShowResultType.Failed));
    }

    private void InitLevelplay()
    {
        if (_isStarting)
            return;

        _isStarting = true;
        Log("AD:Levelplay initialization start");
        if (Manager.Settings.Platform == SocialPlatform.IPhone)
            AppStoreUtils.RegisterAppAttribution(Manager);
        _sdk.Init(Manager.Settings.Servers.AndroidIronsourceAppKey, Manager.PlayerUid, Manager.TakeAnswer<string?>(error =>
        {
            if (_isDisposed)
                return;
            if (error is null)
                OnSdkInitCompleteHandler();
            else
                OnSdkInitFailedHandler(error);
        }));
    }

    private void OnSdkInitCompleteHandler()
    {
        Log("AD:levelplay initialization complete");
        _reInitTimeOut.Reset();
        if (Manager.Settings.Development.LogAnalytics)
            _sdk.ValidateIntegration();
        var keys = Manager.Settings.Servers;
        _rewardedAd = _sdk.CreateAd(keys.RewardedAdUnitId, isRewarded: true, OnMainThread(OnRewardedAd));
        if (!_lateInit)
            _rewardedAd.LoadAd();
        _interstitialAd = _sdk.CreateAd(keys.InterstitialAdUnitId, isRewarded: false, OnMainThread(OnInterstitialAd));
        _interstitialAd.LoadAd();
    }

    private void OnSdkInitFailedHandler(string error)
    {
        Log("AD::Levelplay initialization failed:" + error);
        Later(_reInitTimeOut.CurrentTimeOut, () =>
        {
            _isStarting = false;
            InitLevelplay();
        });
        _reInitTimeOut.SetNextTimeoutStage();
    }

    /// <summary>A network that has nothing ready is asked again and again, but not for long.</summary>
    private IEnumerator WaitRewardedAdCoroutine()
    {
        for (var retries = 0; ; retries++)
        {
            if (CheckEnable(_activePlacementId))
            {
                StartAdView();
                yield break;
            }

            if (retries > _design.WaitAdRetryCount)
                break;
            LoadIfNeeded(_rewardedAd);
            yield return Wait.Seconds(_design.WaitAdRetryTimeout);
        }

        _showAdState!.FinishState = AdShowResultType.Failed;
        AdFinished(null, IsInitialized ? _activePlacementId + " CheckEnable failed" : "Ads Not initialized");
    }

    private void StartAdView()
    {
        _waitAdCoroutine = null;
        RaiseOnStartShowEvent();
        _rewardedAd!.ShowAd(GetNetworkPlacement(_activePlacementId));
        Log("Show rewarded ad, placement:" + _activePlacementId);
    }

    private void OnRewardedAd(MediatedAdEvent happening)
    {
        switch (happening.Type)
        {
            case MediatedAdEventType.Loaded when _waitAdCoroutine is { IsDone: false } && CheckEnable(_activePlacementId):
                _waitAdCoroutine.Stop();
                StartAdView();
                break;
            case MediatedAdEventType.Displayed:
                MuteSounds(true);
                break;
            case MediatedAdEventType.Rewarded:
                _showAdState?.FinishState = AdShowResultType.Finished;
                AdFinished(happening.Info, "rewarded");
                break;
            case MediatedAdEventType.DisplayFailed:
                MuteSounds(false);
                _showAdState?.FinishState = AdShowResultType.Failed;
                AdFinished(happening.Info, happening.Error);
                break;
            case MediatedAdEventType.Closed:
                MuteSounds(false);
                if (_showAdState is { } shown)
                    Later(RewardTime, () => EndWithoutReward(shown, happening.Info));
                else
                    LoadIfNeeded(_rewardedAd);
                break;
        }
    }

    private void EndWithoutReward(IronsourceShowAdState shown, AdPlacementInfo? info)
    {
        if (shown == _showAdState)
            AdFinished(info, "Ad reward timeout");
    }

    private void OnInterstitialAd(MediatedAdEvent happening)
    {
        switch (happening.Type)
        {
            case MediatedAdEventType.Loaded:
                _interstitialTimeOutOnError.Reset();
                break;
            case MediatedAdEventType.LoadFailed:
                Later(_interstitialTimeOutOnError.CurrentTimeOut, () => LoadIfNeeded(_interstitialAd));
                _interstitialTimeOutOnError.SetNextTimeoutStage();
                break;
            case MediatedAdEventType.Displayed:
                MuteSounds(true);
                break;
            case MediatedAdEventType.Closed or MediatedAdEventType.DisplayFailed:
                MuteSounds(false);
                var isShown = happening.Type == MediatedAdEventType.Closed;
                _showAdState?.FinishState = isShown ? AdShowResultType.Finished : AdShowResultType.Failed;
                AdFinished(happening.Info, happening.Error);
                break;
        }
    }

    /// <summary>Reports the show, and loads the next advert.</summary>
    private void AdFinished(AdPlacementInfo? info, string reason)
    {
        if (_showAdState is not { } shown)
            return;

        _showAdState = null;
        Log($"AD::FINISHED WITH STATE::{shown.FinishState},info:{reason}");
        shown.Finish(info);
        LoadIfNeeded(_rewardedAd);
        LoadIfNeeded(_interstitialAd);
    }

    private Action<MediatedAdEvent> OnMainThread(Action<MediatedAdEvent> receive) => happening => Manager.DispatchToMainThreadIfNeeded(() =>
    {
        if (_isDisposed)
            return;
        Log($"AD::{happening.Type}, info:{happening.Info}, error:{happening.Error}");
        if (happening is { Type: MediatedAdEventType.Impression, Info: { } info })
            Manager.AnalyticsManager.SendAdSuccessImpression(info.AdNetwork, info.InstanceName, info.AdUnit, info.Revenue);
        else
            receive(happening);
    });

    private void Later(float seconds, Action action) => Manager.DeferredCall(seconds, () =>
    {
        if (!_isDisposed)
            action();
    });

    private static void LoadIfNeeded(IMediatedAd? ad)
    {
        if (ad is not null && !ad.IsAdReady())
            ad.LoadAd();
    }
}
