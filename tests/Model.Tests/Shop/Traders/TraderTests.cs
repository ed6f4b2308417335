/*
 * Checks what traders offer, what they charge and when their goods come back. Most tests fetch a
 * trader by name, make its lots, and trade one with the builder, then look at the stock, the inbox
 * or the sold state. The trader is fetched again after a reload or a change of clock, since lots
 * are judged by the state at that time. Server traders are built directly from their data instead.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Home.BaseFixture;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Shop;

public class TraderTests
{
    private const double Day = 86400;

    [Fact]
    public void ALotSellsOutAndIsBackOnceAQuestIsDone()
    {
        var test = BareBase();
        test.SetStoryLevel(10);
        var trader = Pedlar(test);
        var (lot, bought) = (trader.MakeLots()[0], new List<(string, string, int)>());
        test.World.WorldEventBus.OnBoughtFromTrader += (from, item, amount) => bought.Add((from, item, amount));
        while (!lot.IsSold)
        {
            // Without the price the lot can't be bought. Checking this in each round also proves
            // that the previous trade used up what was given.
            Assert.False(lot.CheckRecipe(test.Storage));
            test.GivePriceOf(lot.AnalyticsId);
            Assert.True(lot.CheckRecipe(test.Storage));
            trader.Trade(test.Builder, lot, TraderPaymentType.Resources);
        }

        // Only the goods are left in stock, three times the amount of one sale, so nothing of the
        // price remains.
        Assert.Equal([KeyValuePair.Create(lot.ResultStackId, 3 * lot.ResultAmount)], test.Stock());
        Assert.Equal(Enumerable.Repeat((trader.Id, lot.ResultStackId, lot.ResultAmount), 3), bought);
        test.Reload();
        // Comparing the analytics id makes sure that the sold state belongs to the same lot and
        // not to another drawn after the reload.
        Assert.True(Pedlar(test).MakeLots()[0] is { IsSold: true } same && same.AnalyticsId == lot.AnalyticsId);
        test.Clock.Now += Day;
        // A day alone doesn't restock this trader, unlike the post in the next test; the reward of
        // the quest below does.
        Assert.True(Pedlar(test).MakeLots()[0].IsSold);
        test.References.QuestDescriptions["mur_quest_story_t1_bombparts"].FinishReward!.Award(test.Player, test.World);
        Assert.False(Pedlar(test).MakeLots()[0].IsSold);
    }

    [Fact]
    public void ThePostHasNewGoodsOnTheNextDay()
    {
        var test = BareBase();
        test.SetStoryLevel(22);
        var lot = Post().MakeLots()[0];
        Post().Trade(test.Builder, lot, TraderPaymentType.Donut);
        Assert.True(Post().MakeLots()[0].IsSold);

        test.Clock.Now += Day;
        Assert.False(Post().MakeLots()[0].IsSold);

        // Fetches the trader on each call, so that every check sees it by the current clock.
        TraderModel Post() => test.World.Traders.GetOrCreateTrader(TradersModel.GoldTraderName)!;
    }

    [Fact]
    public void LotsFollowTheStory()
    {
        var test = BareBase();
        // A new player gets no lots, and a trader with none counts as sold out.
        Assert.True(Pedlar(test).CheckSoldOut());
        Assert.Empty(Pedlar(test).MakeLots());

        foreach ((int level, int tier) in new[] { (3, 1), (10, 1), (60, 3) })
        {
            test.SetStoryLevel(level);
            // The lots are made again from the new level: levels 3 and 10 still give tier 1, level
            // 60 gives tier 3.
            test.Reload();
            Assert.Equal(tier, test.Item(Pedlar(test).MakeLots()[0].ResultStackId).Tier);
        }
    }

    [Fact]
    public void GoodsThatFindNoRoomGoToTheInbox()
    {
        var test = BareBase();
        test.SetStoryLevel(10);
        test.FillBag();
        var lot = Pedlar(test).MakeLots()[0];

        Assert.False(Pedlar(test).CheckFreeSpace(lot));
        Pedlar(test).Trade(test.Builder, lot, TraderPaymentType.Donut);
        // Zero left over means that the inbox held the whole amount.
        Assert.Equal(0, test.Player.ShopInbox.TryTakeStackAmount(lot.ResultStackId, lot.ResultAmount));
    }

    /// <summary>
    /// The lot costs 30, or 20 in a sale. A VIP price of 25 wins without a sale but loses to 20
    /// during one, while 10 wins in both. Without VIP the VIP price is ignored, even when it is the
    /// lowest.
    /// </summary>
    [Theory]
    [InlineData(false, false, 10, 30)]
    [InlineData(true, false, 25, 25)]
    [InlineData(false, true, 10, 20)]
    [InlineData(true, true, 10, 10)]
    [InlineData(true, true, 25, 20)]
    public void AVipPaysTheLowerOfTwoPrices(bool isVip, bool isSale, int vipPrice, int price)
    {
        var test = new TestWorld($$"""
            { "traders": { "stall": { "slots": [{ "lots": [{ "recipe_id": "mur_barter_wood_1", "weight": 1,
              "cost": "spend_coin_soft_30", "cost_vip": "spend_coin_soft_{{vipPrice}}", "cost_discount": "spend_coin_soft_20" }] }] } } }
            """);

        // Spending is a negative amount, hence the sign.
        Assert.Equal(-price, test.World.Traders.GetOrCreateTrader("stall")!.MakeLots()[0].GetDonutPrice(isVip, isSale)?.Amount);
    }

    [Fact]
    public void AServerTraderDropsWhatThisBuildDoesNotKnowAndSettlesOldPurchasesApart()
    {
        var test = BareBase();
        // Slot b names unknown goods and slot c an unknown price. Both are dropped with this
        // error, which leaves slot a.
        ExpectedLog.Error("Server trader validation");
        var trader = new ServerTraderModel(
            new ServerTraderData
            {
                Seed = 2,
                Slots = { ["a"] = Lot(Plank, Wood), ["b"] = Lot("unknown", Wood), ["c"] = Lot(Plank, "unknown") },
            },
            test.World);
        var lot = Assert.Single(trader.MakeLots());
        // Enough for two trades at 4 wood each.
        test.Give(Wood, 8);

        // Seed 1 belongs to an earlier set of lots and seed 2 to the current one. The old purchase
        // still delivers its plank but doesn't count against the current lot, so the trader is not
        // sold out until the second round.
        foreach (int seed in (int[])[1, 2])
        {
            Assert.True(lot.CheckRecipe(test.Storage) && !trader.CheckSoldOut());
            var copy = Lot(Plank, Wood);
            // The copy has to carry the slot's id, which ties the purchase to the lot on show.
            copy.Id = lot.SlotId;
            trader.Trade(test.Builder, trader.MakeLotForTransaction(new() { Seed = seed, Lot = copy }), TraderPaymentType.Gold);
        }

        Assert.True(trader.CheckSoldOut());
        Assert.Equal([KeyValuePair.Create(Plank, 2)], test.Stock());

        static ServerTraderLotData Lot(string item, string price) =>
            new() { Amount = 1, Reward = { StackId = item, ItemAmount = 1 }, Price = { Stacks = { [price] = 4 } } };
    }

    [Theory]
    [InlineData(5, 1)]
    [InlineData(45, 3)]
    public void TheFairsStallSellsForDonutsOnlyAndNeverRunsOut(int level, int tier)
    {
        var test = BareBase();
        test.SetStoryLevel(level);
        var stall = test.World.Traders.GetOrCreateTrader("fair_stall")!;
        var lots = stall.MakeLots();
        Assert.Equal(4, lots.Count);
        foreach (var lot in lots)
        {
            // No lot has a price in goods, so donuts are the only way to pay.
            Assert.Equal((0, tier), (lot.PriceStacks.Count, test.Item(lot.ResultStackId).Tier));
            Assert.NotNull(lot.GetDonutPrice(isVip: false, isDiscount: false));
            stall.Trade(test.Builder, lot, TraderPaymentType.Donut);
        }

        // Each lot was bought once and the stall still isn't sold out.
        Assert.False(stall.CheckSoldOut());
        Assert.Equal(lots.Sum(static lot => lot.ResultAmount), test.Stock().Sum(static stack => stack.Value));
    }

    private static TraderModel Pedlar(TestWorld test) => test.World.Traders.GetOrCreateTrader(TradersModel.EventTraderName)!;
}
