/*
 * Tests purchases on Android between a played platform and a real game server. TestStoreController
 * holds the orders, and the test class itself is the server's order verifier, which fails for the
 * ids in _unclear. OpenShop starts a game and waits for its store. An order may be used up on the
 * platform only after the server has granted it, so the tests compare what was delivered with what
 * was confirmed.
 */
using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Client.Tests.Core;
using Murvel.Model.Shop;
using Murvel.Server;
using Murvel.Server.Shop;

namespace Murvel.Client.Tests.Shop;

/// <summary>The purchases of a mobile platform, from its order to the player's inbox.</summary>
public sealed class MobileStoreTests : ServedShopTest, IOrderVerifier
{
    /// <summary>
    /// Client and server both load this. One pack of "small" brings 7 of the ware, so 7 delivered
    /// means one granted order and 14 means two.
    /// </summary>
    private const string Design = $$"""
        {
          "shop_v2_subscriptions": { "weekly": { "period_in_seconds": 604800 }, "monthly": { "period_in_seconds": 2592000 } },
          "shop_v2_baskets": { "planks": { "items": [{ "type": "stack", "stack_id": "{{Ware}}", "stack_amount": 7 }] } },
          "shop_v2_tabs": { "test": {} },
          "shop_v2_slots": { "for_money": { "tab_id": "test" } },
          "shop_v2_packs": {
            "for_money": { "slot_id": "for_money", "basket_ids": ["planks"], "payment": { "type": "transaction", "transaction_id": "small" } }
          }
        }
        """;

    /// <summary>
    /// Shared by the games that a test opens one after another, so an order left open by the first
    /// is still there for the next.
    /// </summary>
    private readonly TestStoreController _platform = new();

    /// <summary>The orders that the server can't check now.</summary>
    private readonly HashSet<string> _unclear = [];

    [Theory]
    [InlineData(null)]
    [InlineData("transaction_pay")]
    [InlineData("transactions_use")]
    public void APurchaseArrivesOnceHoweverOftenItIsRepeatedAndWhateverIsLost(string? lostCommand)
    {
        using (var game = OpenShop())
        {
            var isLost = false;
            // Only the first reply is lost. The assignment at the end of the condition runs just
            // when the command matches, and it blocks later matches. With null as lostCommand
            // nothing is lost.
            game.Road.Troubles = command => command == lostCommand && !isLost && (isLost = true) ? new Trouble(TroubleKind.LostReply) : null;
            Assert.Equal("$1.99", Pack(game).Payment.FormatPrice());
            var purchases = 0;
            Pack(game).Payment.Pay(new ShopV2AnalyticsContext("test", null, Pack(game)), () => purchases++);
            game.Until(() => purchases > 0 && _platform.OpenOrders == 0);
            Save(game);
            Assert.Equal((1, 7), (purchases, Delivered(game)));
        }

        // A new start must not grant the same order again.
        using var next = OpenShop();
        Assert.Equal(7, Delivered(next));
    }

    /// <summary>The second one was never granted, so using it up would take the player's money for nothing.</summary>
    [Fact]
    public void OfTwoOpenOrdersOfAProductOnlyTheGrantedOneIsUsedUp()
    {
        // The platform numbers its orders as they are added, so the second becomes order-2. Both
        // exist before the game starts, which therefore finds them open.
        var (granted, unclear) = (_platform.Add("small"), _platform.Add("small"));
        _unclear.Add("order-2");
        using (var game = OpenShop())
        {
            game.Until(() => Delivered(game) > 0 && _platform.Confirmed.Count > 0);
            Save(game);
            // The granted order may be confirmed more than once, so the ids are checked and not
            // their number. The wait above makes sure that there is at least one.
            Assert.All(_platform.Confirmed, id => Assert.Equal(granted.TransactionId, id));
            Assert.Equal(7, Delivered(game));
        }

        _unclear.Clear();
        using var next = OpenShop();
        // Once the server can check the second order, the next start grants it as well: 7 + 7 =
        // 14.
        next.Until(() => Delivered(next) == 14 && _platform.Confirmed.Contains(unclear.TransactionId));
    }

    [Fact]
    public void AnotherOrderOfTheProductThatArrivesDuringAPurchaseIsNotUsedUpWithIt()
    {
        using var game = OpenShop();
        _unclear.Add("order-2");
        var results = new List<BuyItemResult>();
        game.Game.PaymentsManager.BuyItem("small", null, results.Add);
        // Added after BuyItem has placed order-1, so this is order-2, the one that the server
        // can't check.
        _platform.Report(_platform.Add("small"));
        game.Until(() => results.Count > 0 && Delivered(game) == 7 && _platform.Confirmed.Count > 0);
        Assert.All(_platform.Confirmed, id => Assert.Equal("token-order-1", id));
    }

