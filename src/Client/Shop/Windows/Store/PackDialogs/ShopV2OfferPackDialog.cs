/*
 * Holds a pause lock on the engine from OnShow to OnHide, and can keep the player from closing the
 * window for a time. SetAdsMode comes before the showing and holds for that one only, as OnHide
 * clears it. While the block lasts, CountDown refreshes the timer and both ways of closing are
 * ignored; time or a sale lifts it. The callback learns in the end whether the block was over.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>An offer; the game stands still while it is open. In place of an advert it can't be closed for some seconds.</summary>
[TypeKey<DialogController>("shop_v2_offer_pack")]
public sealed class ShopV2OfferPackDialog : ShopV2HostedPackDialog
{
    [Authored] private ShopV2OfferAdsController _offerAdsController;
    [Authored] private SceneObject _cross;
    /// <summary>
    /// Seconds.
    /// </summary>
    [Authored] private float _adsWatchDelay = 5;

    private Action<bool>? _adsCallback;
    private double _adsShowTime;
    private bool _isBought;

    /// <param name="adsCallback">Hears at the end whether the showing counts; null for an offer that stands in for no advert.</param>
    public void SetAdsMode(Action<bool>? adsCallback) => _adsCallback = adsCallback;

    public bool IsBlockedByAdsTimer() => GetAdsBlockRemainingTime() > 0 && !_isBought;

    protected override void OnShow()
    {
        base.OnShow();
        (_isBought, _adsShowTime) = (false, _manager.TsNow.Now);
        // Must follow base.OnShow, which fills the list that the first active pack is taken from.
        _offerAdsController.SetActive(_adsCallback is not null && _packsList.GetFirstActivePack() is { CanShowOfferAdsController: true });
        _manager.Engine?.AddPauseLock(this);
        Run(CountDown());
    }

    protected override void OnHide()
    {
        // Read before the callback is cleared: without one the remaining time is 0, and the
        // showing would count every time.
        var (callback, counts) = (_adsCallback, !IsBlockedByAdsTimer());
        _adsCallback = null;
        StopAll();
        _manager.Engine?.ReleasePauseLock(this);
        base.OnHide();
        // Called last, when the pause lock is gone and the window's own state is cleared.
        callback?.Invoke(counts);
    }

    /// <summary>
    /// Doesn't call the inherited one, so OnSold starts no delayed hide here; it only lifts the
    /// block.
    /// </summary>
    protected override void OnPackSold() => _isBought = true;

    protected override void OnBackgroundButtonClick()
    {
        if (!IsBlockedByAdsTimer())
            base.OnBackgroundButtonClick();
    }

    protected override void OnNativeReturn()
    {
        if (IsBlockedByAdsTimer())
            return;
        _manager.SoundManager.PlayClickSound();
        base.OnNativeReturn();
    }

    /// <summary>
    /// Shown at 100 with a delay of 5, it gives 3 at 102 and -1 at 106. Without a callback it is 0,
    /// so nothing is blocked.
    /// </summary>
    private float GetAdsBlockRemainingTime() => _adsCallback is null ? 0 : (float)(_adsShowTime + _adsWatchDelay - _manager.TsNow.Now);

    private IEnumerator CountDown()
    {
        while (true)
        {
            var remaining = GetAdsBlockRemainingTime();
            _offerAdsController.SetState(remaining > 0);
            _offerAdsController.SetTimer(remaining, _adsWatchDelay);
            _cross.SetActive(!IsBlockedByAdsTimer());
            // Ends on the first pass for an offer without a callback; by then the cross is already
            // shown.
            if (!IsBlockedByAdsTimer())
                yield break;
            yield return Wait.Seconds(0.1f);
        }
    }
}
