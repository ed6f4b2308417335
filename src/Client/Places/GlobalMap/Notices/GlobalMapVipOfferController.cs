/*
 * Chooses at most one reason to offer the VIP pack and starts a routine for it. The routine waits
 * until no dialog is open and no map news is queued, then shows the pack. Without a pack, or when
 * neither reason holds, nothing is started.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;

namespace Murvel.Client.Places;

/// <summary>Offers a free VIP pack once the world map is quiet.</summary>
public sealed class GlobalMapVipOfferController : ControllerBase
{
    private GameManager _manager = null!;
    private GlobalMapNotificationController _notifications = null!;

    public void Init(GameManager manager, GlobalMapNotificationController notifications)
    {
        (_manager, _notifications) = (manager, notifications);
        var player = manager.RunningPlayer;
        if (player.ShopV2Model.GetVipPack(skipFree: false) is not { } pack)
            return;
        // No store has trials here.
        var legacy = player.Vips.Legacy;
        // The legacy rule goes first; a pack that is free or paid by ads is tried only when that
        // rule says no.
        if (legacy.NeedToShowOffer(isTrialSupportedByPlatform: false, isStatesSync: false, isTrialAvailable: false))
            Run(Offer(pack, "auto_offer_on_start"));
        else if (!legacy.IsOfferAvailableFreeVipShowed && pack.Description.Payment.IsFreeOrAds)
            Run(Offer(pack, "auto_offer_on_free_vip"));
    }

    public void Dispose() => StopAll();

    private IEnumerator Offer(ShopV2PackModel pack, string subVia)
    {
        yield return Wait.Seconds(1);
        // Both are asked again on each pass, so news queued during the wait still goes before the
        // offer.
        while (_manager.DialogsManager.HasDialogs || _notifications.HasNotifications)
            yield return null;
        _manager.ShowPack(pack, "vip_promo", subVia);
    }
}
