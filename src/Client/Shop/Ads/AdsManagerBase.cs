/*
 * Runs a rewarded show from start to end for the ad managers derived from it, which supply the
 * network calls. ShowAdOrOffer pauses the engine and registers the action, then goes to
 * ShowClientOffer or to ShowServiceVideoAd, which falls back to the offer if the video fails. The
 * show closes through OnShown or OnFail; both release the pause and lead to End, which removes the
 * action and raises OnCompleteShow. Derived classes must call onResult once for each show, else
 * the pause and the action stay.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>The road of a rewarded show: the game pauses, a network's video or else an offer is shown, and the reward follows.</summary>
public abstract class AdsManagerBase(GameManager manager, World world) : IAdsManager
{
    private const string NotAvailable = "offer_not_available";

    public event Action? OnStartShow;

    public event Action<AdShowResult>? OnCompleteShow;

    protected GameManager Manager => manager;

    /// <summary>
    /// Looked up on each use, so a changed personal mode counts from the next read.
    /// </summary>
    private AdsModeDescription Mode => world.References.AdsSystem.GetAdsMode(world.UserPersonalConfig.AdsMode);

    public abstract bool CheckEnable(string placementId);

    public virtual bool ShowOnlyVideoOffers() => false;

    public virtual void OnPause(bool isPause)
    {
    }

    public virtual void Dispose()
    {
    }

    public void ShowAdOrOffer(string actionId, string placementId, ShopV2AnalyticsContext? analyticsContext, Action? onSuccess, bool serverValidate)
    {
        var show = new Show(actionId, placementId, analyticsContext, onSuccess, serverValidate);
        manager.AnalyticsManager.SendAdStart(placementId);
        manager.Engine?.AddPauseLock(this);
        manager.IngameMaintenance.AddActionInProgress(manager.IngameMaintenance.UseCases.Ads, delay: 0);
        if (Mode.ShowOnlyOfferAds || ShowOnlyVideoOffers())
            ShowClientOffer(show);
        else
            ShowServiceVideoAd(show);
    }

    /// <summary>
    /// Takes no pause lock and doesn't pass through End, so OnCompleteShow isn't raised here.
    /// </summary>
    public void ShowInterstitial(string placementId, Action<AdShowResult>? onResult)
    {
        manager.AnalyticsManager.SendAdStart(placementId);
        OnShowInterstitial(placementId, result =>
        {
            var status = result.Result switch
            {
                AdShowResultType.Finished => "interstitial_showed",
                AdShowResultType.Skipped => "interstitial_skipped",
                _ => "interstitial_error",
            };
            manager.AnalyticsManager.SendAdResult(status, result);
            onResult?.Invoke(result);
        });
    }

    /// <summary>Shows a rewarded video, and reports exactly once.</summary>
    protected abstract void ShowAdInternal(string placementId, Action<AdShowResult> onResult);

    protected abstract void OnShowInterstitial(string placementId, Action<AdShowResult> onResult);

    /// <summary>
    /// C# lets only the declaring class raise an event, so derived managers need this method.
    /// </summary>
    protected void RaiseOnStartShowEvent() => OnStartShow?.Invoke();

    /// <summary>The advert has a sound of its own.</summary>
    protected void MuteSounds(bool isMute)
    {
        // Unmuting leaves the outcome to UpdateMutedState alone. When muting, the two calls below
        // come after it, so it can't overwrite them.
        manager.SoundManager.UpdateMutedState();
        if (!isMute)
            return;
        manager.SoundManager.SetSoundMute(true);
        manager.SoundManager.SetMusicMute(true);
    }

    protected void Log(string text) => manager.LogInfo("[Ads] " + text);

    private void ShowServiceVideoAd(Show show)
    {
        manager.LogInfo($"Show video ad [{show.PlacementId}, {show.ActionId}]");
        manager.SaveOnApplicationEvent();
        ShowAdInternal(show.PlacementId, result =>
        {
            manager.Engine?.ReleasePauseLock(this);
            // Only Failed leads to the offer; Skipped goes on to OnShown like Finished.
            var isShown = result.Result != AdShowResultType.Failed;
            manager.AnalyticsManager.SendAdResult(isShown ? "video_loaded" : "video_not_loaded", result);
            if (isShown)
            {
                OnShown(show, result);
                return;
            }

            manager.AnalyticsManager.SendAdResult(NotAvailable, result);
            ShowClientOffer(show);
        });
    }

    private void ShowClientOffer(Show show)
    {
        // If the personal mode allows only offers, the status is prem_offer_loaded; an offer after
        // a failed video, or one due to ShowOnlyVideoOffers, gets offer_loaded.
        var (reason, status) = (Mode.AdsOfferAnalyticId, Mode.ShowOnlyOfferAds ? "prem_offer_loaded" : "offer_loaded");
        show.AnalyticsContext?.SetOfferReason(reason);
        manager.LogInfo($"Show client offer ad [{show.PlacementId}, {show.ActionId}, {reason}]");
        // A missing fallback offer stops the test before a pack is created. Either gap ends the
        // show as Failed.
        if (world.References.ServerOfferManager.AdOfferFallbacks.TryChoiceFallbackOffer(world) is not { } offer
            || world.Player.ShopV2Model.TryCreatePersonalOfferPack(
                ShopV2ServerOffersModel.VideoAdsOfferPackId, offer, string.Empty, ServerOfferType.VideoAds) is not { } pack)
        {
            OnFail(new AdShowResult(show.PlacementId, AdShowResultType.Failed));
            return;
        }

        world.Providers.Dialogs.ShowPackDialog(pack, "ads_special_offer", status, isWatched =>
        {
            var result = new AdShowResult(show.PlacementId, isWatched ? AdShowResultType.Finished : AdShowResultType.Skipped);
            manager.AnalyticsManager.SendAdResult(isWatched ? status : NotAvailable, result, reason);
            if (isWatched)
                OnShown(show, result);
            else
                OnFail(result);
        });
    }

    private void OnShown(Show show, AdShowResult result)
    {
        manager.Engine?.ReleasePauseLock(this);
        // With ServerValidate the reward waits for the wallet request: one callback is Reward, the
        // other only ends the show, without OnSuccess.
        if (show.ServerValidate)
            manager.GoldShopManager.ServerWallets.RequestDailyWalletReward(show.ActionId, Reward, () => End(result));
        else
            Reward();

        void Reward()
        {
            // End comes first, so that if OnSuccess starts another show, this one's End can't
            // remove the new action.
            End(result);
            show.OnSuccess?.Invoke();
        }
    }

    /// <summary>
    /// Reached only from ShowClientOffer: with Failed if there was no pack, with Skipped if the
    /// dialog reports that it wasn't watched.
    /// </summary>
    private void OnFail(AdShowResult result)
    {
        manager.Engine?.ReleasePauseLock(this);
        End(result);
        manager.DialogsManager.Get<NoAdsDialog>()?.Show();
        manager.AnalyticsManager.SendAdResult(NotAvailable, result);
    }

    private void End(AdShowResult result)
    {
        manager.IngameMaintenance.RemoveActionInProgress(manager.IngameMaintenance.UseCases.Ads);
        RaiseOnCompleteShowEvent(result);
    }

    private void RaiseOnCompleteShowEvent(AdShowResult result)
    {
        world.WorldEventBus.SendAdsManagerCompleteShow(result);
        OnCompleteShow?.Invoke(result);
    }

    /// <summary>
    /// Carries the arguments through the callbacks, so no field has to hold the current show.
    /// </summary>
    private sealed record Show(string ActionId, string PlacementId, ShopV2AnalyticsContext? AnalyticsContext, Action? OnSuccess, bool ServerValidate);
}
