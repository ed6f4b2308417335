/*
 * Runs a game against a served world in which one fake page, _page, stands behind the three web
 * stores. A test opens the shop, buys through PaymentsManager or books packs on the server, pays
 * the page's last order, and then counts the planks in the inbox. One pack holds 7 planks, so the
 * totals 7, 14 and 21 tell how many packs arrived. Several tests start the game again with the
 * same server and page, to see that goods are neither lost nor granted twice.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Client.Tests.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Server;
using Murvel.Server.Shop;
using Murvel.Shared.Network;

namespace Murvel.Client.Tests.Shop;

/// <summary>Purchases on pages in the browser, and packs that were bought on the game's web site.</summary>
public sealed class WebStoreTests : ServedShopTest
{
    /// <summary>
    /// Sells one pack, "for_money", through the transaction "small". The expected amounts rest on
    /// its 7 planks, and the Samsung entry is what the hub test needs.
    /// </summary>
    private const string Design = $$"""
        {
          "shop_v2_baskets": { "planks": { "items": [{ "type": "stack", "stack_id": "{{Ware}}", "stack_amount": 7 }] } },
          "shop_v2_brackmor_hub": { "enabled_socials": ["samsung"] },
          "shop_v2_tabs": { "test": {} },
          "shop_v2_slots": { "for_money": { "tab_id": "test" } },
          "shop_v2_packs": {
            "for_money": { "slot_id": "for_money", "basket_ids": ["planks"], "payment": { "type": "transaction", "transaction_id": "small" } }
          }
        }
        """;

    /// <summary>
    /// The page belongs to the test and not to a game, so an order placed before a game is closed
    /// can still be paid afterwards.
    /// </summary>
    private readonly TestWebStore _page = new() { Products = { ["small"] = 1.99m, ["unknown"] = 5 } };

    /// <summary>
    /// The links contradict or accompany the payment on purpose: a "fail" link comes with a paid
    /// order and must still end in success, while a "cancel" link comes with an unpaid one.
    /// </summary>
    public static TheoryData<TypeSocial, SocialPlatform, string, bool> Cases => new()
    {
        { TypeSocial.Aghanim, SocialPlatform.Other, "", true },
        { TypeSocial.Aghanim, SocialPlatform.Other, "", false },
        { TypeSocial.RuStore, SocialPlatform.IPhone, "", true },
        { TypeSocial.RuStore, SocialPlatform.IPhone, "", false },
        { TypeSocial.RuStore, SocialPlatform.IPhone, "murvel://rustore-fail", true },
        { TypeSocial.RuStore, SocialPlatform.IPhone, "murvel://rustore-cancel", false },
    };

    /// <summary>A link back is no proof of anything, since any page can send one.</summary>
    [Theory, MemberData(nameof(Cases))]
    public void OnlyTheServerSaysWhetherAPageWasPaid(TypeSocial store, SocialPlatform device, string link, bool isPaid)
    {
        using var game = OpenShop(store, device);
        Assert.Equal("1.99 USD", game.Game.PaymentsManager.GetItemLocalizedPrice("small"));
        var results = new List<BuyItemResult>();
        game.Game.PaymentsManager.BuyItem("small", null, results.Add);
        game.Until(() => _page.LastOrder is not null);
        if (isPaid)
            _page.Pay(_page.LastOrder!);
        var frames = 0;
        game.Until(() => ++frames > 100); // The page is open by now.
        game.Game.DeepLinks.OnDeepLinkActivated(link);

        game.Until(() => results.Count > 0);
        // Paid with "rustore-fail" gives (true, false), unpaid with "rustore-cancel" gives (false,
        // true), and unpaid without a link gives (false, false). The link only colours the reason
        // of a failure.
        Assert.Equal((isPaid, link.EndsWith("cancel")), (results[0].Success, results[0].ErrorIsUserCanceled));
        if (isPaid)
            game.Until(() => Delivered(game) == 7);
    }

    [Fact]
    public void APageCanSayWhatIsPaidFor()
    {
        using var game = OpenShop(TypeSocial.Aghanim, SocialPlatform.Other);
        var api = new BkAghanimApiProvider(game.Game);
        // Before a purchase there is nothing to describe. The name is found once BuyItem has been
        // given a context that carries the pack.
        Assert.False(api.GetProductNameAndDescription("small", out _, out _));
        game.Game.PaymentsManager.BuyItem("small", new ShopV2AnalyticsContext(null, null, game.Game.Player!.ShopV2Model.GetPack("for_money")!), _ => { });
        Assert.True(api.GetProductNameAndDescription("small", out var name, out var description));
        Assert.Equal((game.Game.References!.InventoryStacks[Ware].GetName(0).ToLocalized(), null), (name, description));
    }

    [Fact]
    public void WhoeverIsStillOnThePageHasTimeToPay()
    {
        using var game = OpenShop(TypeSocial.Aghanim, SocialPlatform.Other);
        var results = new List<BuyItemResult>();
        game.Game.PaymentsManager.BuyItem("small", null, results.Add);
        // Payment comes only after the client has asked a second time, with the focus lost in
        // between. An unpaid first answer must therefore not end the purchase.
        game.Until(() => HasAsked(1));
        game.Stage.Notify(ApplicationEvent.FocusLost);
        game.Until(() => HasAsked(2));
        _page.Pay(_page.LastOrder!);
        game.Until(() => results.Count > 0 && Delivered(game) == 7);
        Assert.True(results[0].Success);

        bool HasAsked(int times)
        {
            lock (game.Road.Sent)
                return game.Road.Sent.Count(command => command == "transaction_pay_aghanim") >= times;
        }
    }

    [Fact]
    public void WhatIsPaidAfterTheGameWasClosedArrivesAtTheNextStart()
    {
        // The braces close the first game before the page is paid, so no running client can see
        // the payment happen.
        using (var game = OpenShop(TypeSocial.Aghanim, SocialPlatform.Other))
        {
            game.Game.PaymentsManager.BuyItem("small", null, _ => { });
            game.Until(() => _page.LastOrder is not null);
        }

        _page.Pay(_page.LastOrder!);
        // The first start has to receive the 7 planks and save them. The second would show 14 if
        // the same order were granted again.
        for (var start = 0; start < 2; start++)
        {
            using var game = OpenShop(TypeSocial.Aghanim, SocialPlatform.Other);
            game.Until(() => Delivered(game) > 0);
            Save(game);
            Assert.Equal(7, Delivered(game));
        }
    }

    [Fact]
    public void TheHubSellsBesideTheStoreOfSomeBuilds()
    {
        // OpenShop would wait for a primary store, which stays null in this build, so the game is
        // started directly and the wait is for the secondary store.
        using var game = Play(settings => settings with { ConfiguredSocialType = TypeSocial.Samsung, Design = TestContent.Load(Design) });
        var payments = game.Until(() => game.Game.PaymentsManager.GetStore(isPrimary: false) is { IsInitialized: true }).Game.PaymentsManager;
        Assert.Null(payments.GetStore());
        var results = new List<BuyItemResult>();
        payments.BuyItem("small", null, results.Add, isPrimaryStore: false);
        game.Until(() => _page.LastOrder is not null);
        _page.Pay(_page.LastOrder!);
        game.Until(() => results.Count > 0 && Delivered(game) == 7);
        Assert.True(results[0].Success);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("get_aghanim_web_shop_transactions")]
    [InlineData("use_aghanim_web_shop_transactions")]
    public void APackOfTheWebSiteArrivesOnceWhateverIsLost(string? lostCommand)
    {
        using (var game = OpenShop(TypeSocial.GPGS, SocialPlatform.Other))
        {
            BuyOnWebSite(game);
            var isLost = false;
            // The assignment inside the condition makes this fire once: the first matching command
            // loses its reply and sets isLost, and later ones pass. With a null lostCommand the
            // test is the plain case without trouble.
            game.Road.Troubles = command => command == lostCommand && !isLost && (isLost = true) ? new Trouble(TroubleKind.LostReply) : null;
            game.Game.WebShop!.TryRequestState(force: true);
            // A lost reply is made good by asking again, for at most five rounds. Each round ends
            // early as soon as something is delivered.
            for (var i = 0; Delivered(game) == 0 && i < 5; i++)
            {
                var frames = 0;
                game.Until(() => ++frames > 400 || Delivered(game) > 0);
                game.Game.WebShop!.TryRequestState(force: true);
            }

            // The web order names the pack twice, so 2 x 7 = 14 planks are due.
            Assert.Equal(14, Delivered(game));
        }

        for (var start = 0; start < 2; start++)
        {
            using var game = OpenShop(TypeSocial.GPGS, SocialPlatform.Other);
            game.Until(() => Delivered(game) > 0);
            Save(game);
            // Asking once more after a restart, and giving the answer 100 frames to arrive, must
            // not add to the 14.
            game.Game.WebShop!.TryRequestState(force: true);
            var frames = 0;
            game.Until(() => ++frames > 100);
            Assert.Equal(14, Delivered(game));
        }
    }

    [Fact]
    public void ALargeCatalogueComesInPages()
    {
        // With the two products of the field this makes 62, and each id has to be found after the
        // store is initialized.
        for (var i = 0; i < 60; i++)
            _page.Products[$"item{i}"] = 1;
        using var game = OpenShop(TypeSocial.GPGS, SocialPlatform.Other);
        var store = new PlatformStore(new XsollaStoreImpl(game.Game), [], []);
        store.Initialize(game.Game.PaymentsManager, isPrimaryStore: false);
        game.Until(() => store.IsInitialized);
        Assert.All(_page.Products.Keys, id => Assert.NotNull(store.GetProduct(id)));
    }

    [Fact]
    public void WhatAVersionDoesNotSellIsLeftToTheNext()
    {
        // Renames the pack and its transaction, so this client knows neither "for_money" as a pack
        // nor "small". The slot of the same name is untouched, and the server keeps the unchanged
        // design.
        var other = Design.Replace("\"for_money\": { \"slot_id", "\"other\": { \"slot_id")
            .Replace("\"transaction_id\": \"small", "\"transaction_id\": \"other");
        using (var game = OpenShop(TypeSocial.GPGS, SocialPlatform.Other, other))
        {
            BuyOnWebSite(game);
            Assert.True(Record(game, "order", "small"));
            game.Game.WebShop!.TryRequestState(force: true);
            game.Game.TransactionManager.ResetAndRequire();
            var frames = 0;
            // Nothing is expected to happen, so there is no event to wait for; the frames give a
            // wrong delivery time to show itself.
            game.Until(() => ++frames > 400);
            Save(game);
            Assert.Equal(0, Delivered(game));
        }

        using var next = OpenShop(TypeSocial.GPGS, SocialPlatform.Other);
        // Two packs from the web site and one recorded purchase were left waiting: 14 + 7 = 21.
        next.Until(() => Delivered(next) == 21);
    }

    /// <summary>
    /// The server gets the same design in each test, whatever design OpenShop hands to the client.
    /// </summary>
    protected override GameServerOptions Configure(GameServerOptions options) => options with
    {
        Design = TestContent.Load(Design),
        WebStores = new Dictionary<string, IWebStore> { [WebStores.Aghanim] = _page, [WebStores.RuStore] = _page, [WebStores.Xsolla] = _page },
    };

    private bool Record(StartedGame game, string order, string product) =>
        Server.Economy.RunAsync(game.Game.PlayerUid, player => player.Purchases.Record(order, product, "")).Result;

    /// <summary>
    /// Books two packs under one order on the server, past the client. Waiting for the result
    /// ensures that they are there before the client asks.
    /// </summary>
    private void BuyOnWebSite(StartedGame game) => Assert.True(
        Server.Economy.RunAsync(game.Game.PlayerUid, player => player.WebShop.Add("order", ["for_money", "for_money"])).Result);

    /// <summary>
    /// Fills the shop with packs and returns once the primary store is ready. For GPGS the
    /// condition holds at once, so callers must not rely on a store there.
    /// </summary>
    private StartedGame OpenShop(TypeSocial store, SocialPlatform device, string design = Design)
    {
        var game = Play(settings => settings with { ConfiguredSocialType = store, Platform = device, Design = TestContent.Load(design) });
        game.Game.Player!.ShopV2Model.PopulatePacks();
        return game.Until(() => store == TypeSocial.GPGS || game.Game.PaymentsManager.GetStore() is { IsInitialized: true });
    }
}
