/*
 * Passes the models' advert check to the AdsManager and their offer calls to the
 * ServerOfferManager, keeping no state of its own. Without a ServerOfferManager the offer calls do
 * nothing.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;

namespace Murvel.Client.Shop;

/// <summary>Connects the models to adverts and to the server's offers.</summary>
public sealed class GameAdsProvider(GameManager manager) : AdsProvider
{
    /// <summary>
    /// The test setting is enough, even with no offerwall configured.
    /// </summary>
    public override bool HasOfferwall => manager.Settings is { Outside.Offerwall: not null } or { Development.TestOfferwall: true };

    public override bool CheckEnable(string placementId) => manager.AdsManager.CheckEnable(placementId);

    public override void RequestShopV2Offer(string packId, string serverShopOfferId) =>
        manager.ServerOfferManager?.RequestShopV2Offer(packId, serverShopOfferId);

    public override void SendPersonalOfferBuy(string offerUid) => manager.ServerOfferManager?.SendPersonalOfferBuy(offerUid);
}
