/*
 * Follows purchases through the client's payment code, a test store and a game server. OpenShop
 * starts a game with _store and waits until the store is ready, and the tests then pay through a
 * pack or the payments manager and look at the inbox, the store's open orders and the commands
 * sent. Closing one game and opening another plays a restart, with the store and the server's data
 * carried over. The test of stale receipts uses two small stores at the end of the class.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Tests.Core;
using Murvel.Model.Shop;
using Murvel.Server;

namespace Murvel.Client.Tests.Shop;

/// <summary>The whole road of a purchase: pack, store, server, inbox.</summary>
public sealed class PurchaseTests : ServedShopTest
{
    /// <summary>
    /// for_money can be paid in two ways, with money or with a donut, and brings 7 of the ware
    /// either way. for_a_week has no basket and brings only the subscription.
    /// </summary>
    private const string Design = $$"""
        {
          "shop_v2_subscriptions": { "weekly": { "period_in_seconds": 604800 } },
          "shop_v2_baskets": { "planks": { "items": [{ "type": "stack", "stack_id": "{{Ware}}", "stack_amount": 7 }] } },
          "shop_v2_tabs": { "test": {} },
          "shop_v2_slots": { "for_money": { "tab_id": "test" }, "for_a_week": { "tab_id": "test" } },
          "shop_v2_packs": {
            "for_money": {
              "slot_id": "for_money", "basket_ids": ["planks"], "old_price_modifier": 2,
              "payment": { "type": "transaction", "transaction_id": "small" },
              "alt_payment": { "type": "donut", "coin_id": "spend_coin_soft_1" }
            },
            "for_a_week": { "slot_id": "for_a_week", "payment": { "type": "subscription", "subscription_id": "weekly" } }
          }
        }
        """;

    /// <summary>
    /// Outlives the single game, so an order that was interrupted is still open when the next game
    /// starts.
    /// </summary>
    private readonly TestStoreImpl _store = new();

    [Fact]
    public void APurchaseEndsInTheInboxAndIsFinishedWithTheStore()
    {
        using var game = OpenShop();
        var payment = Pack(game).Payment;
        // The old price is the price times old_price_modifier: 1.99 × 2 = 3.98, shown rounded as
        // $4.
        Assert.Equal(("$1.99", "$4"), (payment.FormatPrice(), payment.FormatOldPrice()));

        var isPaid = false;
        payment.Pay(Context(game), () => isPaid = true);
        game.Until(() => isPaid);

        Assert.Equal(7, Delivered(game));
        // An order still open here would be handed to the game again at its next start.
        Assert.Empty(_store.OpenOrders);
        Assert.False(game.Game.IngameMaintenance.IsAnyActionInProgress);
        game.AssertNoErrors();
    }

    [Theory]
    [InlineData("transaction_diag_pay")]
    [InlineData("transactions_use")]
    public void APurchaseThatARestartInterruptsArrivesOnce(string lostCommand)
    {
        using (var first = OpenShop())
        {
            // Every attempt at this command fails, not just the first, so the purchase can't
            // complete before the first game is closed.
            first.Road.Troubles = command => command == lostCommand ? new Trouble(TroubleKind.Away) : null;
            Pack(first).Payment.Pay(Context(first), null);
            first.Until(() => first.Road.Sent.Contains(lostCommand));
            Assert.Equal(0, Delivered(first));
        }

        using (var second = OpenShop())
        {
            // Nothing is bought here. The second game has to find the open order by itself,
            // deliver it and finish it with the store.
            second.Until(() => Delivered(second) > 0 && _store.OpenOrders.Count == 0);
            Save(second);
        }

        using var third = OpenShop();
        var isFetched = false;
        // The server's list of transactions is another way for the goods to arrive, so the third
        // game waits for it before counting. A second delivery would make 14.
        third.Game.TransactionManager.WaitForGetRemoteTransactionsIfNeeded(remote => isFetched = true);
        third.Until(() => isFetched);
        Assert.Equal(7, Delivered(third));
    }

    [Theory]
    [InlineData(BrkStorePurchaseFailureReason.UserCancelled, false)]
    [InlineData(BrkStorePurchaseFailureReason.PaymentDeclined, true)]
    public void AFailureGrantsNothingAndIsShownUnlessThePlayerCancelled(BrkStorePurchaseFailureReason reason, bool isShown)
    {
        using var game = OpenShop();
        _store.Failure = reason;

        // The callback means success, so reaching it fails the test. The end of the attempt shows
        // only in the maintenance flag, which the next line waits for.
        Pack(game).Payment.Pay(Context(game), () => Assert.Fail("Nothing was paid."));
        game.Until(() => !game.Game.IngameMaintenance.IsAnyActionInProgress);

        Assert.Equal(0, Delivered(game));
        // A player who cancelled knows it already, so only the declined payment is explained in a
        // message.
        Assert.Equal(isShown, game.Game.DialogsManager.Find<ShowMessageNotifyDialog>() is { IsShow: true });
    }

    [Fact]
    public void AnAlternativePaymentChargesItsOwnPrice()
    {
        using var game = OpenShop();
        var player = game.Game.Player!;
        // Makes sure that there are donuts to pay with. The balance is read after this, so the
        // check sees the price alone.
        player.ApplyTransactionReceipt(game.Game.References!.CoinDefinitions["earn_coin_soft_5"]);
        var donuts = player.Donut.Amount;

        Pack(game).AltPayment!.Pay(Context(game), null);

        // One donut is paid and the 7 planks are there as soon as Pay returns. No order goes
        // through the store, so there is no wait.
        Assert.Equal((donuts - 1, 7), (player.Donut.Amount, Delivered(game)));
    }

    [Fact]
    public void ASubscriptionIsKnownAfterARestart()
    {
        using (var first = OpenShop())
        {
            var (pack, isPaid) = (Pack(first, "for_a_week"), false);
            // The context is built here because Context names the pack for_money.
            pack.Payment.Pay(new ShopV2AnalyticsContext("test", null, pack), () => isPaid = true);
            first.Until(() => isPaid);
        }

        using var second = OpenShop();
        second.Until(() => second.Game.SubscriptionManager.IsStatesSync);
        // The weekly period is 604,800 seconds. The range leaves 800 seconds for the time that has
        // passed and 100 for clocks that differ.
        Assert.InRange(Assert.Single(second.Game.SubscriptionManager.GetStates()).EndTs - second.Game.TsNow.Now, 604_000, 604_900);
    }

    [Fact]
    public void AStaleReceiptLeavesTheBuyerWaitingForTheFreshOne()
    {
        // With a shop that never reports an outcome, the purchase stays open and the test can play
        // the store's answers itself.
        using var game = Play(settings => settings with { Store = new SilentShop(), Design = TestContent.Load(Design) });
        var payments = game.Until(() => game.Game.PaymentsManager.GetStore() is { IsInitialized: true }).Game.PaymentsManager;
        var (outside, results) = (new OutsideStore(), new List<BuyItemResult>());
        var receipt = new BrkStoreProduct("weekly", BrkStoreProductType.Subscription)
        {
            Purchase = new BrkStorePurchase("order", "order", "{}", "{}"),
        };

        payments.BuyItem("weekly", null, results.Add);
        ((IBrkStoreListener)payments).OnPurchaseSucceeded(outside, receipt);
        // The expired receipt is cleared from the store but doesn't count as the answer to this
        // purchase, so the buyer gets neither success nor failure yet.
        Assert.Empty(results);
        Assert.Equal(["weekly"], outside.Finished);

        ((IBrkStoreListener)payments).OnPurchaseDeferred(outside, receipt);
        // The purchase was still waiting, so this later answer reaches the same callback. A result
        // from the stale receipt would have made two.
        Assert.Equal([BuyItemResult.DeferredResult], results);
        Assert.DoesNotContain("subscription_pay_gpgs", game.Road.Sent);
    }

    [Fact]
    public void AnAdvertThatCannotBeShownEarnsNothingAndLeavesTheGameRunning()
    {
        // An empty list of fallbacks for this advert, so no offer can take its place.
        const string NoStandIn = """{ "server_offer_manager": { "ad_offer_fallbacks": { "context_offers": [] } } }""";
        using var game = Play(settings => settings with { Design = TestContent.Load(NoStandIn), Development = new() { SkipTutorial = true } });

        game.Game.AdsManager.ShowAdOrOffer("", "shop_rewarded_tube", null, () => Assert.Fail("Nothing was watched."), serverValidate: false);

        Assert.True(game.Game.AdsManager.ShowOnlyVideoOffers());
        Assert.True(game.Game.DialogsManager.Get<NoAdsDialog>()!.IsShow);
        // Showing an advert may pause the game or mark an action as running. Either one left on
        // would lock the player out behind the dialog.
        Assert.False(game.Game.Engine!.IsPaused || game.Game.IngameMaintenance.IsAnyActionInProgress);
    }

    /// <summary>
    /// The server has to accept payments of the test store and know the same packs as the client.
    /// </summary>
    protected override GameServerOptions Configure(GameServerOptions options) =>
        options with { AcceptsTestPayments = true, Design = TestContent.Load(Design) };

    private static ShopV2PackModel Pack(StartedGame game, string id = "for_money") => game.Game.Player!.ShopV2Model.GetPack(id)!;

    private static ShopV2AnalyticsContext Context(StartedGame game) => new("test", null, Pack(game));

    private StartedGame OpenShop()
    {
        var game = Play(settings => settings with { Store = _store, Design = TestContent.Load(Design) });
        game.Game.Player!.ShopV2Model.PopulatePacks();
        return game.Until(() => game.Game.PaymentsManager.GetStore() is { IsInitialized: true });
    }

    /// <summary>Sells, but never says how a purchase ended.</summary>
    private sealed class SilentShop : IBrkPurchasingStoreImpl
    {
        private IBrkPurchasingStoreImplListener? _listener;

        public BrkStoreType StoreType => BrkStoreType.Editor;

        /// <summary>
        /// Reports success within the call, so a game with this shop is soon initialized. The
        /// listener is kept for FetchProducts.
        /// </summary>
        public void Initialize(IBrkPurchasingStoreImplListener listener) => (_listener = listener).OnSetupSuccess();

        /// <summary>
        /// Returns only the subscriptions, which is enough for "weekly". The transactions are left
        /// out.
        /// </summary>
        public void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions) =>
            _listener!.OnProductsFetched(subscriptions.Select(id => new BrkStoreProduct(id, BrkStoreProductType.Subscription)));

        public void StartPurchase(string id)
        {
        }

        public void FinishPurchase(string id, string transactionId)
        {
        }
    }

    /// <summary>A store whose subscriptions have all run out.</summary>
    private sealed class OutsideStore : BrkBaseStore
    {
        public List<string> Finished { get; } = [];

        public override BrkStoreType StoreType => BrkStoreType.Editor;

        public override bool IsInitialized => true;

        /// <summary>
        /// Refuses to start purchases. The test only passes this store along as the sender of
        /// receipts.
        /// </summary>
        public override bool StartPurchase(StoreProductState request) => false;

        public override void FinishPurchase(StoreProductState request) => Finished.Add(request.ProductId);

        /// <summary>
        /// The same answer for every product, whatever its receipt says. This is what makes the
        /// receipt in the test stale.
        /// </summary>
        public override BrkSubscriptionInfo GetSubscriptionInfo(BrkStoreProduct product) =>
            new(IsTrial: false, IsActive: false, IsExpired: true, DateTime.UnixEpoch);

        protected override void OnInitialize()
        {
        }
    }
}
