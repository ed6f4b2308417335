/*
 * Checks the shop offer that appears when the game has no advert to show. Closing it after enough
 * seconds earns the reward once, while closing it too early earns nothing and leads to
 * NoAdsDialog. Design supplies the packs and the fallback that the offer is made from.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Platform.Input;

namespace Murvel.Client.Tests.Shop;

public sealed class AdOfferTests
{
    /// <summary>
    /// The id stand_in ties the parts together: the fallback list names the context offer, and the
    /// pack of that id names the basket with 7 of one stack.
    /// </summary>
    private const string Design = """
        {
          "context_offers": { "stand_in": { "type": "context_offer", "offer_timer": {} } },
          "server_offer_manager": { "ad_offer_fallbacks": { "duration_minutes": 60, "context_offers": [{ "context_offer_id": "stand_in" }] } },
          "shop_v2_baskets": { "stand_in": { "items": [{ "type": "stack", "stack_id": "mur_resourse_secondary_plank_3", "stack_amount": 7 }] } },
          "shop_v2_packs": {
            "stand_in": {
              "slot_id": "on_demand", "basket_ids": ["stand_in"], "payment": { "type": "transaction", "transaction_id": "murvel_small_a" }
            },
            "brk2_video_ads_offer": {
              "type": "offer", "name": "shop_murvel_name", "dialog": "offer", "slot_id": "on_demand", "select_items_on_init": true,
              "limit": 1, "payment": { "type": "stored_transaction" }
            }
          }
        }
        """;

    [Theory]
    [InlineData(1, false)]
    [InlineData(6, true)]
    public void AnOfferInPlaceOfAnAdvertCountsOnceItHasBeenSeenLongEnough(double secondsSeen, bool isRewarded)
    {
        using var play = PlaySession.InMidGame(options: new() { Design = Design, Settings = all => all with { Store = new TestStoreImpl() } });
        var rewards = 0;
        play.Pass(1).Game.AdsManager.ShowAdOrOffer("", "shop_rewarded_tube", null, () => rewards++, serverValidate: false);

        var offer = play.Window<ShopV2OfferPackDialog>();
        var report = play.Player.ShopV2Model.GetPack("brk2_video_ads_offer")!.GetOfferAnalyticsData(isBought: false);
        // The collection is searched for a whole element, so "1080" passes and only a value of
        // exactly "0" fails.
        Assert.DoesNotContain("0", new[] { report["ram_size"], report["screen_resolution"], report["ppi"] });
        play.Pass(secondsSeen).Press(Key.Escape).Pass(0.5);
        // Escape leaves the offer open after 1 second and closes it after 6.
        Assert.Equal(!isRewarded, offer.IsShow);
        offer.Hide();

        // The tuple is built from left to right, so rewards is read before the last half second
        // passes.
        Assert.Equal((isRewarded ? 1 : 0, !isRewarded), (rewards, play.Pass(0.5).TopWindow is NoAdsDialog));
        Assert.False(play.Game.IngameMaintenance.IsAnyActionInProgress);
    }
}
