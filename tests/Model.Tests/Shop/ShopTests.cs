/*
 * Exercises the shop from listing to delivery: which packs a player sees, what they cost, how
 * stock, eggs and chains move on, and how purchases for money survive a restart. Tests either take
 * the game's own design with a plain TestWorld or describe a single pack through ShopFixture.Open.
 * The usual path is to set level and purse, call PopulatePacks, buy, and count what reached the
 * inbox. Reload stands for a restart, and packs are fetched again after it.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;
using static Murvel.Model.Tests.Shop.ShopFixture;

namespace Murvel.Model.Tests.Shop;

public sealed class ShopTests
{
    [Theory]
    [InlineData(25)]
    [InlineData(30)]
    [InlineData(80)]
    public void AllThatTheShopListsCanBeBoughtWithoutMoney(int level)
    {
        var test = new TestWorld();
        test.SetStoryLevel(level);
        test.Earn(1000);
        test.Earn(500);
        test.Shop.PopulatePacks();

        Assert.True(test.Shop.GetActualPacks().Count >= 7);
        // The expected tier rises every 20 levels and stops at 4: levels 25 and 30 give 2, and
        // level 80 would give 5 but is held at 4.
        var tonic = $"mur_consumable_heal_tonic_{Math.Min(4, level / 20 + 1)}";
        var tonicsByPack = new Dictionary<string, int>();
        Assert.All(test.Shop.GetActualPacks(), pack =>
        {
            // The inbox keeps what earlier packs delivered, so each pack is judged by the
            // difference.
            var before = test.Delivered(tonic);
            Assert.False(pack.Description.Payment.IsRealMoney);
            Assert.True(pack.IsWatched);
            Assert.NotEmpty(pack.GetPotentialItems());
            Assert.True(test.Buy(pack));
            Assert.Equal(1, pack.SoldAmount);
            // Kept by slot. The checks below take each special slot out as they test it, so the
            // last one sees only the ordinary slots.
            tonicsByPack[pack.Description.Slot.Id] = test.Delivered(tonic) - before;
        });

        // The lucky dip comes later than the rest, and holds the rack of tonics or none.
        Assert.True(tonicsByPack.Remove("dip", out var drawn));
        Assert.True(drawn is 0 or 5);
        // The castaway's hamper is for the third chapter.
        Assert.Equal(level is >= 48 and < 60, tonicsByPack.Remove("welcome"));
        // A kit sometimes holds everything twice.
        Assert.True(tonicsByPack.Remove("kit", out var packed));
        Assert.True(packed is 5 or 10);
        // Cargo comes with the third.
        Assert.Equal(level >= 40, tonicsByPack.Remove("crates", out var cargo));
        // Remove leaves cargo at 0 when the slot is missing, which is the value expected below
        // level 40.
        Assert.Equal(level >= 40 ? 5 : 0, cargo);
        // Of the slots that are left, only "tonics" may have delivered any tonics, and exactly 5.
        Assert.Equal([("tonics", 5)], tonicsByPack.Where(pack => pack.Value > 0).Select(pack => (pack.Key, pack.Value)).Order());
    }

    /// <summary>A window with one card on it looks unfinished.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(24)]
    public void TheFirstShelfIsFull(int level)
    {
        var test = new TestWorld();
        test.SetStoryLevel(level);
        test.Earn(50);
        test.Shop.PopulatePacks();

        var packs = test.Shop.GetActualPacksForTab("supplies");
        Assert.Equal(6, packs.Count);
        // Each Buy must succeed, so the 50 donuts earned above, with what the player starts with,
        // have to cover all six cards.
        Assert.All(packs, pack => Assert.True(test.Buy(pack)));
    }

    /// <summary>The samples that developers play with, of which some make room for others.</summary>
    [Fact]
    public void TheBackroomHasWhatTheShopDoesNotSell()
    {
        // An error in the sample tables shows here, before it can look like a wrong offer below.
        Assert.Empty(TestContent.Check(BackroomDesign.Tables));
        var test = MidGame.Create(BackroomDesign.Tables);
        test.Earn(1000);
        test.Shop.PopulatePacks();
        // One sample is on offer at a time. Buying the first opens the blocked one, and buying
        // that opens the last, each time after the packs are listed anew.
        Assert.Equal((true, false, false), Offered());

        test.Buy(test.Pack("sample_first_sight"));
        test.Shop.PopulatePacks();
        Assert.Equal((false, true, false), Offered());

        test.Buy(test.Pack("sample_blocked"));
        test.Shop.PopulatePacks();
        Assert.Equal((false, false, true), Offered());

        (bool, bool, bool) Offered() => (IsOffered("sample_first_sight"), IsOffered("sample_blocked"), IsOffered("sample_meanwhile"));

        // A pack that isn't found gives null, which counts as not offered.
        bool IsOffered(string id) => test.Shop.GetPack(id)?.IsAvailableForPurchase() == true;
    }

    /// <summary>
    /// A need of 51 is just too much for the pack of 50 and moves on to 300. A need of 5000 is
    /// beyond the pack of 1000, which is still returned instead of null.
    /// </summary>
    [Theory]
    [InlineData(10, "pack_donuts_50")]
    [InlineData(51, "pack_donuts_300")]
    [InlineData(5000, "pack_donuts_1000")]
    public void AStoreAddsPacksForMoney(int need, string packId)
    {
        // Open installs a store. The plain world in the first test has none installed by the test,
        // and nothing there is listed for real money.
        var test = Open();
        test.SetStoryLevel(25);
        test.Shop.PopulatePacks();
        Assert.Equal(packId, test.Shop.GetDonutPack(need)?.Description.Id);
    }

    /// <summary>
    /// Each rule is a fragment placed in front of the pack's other members, hence the trailing
    /// comma. The empty rule is the baseline that proves the pack is listed when nothing forbids
    /// it. The pairs for platforms and countries show both sides: the test player counts as being
    /// on linux and not in DE.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("\"bp_level_min\": 5,", false)]
    [InlineData("\"bp_level_q0_min\": 5,", false)]
    [InlineData("\"quantiles\": [\"q1\"],", false)]
    [InlineData("\"platforms\": [\"linux\"],", true)]
    [InlineData("\"platforms\": [\"ios\"],", false)]
    [InlineData("\"countries\": [\"DE\"],", false)]
    [InlineData("\"countries_excluded\": [\"DE\"],", true)]
    [InlineData("\"requirement_id\": \"reached_tier_2\",", false)]
    [InlineData("\"min_sold_in_slot_inclusive\": 1,", false)]
    [InlineData("\"conversion_type\": \"organic\",", false)]
    [InlineData("\"days_without_vip\": 3,", false)]
    [InlineData("\"blocked_by_packs\": [\"pack_kit_1\"],", false)]
    public void APackIsListedOnlyForThoseItIsMeantFor(string rule, bool isListed)
    {
        var test = Open(pack: rule);
        test.Shop.PopulatePacks();
        Assert.Equal(isListed, test.Shop.IsPackActive("x"));
    }

    [Fact]
    public void FreeDaysAreOfferedOnceATicketHasRunOut()
    {
        var test = new TestWorld();
        test.SetStoryLevel(12);
        test.SetVip(10);
        test.Shop.PopulatePacks();
        Assert.Null(test.Shop.GetVipPack(skipFree: false));

        // Eleven seconds outlast the ticket of ten. While it ran, no VIP pack was offered at all,
        // even with free ones allowed.
        test.Advance(11, step: 1);
        test.Shop.PopulatePacks();
        Assert.Equal("pack_vip_first", test.Shop.GetVipPack(skipFree: false)?.Description.Id);
    }

    /// <summary>A gift says so by its kind of payment.</summary>
    [Fact]
    public void NothingIsSoldForNothing()
    {
        var design = TestContent.References;
        // Pairs each pack with both of its payments, so a bad alternative price is found too. A
        // missing alternative is null and matches neither pattern below.
        var payments = design.ShopV2Packs.Values.SelectMany(pack => new[] { pack.Payment, pack.AltPayment }, (pack, payment) => (pack.Id, payment));
        var lots = design.Traders.Values.SelectMany(trader => trader.Slots).SelectMany(slot => slot.Lots);

        Assert.Empty(design.Recipes.Values.Where(recipe => recipe.Ingredients.Values.Any(amount => amount < 1)).Select(recipe => recipe.Id));
        // Only coin and donut payments are looked at, so a pack with the free kind of payment
        // passes, while a price of 0 in donuts is reported by its pack's id.
        Assert.Empty(payments.Where(each => each.payment is ShopV2CoinPaymentDescription { Coins: < 1 } or ShopV2DonutPaymentDescription { DonutPrice.Price: < 1 })
            .Select(each => each.Id));
        // A lot without one of these prices doesn't match that pattern, so only a price that is
        // present and below 1 is reported.
        Assert.Empty(lots.Where(lot => lot is { Cost.Price: < 1 } or { CostVip.Price: < 1 } or { CostDiscount.Price: < 1 }).Select(lot => lot.RecipeId));
    }

    [Fact]
    public void StockComesBackAfterTheCooldownAlsoOverARestart()
    {
        var test = Open(pack: """ "limit": 2, "cooldown_timer": 600, "cooldown_after_sold_all": true, """);
        // The limit of 2 makes the third purchase fail, and selling the last one starts the
        // cooldown.
        Assert.Equal([true, true, false], [test.Buy(test.Pack()), test.Buy(test.Pack()), test.Buy(test.Pack())]);

        test.Reload(secondsAway: 500);
        test.Shop.PopulatePacks();
        // Of 600 seconds, 500 passed while the game was closed, so 100 remain.
        Assert.Equal(100, test.Pack().GetCooldownTime());
        test.Reload(secondsAway: 100);
        // The remaining 100 seconds are now over, and Update alone has to bring the stock back;
        // the packs are not listed again here.
        test.Shop.Update();

        Assert.Equal((2, false), (test.Pack().GetRemainingLimit(), test.Pack().IsWatched));
        Assert.True(test.Buy(test.Pack()));
        // Three purchases went through, two before the cooldown and one after, with 3 tonics each.
        Assert.Equal(9, test.Delivered());
    }

    [Fact]
    public void AnExpiredEggMakesWayForAnother()
    {
        var test = new TestWorld();
        test.SetStoryLevel(25);
        test.Earn(500);
        test.Shop.PopulatePacks();
        for (int i = 0; i < 8; i++)
        {
            // Assert.Single also proves that there is never a second egg beside the first in these
            // rounds.
            var egg = Assert.Single(test.Shop.GetActualPacksForSlot("egg"));
            Assert.True(test.Buy(egg));
            test.Shop.PopulatePacks();
            // A bought egg stays active until its time is up, so listing the packs again must not
            // replace it.
            Assert.True(egg.IsActive);

            // Moves the clock by exactly the time left, so the egg has to give way on the boundary
            // itself and not a second later.
            test.Clock.Now += egg.GetExpiringTime();
            test.Shop.Update();
            Assert.NotSame(egg, Assert.Single(test.Shop.GetActualPacksForSlot("egg")));
        }
    }

    /// <summary>
    /// Five days is longer than the day after which waiting purchases are thinned out, yet the last
    /// one for a product must still be honoured.
    /// </summary>
    [Theory]
    [InlineData(60)]
    [InlineData(5 * 86400)]
    public void APurchaseConfirmedAfterARestartArrivesOnce(double secondsAway)
    {
        var test = Open(payment: Money);
        string product = Begin(test);
        test.Reload(secondsAway);
        // The content of the pack has to be known from the save, before the purchase is confirmed.
        Assert.Contains(Tonic, test.Shop.GetAnalyticsContextForTransaction(product)?.PackContent);

        test.Shop.ApplyTransaction(product);
        test.Reload();
        // The first confirmation used up the intent, so the second finds none and logs this error.
        // The count of 3 tonics below, not 6, shows that nothing was delivered twice.
        ExpectedLog.Error("Intent not found");
        test.Shop.ApplyTransaction(product);

        Assert.Equal((3, 1, 1), (test.Delivered(), test.Pack().SoldAmount, test.Shop.GetTransactionsCountInTab("supplies")));
    }

    [Fact]
    public void WaitingPurchasesTakeDifferentProductsAndStaleOnesDontPileUp()
    {
        var test = Open(payment: Money);
        // Two products serve this price, so the third purchase goes back to the first one and two
        // intents wait under it.
        Assert.Equal(["murvel_small_a", "murvel_small_b", "murvel_small_a"], [Begin(test), Begin(test), Begin(test)]);

        // One second more than a day, after which each product keeps a single waiting intent.
        test.Reload(secondsAway: 86401);

        Assert.All(test.Profile.Player.ShopV2Data.IntentStacks.Values, stack => Assert.Single(stack.Intents));
        Assert.Equal(["murvel_small_a", "murvel_small_b"], [Begin(test), Begin(test)]);
    }

    [Fact]
    public void AChainIsBoughtStepByStepOverARestart()
    {
        var test = new TestWorld();
        test.SetStoryLevel(53);
        test.Earn(5);
        // The offer is there only once the chain model has been updated at the new level.
        test.Player.ChainOffersModel.Update();
        Assert.True(test.Shop.SaleBadge.IsActive);
        for (int step = 1; step <= 3; step++)
        {
            // Looked up in each round because the world was reloaded, which also shows that the
            // chain's position is saved.
            var pack = test.Player.ChainOffersModel.CurrentOffer?.GetCurrentStep()?.Pack;
            Assert.Equal($"pack_salvage_{step}", pack?.Description.Id);
            Assert.True(test.Buy(pack));
            test.Reload();
            Assert.False(test.Pack($"pack_salvage_{step}").IsAvailableForPurchase());
        }
        Assert.Null(test.Player.ChainOffersModel.CurrentOffer);
    }

    [Fact]
    public void AServerOfferFillsItsPackUnlessItNamesAnUnknownItem()
    {
        // The basket starts empty and is filled from the server's reply, so the pack can't be
        // bought before an offer has arrived.
        var test = Open(item: "", pack: """ "use_server_shop_offer": true, "select_items_on_init": true, """,
            payment: """{ "type": "stored_transaction" }""");
        Assert.False(test.Pack().IsAvailableForPurchase());
        Assert.Null(Offer("nothing"));

        // The reply gives the discount as the fraction 0.5, and the pack shows it as 50 percent.
        Assert.Equal(50, Offer("mur_tools_murdice_1")?.GetDiscount());
        test.Reload();
        Assert.True(test.Buy(test.Pack()));
        Assert.Equal(4, test.Delivered("mur_tools_murdice_1"));

        // A further offer turns the bought one into the previous one, which is what the next check
        // asks about.
        Offer(Tonic);
        Assert.True(test.Shop.Offers.GetPreviousOfferBought(ServerOfferType.Shop, "x"));

        ShopV2PackModel? Offer(string itemId)
        {
            // Mimics a reply in which the amount comes as text; "4" has to arrive as four items.
            var reply = new RawNode
            {
                ["coinId_good_2"] = itemId,
                ["coinId_good_2_amount"] = "4",
                ["shop_v2_transaction_id"] = "murvel_small_a",
                ["end_ts"] = test.Clock.Now + 600,
                ["discount_shown"] = true,
                ["discount"] = 0.5,
            };
            return test.Shop.TryCreatePersonalOfferPack("x", new OfferDescription(reply), "home", ServerOfferType.Shop);
        }
    }

    [Theory]
    [InlineData("USD", "$")]
    [InlineData("EUR", "€")]
    [InlineData("BYN", "Br")]
    [InlineData("XXX", null)]
    public void CurrencySymbolsNeedNoCultureData(string code, string? expected)
    {
        // The result of the call is ignored: for the unknown code XXX the symbol itself must be
        // null.
        CurrencyTools.TryGetCurrencySymbol(code, out string? symbol);
        Assert.Equal(expected, symbol);
    }

    /// <summary>
    /// Starts a purchase for money without confirming it and returns the product it waits for. A
    /// null product fails the test here.
    /// </summary>
    private static string Begin(TestWorld test) =>
        Assert.IsType<string>(test.Shop.CreateAndStashIntent(test.Pack(), new("test", "", test.Pack())));
}