    [Fact]
    public void ADeferredPurchaseArrivesWhenItIsPaid()
    {
        using var game = OpenShop();
        _platform.Defers = true;
        var results = new List<BuyItemResult>();
        game.Game.PaymentsManager.BuyItem("small", null, results.Add);
        game.Until(() => results.Count > 0);
        Assert.Equal([BuyItemResult.DeferredResult], results);

        // The paid order arrives by report alone, without a second call of BuyItem.
        _platform.Report(_platform.Add("small"));
        game.Until(() => Delivered(game) == 7 && _platform.OpenOrders == 0);
    }

    /// <summary>Some orders are reported before they are paid. The buyer is told at once, and the goods come after the money.</summary>
    [Fact]
    public void AnOrderThatIsReportedUnpaidIsDeferredToo()
    {
        using var game = OpenShop();
        _platform.PurchaseState = 4;
        _unclear.Add("order-1");
        var results = new List<BuyItemResult>();
        game.Game.PaymentsManager.BuyItem("small", null, results.Add);
        game.Until(() => results.Count > 0);
        Assert.Equal([BuyItemResult.DeferredResult], results);
        Assert.Empty(_platform.Confirmed);

        _unclear.Clear();
        // The same order is reported again, now that the server can check it.
        _platform.Report(_platform.LastOrder);
        game.Until(() => Delivered(game) == 7 && _platform.OpenOrders == 0);
    }

    [Fact]
    public void ASecondSubscriptionReplacesTheFirst()
    {
        var first = _platform.Add("weekly", new PlatformSubscription(IsSubscribed: true, IsExpired: false, DateTime.MaxValue));
        // Confirmed before the game starts, so the player already owns the weekly subscription
        // when the store is set up.
        _platform.ConfirmPurchase(first);
        using var game = OpenShop();
        var results = new List<BuyItemResult>();

        game.Game.PaymentsManager.BuyItem("weekly", null, results.Add);
        // Buying what is already owned fails at once, within the call, so there is nothing to wait
        // for.
        Assert.Equal("not_found_player", Assert.Single(results).ErrorMessage);

        game.Game.PaymentsManager.BuyItem("monthly", null, results.Add);
        game.Until(() => results.Count == 2);
        Assert.True(results[1].Success);
        // The platform must be told which subscription is replaced, or the player would hold two.
        Assert.Equal("weekly -> monthly", Assert.Single(_platform.Upgrades));
        Assert.True(game.Game.SubscriptionManager.HasActiveSubscriptionState("monthly"));
    }

    [Fact]
    public void APlatformThatDoesNotAnswerIsAskedAgain()
    {
        // Set before OpenShop, since the store is set up there. The game has to get past the
        // silence to finish its setup and know a price.
        _platform.Silence = 2;
        using var game = OpenShop();
        Assert.Equal("$1.99", Pack(game).Payment.FormatPrice());
    }

    /// <summary>
    /// An unclear order throws, as a store out of reach would, which is not the same as an answer
    /// that it is unpaid. Any other claim is confirmed as paid with its own ids.
    /// </summary>
    Task<StoreOrder> IOrderVerifier.VerifyAsync(OrderClaim claim, CancellationToken late) => _unclear.Contains(claim.OrderId)
        ? throw new IOException("The store can't be reached.")
        : Task.FromResult(new StoreOrder(OrderState.Paid, claim.OrderId, claim.ProductId));

    /// <summary>
    /// "gpgs" is the store under which the orders of the Android client reach the server.
    /// </summary>
    protected override GameServerOptions Configure(GameServerOptions options) => options with
    {
        Design = TestContent.Load(Design),
        Stores = new Dictionary<string, IOrderVerifier> { ["gpgs"] = this },
    };

    private static ShopV2PackModel Pack(StartedGame game) => game.Game.Player!.ShopV2Model.GetPack("for_money")!;

    private StartedGame OpenShop()
    {
        // A billing service that never answers holds nothing up.
        var outside = new OutsideServices { StoreController = _platform, Billing = () => new SilentBilling() };
        var game = Play(settings => settings with { Outside = outside, Design = TestContent.Load(Design), Platform = SocialPlatform.Android });
        // The packs must be filled before a test can fetch one with Pack.
        game.Game.Player!.ShopV2Model.PopulatePacks();
        return game.Until(() => game.Game.PaymentsManager.GetStore() is { IsInitialized: true });
    }

    private sealed class SilentBilling : IBillingClient
    {
        public void StartConnection(Action<int> onBillingSetupFinished)
        {
        }

        public void QueryProductDetails(IReadOnlyList<string> subscriptions, Action<IEnumerable<ProductDetailsData>?> onProductDetailsResponse)
        {
        }

        public void GetBillingConfig(Action<(int Code, string? Country)> onBillingConfigResponse)
        {
        }

        public void EndConnection()
        {
        }
    }
}
