/*
 * Checks that top-up offers pay out once and follow what the player has earned. Earning donuts
 * moves the progress of an offer's items, and a claimed item puts capsules into the shop inbox,
 * which both tests count at the end.
 */
using Murvel.Model.Shop;

namespace Murvel.Model.Tests.Shop;

public sealed class TopUpTests
{
    private const string Capsule = "mur_lootbox_universal_murvel_dna_1_common";

    [Fact]
    public void ARungIsClaimedOnce()
    {
        var test = new TestWorld();
        test.Earn(100);
        // The second run claims again after a reload. The total stays at 5 capsules, so the closed
        // state has to survive in the save.
        for (int run = 0; run < 2; run++)
        {
            var club = test.Player.TopUpOffers.AllOffers["donut_club"];
            club.Recalculate();
            club.Items[0].Claim();
            Assert.Equal((TopUpItemState.Claimed, TopUpItemState.Closed), (club.Items[0].State, club.Items[1].State));
            test.Reload();
        }
        Assert.Equal(5, test.Delivered(Capsule));
    }

    [Fact]
    public void EqualThresholdsHaveAProgressAndAnEndedOfferPaysOut()
    {
        var test = new TestWorld("""
            { "top_up_offers": { "x": {
              "type": "default", "currency_id": "soft", "start_ts": { "type": "single" }, "end_ts": { "type": "single" },
              "items": [{ "type": "default", "reward_id": "donut_club_1", "min_threshold": 500, "max_threshold": 500 }]
            } } }
            """);
        var item = test.Player.TopUpOffers.AllOffers["x"].Items[0];
        // With both thresholds at 500 the span is zero, so progress can't come from dividing by
        // it: 0 before, 1 once 500 are earned.
        Assert.Equal(0, item.Progress);
        test.Earn(500);
        item.Recalculate();
        Assert.Equal(1, item.Progress);

        test.Player.RegularReward();

        Assert.Equal(5, test.Delivered(Capsule));
    }
}
