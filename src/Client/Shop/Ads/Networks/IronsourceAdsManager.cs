/*
 * Serves the game's adverts from one rewarded and one interstitial unit of a mediation SDK.
 * InitLevelplay starts the SDK, and its success handler creates both units. A rewarded request
 * goes through a coroutine that loads and polls until an advert is ready, while an interstitial
 * has to be ready at once. _showAdState marks the open show: events of the units, brought to the
 * main thread, set its outcome, and AdFinished or AdShowAbort clears it before reporting. Delayed
 * steps check again when they run whether they still apply, because a newer show, a newer start or
 * Dispose may have come in between.
 */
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
    /// <summary>
    /// Numbers the attempts to start the SDK. If attempt 1 fails and a show begins attempt 2 before
    /// the delayed retry fires, the retry compares 1 with 2 and does nothing.
    /// </summary>
    private int _starts;
    private bool _isDisposed;

    /// <param name="lateInit">The network is started only when the first advert is wanted.</param>
    public IronsourceAdsManager(GameManager manager, World world, IAdMediation sdk, bool lateInit) : base(manager, world)
    {
        (_sdk, _lateInit, _design) = (sdk, lateInit, world.References.AdsSystem);
        if (!lateInit)
            InitLevelplay();
    }

    /// <summary>
    /// The interstitial unit is created after the rewarded one, so once this is true both fields
    /// are set. Keep that order in OnSdkInitCompleteHandler.
    /// </summary>
    private bool IsInitialized => _interstitialAd is not null;

    /// <summary>
    /// False before the SDK has started, as both units are still null. The cap is asked under the
    /// network's name, so a placement the networks don't know shares the cap of "rv_gold_10".
    /// </summary>
    public override bool CheckEnable(string placementId) =>
        AdOf(placementId) is { } ad && ad.IsAdReady() && !ad.IsPlacementCapped(GetNetworkPlacement(placementId));

    public override void OnPause(bool isPause)
    {
        if (IsInitialized)
            _sdk.SetPauseGame(isPause);
    }

    public override void Dispose()
    {
        // Answers, timers and ad events that are already under way can't be taken back here; they
        // look at this flag when they arrive and return.
        _isDisposed = true;
        _waitAdCoroutine?.Stop();
    }

    protected override void ShowAdInternal(string placementId, Action<AdShowResult> onResult)
    {
        _waitAdCoroutine?.Stop();
        if (!IsInitialized)
            InitLevelplay();
        // Without late start the units were loaded in advance, so a missing advert fails at once.
        // With late start the SDK may only just have been asked to start, and the coroutine has to
        // wait for it.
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

        // Set before ShowAd, because the events of the advert report through this state and would
        // find nothing to finish without it.
        _showAdState = new IronsourceShowAdState(placementId, onResult);
        RaiseOnStartShowEvent();
        var name = GetNetworkPlacement(placementId);
        _interstitialAd!.ShowAd(name);
        Log($"Show interstitial ad, placement:{placementId}/{name}, ad unit id:{Manager.Settings.Servers.InterstitialAdUnitId}");
    }

    /// <summary>
    /// Gives the name under which a placement is known to the networks: "rv_teleport" stays as it
    /// is, while "shop_heal" becomes "rv_gold_10".
    /// </summary>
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
        // Shows and delayed retries both come here, so a start that is running or has succeeded
        // must not be repeated.
        if (_isStarting || IsInitialized)
            return;

        _isStarting = true;
        _starts++;
        Log("AD:Levelplay initialization start");
        if (Manager.Settings.Platform == SocialPlatform.IPhone)
            AppStoreUtils.RegisterAppAttribution(Manager);
        _sdk.Init(Manager.Settings.Servers.AndroidIronsourceAppKey, Manager.PlayerUid, Manager.TakeAnswer<string?>(error =>
        {
            if (_isDisposed)
                return;
            // Cleared before either handler runs: the retry after a failure goes through
            // InitLevelplay, which returns at once while this is set.
            _isStarting = false;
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
        // With late start the loading is left to the waiting coroutine, which calls LoadIfNeeded
        // in every round. The interstitial below is loaded in both modes, since its show never
        // waits.
        if (!_lateInit)
            _rewardedAd.LoadAd();
        _interstitialAd = _sdk.CreateAd(keys.InterstitialAdUnitId, isRewarded: false, OnMainThread(OnInterstitialAd));
        _interstitialAd.LoadAd();
    }

    private void OnSdkInitFailedHandler(string error)
    {
        Log("AD::Levelplay initialization failed:" + error);
        var start = _starts;
        Later(_reInitTimeOut.CurrentTimeOut, () =>
        {
            if (start == _starts) // A show may have tried again since.
                InitLevelplay();
        });
        // Moved on only after the current delay was used above, so the first failure waits for the
        // first stage and the next one for the second.
        _reInitTimeOut.SetNextTimeoutStage();
    }

    /// <summary>A network that has nothing ready is asked again and again, but not for long.</summary>
    private IEnumerator WaitRewardedAdCoroutine()
    {
        // The check comes before the limit, so an advert that arrived in the last pause is still
        // shown. With a WaitAdRetryCount of 3, rounds 0 to 3 load and pause, and round 4 checks
        // once more and gives up: five checks and four pauses.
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

        // Must come before the abort, which reports FinishState; with neither flag set the show
        // would count as skipped.
        _showAdState!.SetFailed();
        AdShowAbort(IsInitialized ? _activePlacementId + " CheckEnable failed" : "Ads Not initialized");
    }

    private void StartAdView()
    {
        // From here a Loaded event no longer finds a running wait, so it can't start the same show
        // a second time.
        _waitAdCoroutine = null;
        RaiseOnStartShowEvent();
        var name = GetNetworkPlacement(_activePlacementId);
        _rewardedAd!.ShowAd(name);
        Log($"Show rewarded ad, placement:{_activePlacementId}/{name}, ad unit:{Manager.Settings.Servers.RewardedAdUnitId}");
    }

    private void OnRewardedAd(MediatedAdEvent happening)
    {
        switch (happening.Type)
        {
            case MediatedAdEventType.Loaded:
                Log($"AD::loaded, ad info:{happening.Info}");
                // An advert that loads during a pause is shown at once instead of at the next
                // poll. The coroutine is stopped first, or it would wake and show it again.
                if (_waitAdCoroutine is { IsDone: false } && CheckEnable(_activePlacementId))
                {
                    _waitAdCoroutine.Stop();
                    StartAdView();
                }

                break;
            case MediatedAdEventType.LoadFailed:
                Log("AD::load failed, error:" + happening.Error);
                break;
            case MediatedAdEventType.Displayed:
                Log($"AD::displayed, info:{happening.Info}");
                MuteSounds(true);
                break;
            case MediatedAdEventType.Clicked:
                Log($"AD::clicked, info:{happening.Info}");
                break;
            case MediatedAdEventType.Rewarded:
                // The show is reported as soon as the reward comes, even if the advert is still
                // open. The flag is set first because AdFinished reads the outcome.
                _showAdState?.SetRewarded();
                AdFinished(_rewardedAd, happening.Info, "rewarded");
                break;
            case MediatedAdEventType.DisplayFailed:
                Log($"AD::display failed, error:{happening.Error}, info:{happening.Info}");
                MuteSounds(false);
                _showAdState?.SetFailed();
                AdFinished(_rewardedAd, happening.Info, happening.Error);
                break;
            case MediatedAdEventType.Closed:
                Log($"AD::closed, info:{happening.Info}");
                MuteSounds(false);
                // The reward may come before or after the closing. If it came before, the show is
                // already reported and only the next advert is loaded; otherwise it gets
                // RewardTime, 5 seconds, to arrive.
                if (_showAdState is { } shown)
                    Later(RewardTime, () => EndWithoutReward(shown, happening.Info));
                else
                    LoadIfNeeded(_rewardedAd);
                break;
        }
    }

    private void EndWithoutReward(IronsourceShowAdState shown, AdPlacementInfo? info)
    {
        // The show was reported in the meantime, or another has taken its place. If it is still
        // the same one, neither flag is set and it ends as skipped.
        if (shown != _showAdState)
            return;

        MuteSounds(false);
        AdFinished(_rewardedAd, info, "Ad reward timeout");
    }

    private void OnInterstitialAd(MediatedAdEvent happening)
    {
        switch (happening.Type)
        {
            case MediatedAdEventType.Loaded:
                Log($"AD::interstitial loaded:{happening.Info}");
                _interstitialTimeOutOnError.Reset();
                break;
            case MediatedAdEventType.LoadFailed:
                Log("AD::interstitial load failed:" + happening.Error);
                // The unit is looked at again after the delay, so nothing is loaded if an advert
                // has become ready by then.
                Later(_interstitialTimeOutOnError.CurrentTimeOut, () => LoadIfNeeded(_interstitialAd));
                _interstitialTimeOutOnError.SetNextTimeoutStage();
                break;
            case MediatedAdEventType.Displayed:
                Log($"AD::interstitial displayed, info:{happening.Info}");
                MuteSounds(true);
                break;
            case MediatedAdEventType.Closed:
                MuteSounds(false);
                // Marks the show as finished; a closed interstitial would otherwise be reported as
                // skipped.
                _showAdState?.SetInterstitialComplete();
                AdFinished(_interstitialAd, happening.Info, "closed");
                break;
            case MediatedAdEventType.DisplayFailed:
                MuteSounds(false);
                _showAdState?.SetFailed();
                AdFinished(_interstitialAd, happening.Info, $"Ad show failed, error:{happening.Error}, ad info:{happening.Info}");
                break;
        }
    }

    /// <summary>Reports the show, and loads the next advert of its unit.</summary>
    private void AdFinished(IMediatedAd? ad, AdPlacementInfo? info, string reason)
    {
        if (_showAdState is not { } shown)
            return;

        // Cleared before the callback runs, so that a show started from within the callback keeps
        // its own state.
        _showAdState = null;
        Log($"AD::FINISHED WITH STATE::{shown.FinishState},info:{reason}");
        shown.Finish(info);
        LoadIfNeeded(ad);
    }

    /// <summary>Reports a show for which no advert came.</summary>
    private void AdShowAbort(string reason)
    {
        if (_showAdState is not { } shown)
            return;

        _showAdState = null;
        Log("AD::ABORTED::" + reason);
        shown.Finish(placementInfo: null);
    }

    /// <summary>
    /// An impression with its info goes to the analytics and not to the unit's handler. Disposal is
    /// checked inside the dispatched action, so an event that was still queued when Dispose ran is
    /// dropped too.
    /// </summary>
    private Action<MediatedAdEvent> OnMainThread(Action<MediatedAdEvent> receive) => happening => Manager.DispatchToMainThreadIfNeeded(() =>
    {
        if (_isDisposed)
            return;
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
