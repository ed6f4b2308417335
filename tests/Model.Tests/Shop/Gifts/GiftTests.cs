/*
 * Checks the ways in which gifts reach a player: batches sent by the server, gifts bound to a
 * range of game versions, and gifts that make up for old battle pass rewards. The tests apply or
 * generate the gifts and then compare delivered amounts, status flags or the chosen variant. Some
 * use small content written in the test, others the game's own content, so a content change can
 * move their numbers.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Shop;

public sealed class GiftTests
{
    [Fact]
    public void ABatchIsAppliedAroundAGiftThatMeansNothing()
    {
        var test = new TestWorld();
        List<GiftData> gifts =
        [
            new() { ItemId = "nothing", Count = 1 },
            new() { ItemId = "gold", Count = 30 },
            new() { ItemId = "donut", CoinId = "earn_coin_soft_25" },
            new() { ItemId = "preset_mur_tools_axe_2", Count = 3 },
            new() { ItemId = "murvel_cat_1", Count = 2 },
            new() { Pet = new() { PetDescriptionId = "preset_murvel_lizard_1" } },
        ];
        // The unknown item is first in the batch, so the asserts below also show that its error
        // doesn't stop the gifts after it.
        ExpectedLog.Error("'nothing'/1");

        var result = test.Player.PlayerGifts.ApplyServerGiftsState(new("1", new() { Batch = [new() { Gifts = gifts, VipReward = true }] }));

        // The donut gift has no count and takes its 25 from the coin; the preset arrives as the
        // stack it describes; the 30 gold is reported as VIP gold.
        Assert.Equal((25, 3, 30), (test.Delivered("donut"), test.Delivered("mur_tools_axe_2"), result.VipGoldReceivedAmount));
        Assert.Equal(
            GiftReceiveStatus.ItemsReceived | GiftReceiveStatus.PetReceived
            | GiftReceiveStatus.VipGoldReceived | GiftReceiveStatus.MurvelGainedReceived,
            result.GiftReceiveStatus);
    }

    /// <summary>
    /// The outcomes fit a player at 1.0.0 with the start of the range included and its end
    /// excluded.
    /// </summary>
    [Theory]
    [InlineData("1.0.0", "1.0.1", 2)]
    [InlineData("0.9.0", "1.0.0", 0)]
    [InlineData("1.0.1", "2.0.0", 0)]
    public void AVersionsGiftComesOnceWithinItsRange(string start, string end, int expected)
    {
        // A new player is below level 50, so the first variant is passed over and the one without
        // conditions gives its 2 items.
        var test = new TestWorld($$"""
            { "version_gifts": { "x": { "start_gift_version": "{{start}}", "end_gift_version": "{{end}}", "gift_variants": {
              "late": { "bp_level": { "min": 50 } },
              "any": { "gifts_batch": { "batch": [{ "gifts": [{ "itemid": "{{ShopFixture.Tonic}}", "count": 2 }] }] } }
            } } } }
            """);
        test.Player.VersionGifts.ProcessVersionGifts();
        test.Reload();

        // The reload comes between the two calls, so the null shows that the grant was saved and
        // not just remembered in memory.
        Assert.Null(test.Player.VersionGifts.ProcessVersionGifts());
        Assert.Equal(expected, test.Delivered());
    }

    /// <summary>
    /// Page 19 is too early for a variant and gives no gift; later pages choose a variant with more
    /// plans.
    /// </summary>
    [Theory]
    [InlineData(19, null)]
    [InlineData(40, 4)]
    [InlineData(80, 7)]
    public void WhoeverComesFromAnOlderVersionGetsThePlansOfPastChapters(int page, int? expected)
    {
        var gift = TestContent.References.VersionGifts["old_plans"].ChooseVariant(page)?.GiftContent;
        Assert.Equal(expected, gift?.Batch[0].Gifts[0].Count);
    }

    [Fact]
    public void UncollectedLevelsArePaidInTheirOldRewards()
    {
        var test = new TestWorld();
        test.SetStoryLevel(80);
        // Unlocks the elite line on all tiers, so that its uncollected rewards are owed as well.
        foreach (var tier in test.References.BattlepassStory.Tiers)
            test.World.BattlepassSystem.ApplyPremium(test.Story.Description.Id, "elite", tier.Tier, 0, "test", "");

        var gifts = BattlepassMainPassRewardsMigrationMock.GenerateGiftItems(test.World);

        Assert.Equal(60, Assert.Single(gifts, gift => gift.ItemId == "mur_resourse_unique_geoblocker_3").Count);
        // A generated id that can't be applied as a stack would be lost to the player, so each one
        // is tried, and its id is shown on failure.
        Assert.All(gifts, gift => Assert.True(test.Player.PlayerGifts.ApplyStackGift(new(), gift, "test"), gift.ItemId));
    }
}
