/*
 * Imitates a completed offerwall visit without showing a wall: the deferred Grant puts one donut
 * into the shop inbox, records it and ends the visit as a success.
 */
using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>For developers: whoever opens it has earned a donut.</summary>
public sealed class MockOfferwallManager(GameManager manager) : OfferwallManagerBase(manager)
{
    private const string CoinId = "earn_coin_soft_1";

    public override bool IsAvailable() => true;

    protected override void ShowOffer(string placementId) => Manager.DeferredCall(0, Grant);

    private void Grant()
    {
        // The manager may have been disposed before the deferred call ran; then nothing is
        // granted.
        if (!HasCallback())
            return;

        const string donut = ShopV2Inbox.DonutId;
        // Goes to the analytics only; the inbox gets one item whatever the amount.
        var amount = Manager.References!.CoinDefinitions[CoinId].Amount;
        Manager.RunningPlayer.ShopInbox.Add(donut, 1, CoinId, ShopV2InboxItemType.Ads);
        Manager.AnalyticsManager.SendResourceGained(donut, amount, "offerwall", "");
        Manager.AnalyticsManager.SendInAppAccrual("offerwall", donut, amount, donut);
        OfferwallSuccessResult(hasReward: true);
    }
}
