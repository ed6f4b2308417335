/*
 * Checks that purchases are granted once, to the right player and only on the store's word. The
 * class is itself the store: StartAsync registers it as the verifier for "gpgs", and VerifyAsync
 * answers from _receipts, which a test fills before it pays. Purchases made on a web page go
 * through a TestWebStore instead, where BeginAsync opens the order and store.Pay settles it.
 * PayAsync claims an order and ListAsync shows what still waits for delivery. xUnit makes a new
 * instance for each test case, so receipts don't leak between them.
 */
using Murvel.Server.Shop;

namespace Murvel.Server.Tests.Shop;

public sealed class StoreOrderTests : IOrderVerifier
{
    /// <summary>
    /// The pack test_money in TestEconomy.Design is paid with this product, and its goods are the 6
    /// gold of test_gold.
    /// </summary>
    private const string Product = "murvel_small_a";

    /// <summary>What the store says of each receipt; without a word it can't be reached.</summary>
    private readonly Dictionary<string, StoreOrder> _receipts = [];

    /// <summary>
    /// A null state leaves the receipt unregistered, so the verifier throws as if the store were
    /// down. That gives "error", as an open order does, while cancelled and refused orders give
    /// "bad_order".
    /// </summary>
    [Theory]
    [InlineData(OrderState.Paid, "ok", "ok", 1)]
    [InlineData(OrderState.Open, "error", "error", 0)]
    [InlineData(OrderState.Cancelled, "bad_order", "bad_order", 0)]
    [InlineData(OrderState.Refused, "bad_order", "bad_order", 0)]
    [InlineData(null, "error", "error", 0)]
    public async Task AnOrderIsGrantedOnceOnTheStoresWord(OrderState? state, string first, string second, int deliveries)
    {
        await using var test = await StartAsync();
        var player = await test.JoinAsync();
        if (state is { } known)
            _receipts["receipt"] = new StoreOrder(known, "1", Product);

        // The second claim names another order but carries the same receipt. The store's own id
        // "1" decides, so it is answered "ok" again and still leaves one delivery.
        Assert.Equal((first, second), (await PayAsync(player, "receipt"), await PayAsync(player, "receipt", order: "another")));
        Assert.Equal(deliveries, (await ListAsync(player)).Count);
    }

    [Fact]
    public async Task ACopiedReceiptPaysNobodyElse()
    {
        await using var test = await StartAsync();
        var (buyer, copier) = (await test.JoinAsync(), await test.JoinAsync());
        _receipts["receipt"] = new StoreOrder(OrderState.Paid, "1", Product);

        // The tuple is evaluated from left to right, so the buyer has claimed the receipt before
        // the copier tries it.
        Assert.Equal(("ok", "bad_order"), (await PayAsync(buyer, "receipt", payItem: "test_gold"), await PayAsync(copier, "receipt", payItem: "test_gold")));
        Assert.Equal((6, 0), (await buyer.GetGoldAsync(), await copier.GetGoldAsync()));
        Assert.Empty(await ListAsync(copier));
    }

    /// <summary>The first answer may be lost, but an order that was used up long ago is no new purchase.</summary>
    [Fact]
    public async Task AnOrderCountsAsOldOnceTheSaveHasItsGoods()
    {
        await using var test = await StartAsync();
        var player = await test.JoinAsync();
        _receipts["receipt"] = new StoreOrder(OrderState.Paid, "1", Product);
        await PayAsync(player, "receipt");
        // This alone doesn't take the delivery off the list: Assert.Single on the next line still
        // finds it. Only the save that names its id does.
        await player.SendAsync("transactions_use");
        await player.SaveAsync($$"""{"deliveries":["{{Assert.Single(await ListAsync(player))}}"]}""");
        Assert.Empty(await ListAsync(player));

        // While the goods were still waiting, a repeated claim would get "ok"; now that the save
        // holds them it is reported as old.
        Assert.Equal("already_exists", await PayAsync(player, "receipt"));
        Assert.Empty(await ListAsync(player));
    }

    /// <summary>
    /// PayAsync sends the same item in each case, so the product that counts is the one in the
    /// store's answer. A product may pay for test_gold without being the one its pack names, as
    /// murvel_small_b does; a pack that it doesn't pay for gives "missing" and no gold.
    /// </summary>
    [Theory]
    [InlineData("murvel_small_b", "test_gold", "ok", 6)]
    [InlineData("murvel_large_a", "test_gold", "missing", 0)]
    [InlineData("murvel_small_a", "test_vip", "missing", 0)]
    [InlineData("not_sold_yet", "", "error", 0)]
    public async Task AProductBringsOnlyTheGoldOfAPackThatItPaysFor(string product, string payItem, string result, int gold)
    {
        await using var test = await StartAsync();
        var player = await test.JoinAsync();
        _receipts["receipt"] = new StoreOrder(OrderState.Paid, "1", product);

        Assert.Equal(result, await PayAsync(player, "receipt", payItem: payItem));
        Assert.Equal(gold, await player.GetGoldAsync());
    }

    [Fact]
    public async Task ASubscriptionLastsAsLongAsItsStoreSays()
    {
        await using var test = await StartAsync();
        var player = await test.JoinAsync();
        // The end is 1000 seconds away although the design gives "weekly" a period of 604800, so
        // the check below can tell the store's word from a computed period.
        _receipts["receipt"] = new StoreOrder(OrderState.Paid, "1", "weekly", test.Now + 1000);

        var reply = await player.SendAsync("subscription_pay_gpgs", ("order", "1"), ("item", "weekly"), ("payload", "receipt"));

        Assert.Equal(("ok", test.Now + 1000), ((string?)reply["result"], (double)reply["subscription_state"]!["end_ts"]!));
        // No receipt is registered under "none", so the verifier would throw for it.
        Assert.Equal("error", (string?)(await player.SendAsync("subscription_pay_gpgs", ("order", "1"), ("payload", "none")))["result"]);
    }

    [Fact]
    public async Task AnOlderPeriodThatArrivesLateTakesNoTimeAway()
    {
        await using var test = await StartAsync();
        var player = await test.JoinAsync();
        (_receipts["new"], _receipts["old"]) = (Order("2", test.Now + 1000), Order("1", test.Now - 1000));

        // The newer period comes first. The older one ended 1000 seconds ago, and taking its end
        // over would close a subscription that still runs.
        foreach (var receipt in new[] { "new", "old" })
        {
            var reply = await player.SendAsync("subscription_pay_gpgs", ("item", "weekly"), ("payload", receipt));
            Assert.Equal(test.Now + 1000, (double)reply["subscription_state"]!["end_ts"]!);
        }

        static StoreOrder Order(string id, double endTs) => new(OrderState.Paid, id, "weekly", endTs);
    }

    [Fact]
    public async Task WhatWasPaidOnAPageWaitsForAPlayerWhoStaysAwayForLong()
    {
        var store = new TestWebStore { Products = { [Product] = 1.99m } };
        await using var test = await StartAsync(store);
        var player = await test.JoinAsync();
        var order = await BeginAsync(player);
        // From here on the order is paid, but the server has yet to learn of it from the store.
        store.Pay(order);
        test.Time.Advance(TimeSpan.FromDays(20));
        // A store that can't be reached must neither make the listing fail nor cost the player his
        // order: the list is empty now and complete once the store is back.
        store.IsAway = true;
        Assert.Empty(await ListAsync(player));
        store.IsAway = false;
        Assert.Single(await ListAsync(player));
    }

    /// <summary>The game knows only the newest purchase of a product, and nothing after it was installed anew.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("test_vip")]
    public async Task APageBringsTheGoldOfThePackItWasOpenedFor(string payItem)
    {
        var store = new TestWebStore { Products = { [Product] = 1.99m } };
        await using var test = await StartAsync(store);
        var player = await test.JoinAsync();
        var order = await BeginAsync(player);
        store.Pay(order);
        // The receipt is empty, as the order id alone identifies a purchase on a page. Whatever
        // pack the claim names, the 6 gold are those of test_gold, which BeginAsync opened the
        // order for.
        Assert.Equal("ok", await PayAsync(player, "", order, payItem, "transaction_pay_aghanim"));
        Assert.Equal(6, await player.GetGoldAsync());
    }

    [Fact]
    public async Task AnOrderWhosePackIsNotSoldAnyMoreHoldsNoOtherUp()
    {
        var store = new TestWebStore { Products = { [Product] = 1.99m } };
        await using var test = await StartAsync(store);
        var player = await test.JoinAsync();
        store.Pay(await BeginAsync(player));
        // Points the paid order at a pack that the design doesn't have, so it can't be delivered
        // for now.
        await test.Server.Economy.RunAsync(player.Uid, account => account.Sql.Execute($"UPDATE checkouts SET pay_item_id = {"gone"}"));
        _receipts["receipt"] = new StoreOrder(OrderState.Paid, "1", Product);
        // A second, healthy order must get through while the first one is stuck.
        Assert.Equal("ok", await PayAsync(player, "receipt"));
        Assert.Single(await ListAsync(player));

        // With a known pack again, the stuck order is delivered as well, which makes two; it was
        // kept, not thrown away.
        await test.Server.Economy.RunAsync(player.Uid, account => account.Sql.Execute($"UPDATE checkouts SET pay_item_id = {"test_gold"}"));
        Assert.Equal(2, (await ListAsync(player)).Count);
    }

    /// <summary>The game may be closed before the player has paid on the store's page.</summary>
    [Fact]
    public async Task WhatWasPaidOnAPageArrivesWithoutTheGamesHelp()
    {
        var store = new TestWebStore { Products = { [Product] = 1.99m } };
        await using var test = await StartAsync(store);
        var (buyer, other) = (await test.JoinAsync(), await test.JoinAsync());
        var order = await BeginAsync(buyer);

        // Before the payment there is nothing to deliver, and a claim is told to come back later
        // rather than refused for good.
        Assert.Empty(await ListAsync(buyer));
        Assert.Equal("try again", await PayAsync(buyer, "", order, command: "transaction_pay_aghanim"));
        store.Pay(order);
        // The order belongs to the player who opened it, even once it is paid.
        Assert.Equal("bad_order", await PayAsync(other, "", order, command: "transaction_pay_aghanim"));
        // Listing is enough to fetch the paid order, and listing it twice must not deliver it
        // twice.
        for (var i = 0; i < 2; i++)
            Assert.Single(await ListAsync(buyer));
        // The claim comes after the delivery and is still answered "ok", but adds nothing: 6 gold
        // and one entry remain.
        Assert.Equal("ok", await PayAsync(buyer, "", order, "test_gold", "transaction_pay_aghanim"));
        Assert.Equal((6, 1), (await buyer.GetGoldAsync(), (await ListAsync(buyer)).Count));
    }

    [Fact]
    public async Task APackOfTheWebSiteIsOfferedUntilTheSaveHoldsIt()
    {
        await using var test = await TestEconomy.StartAsync();
        var (buyer, other) = (await test.JoinAsync(), await test.JoinAsync());
        // The same order arrives twice for the buyer. Both are accepted, yet just one entry is
        // listed below; for another player the order is refused, as is an unknown pack.
        Assert.True(await AddAsync(buyer, "test_money"));
        Assert.True(await AddAsync(buyer, "test_money"));
        Assert.False(await AddAsync(other, "test_money"));
        Assert.False(await AddAsync(buyer, "no_such_pack"));

        var id = (string)Assert.Single(await GetAsync())!["transaction_id"]!;
        // Using the transaction twice returns its id both times but pays the 6 gold once. It stays
        // on offer in case the answer was lost, until a save holds the id.
        for (var i = 0; i < 2; i++)
            Assert.Equal(id, (string)(await buyer.SendAsync("use_aghanim_web_shop_transactions", ("transactions", id)))["transactions"]![0]!);
        Assert.Equal("missing", (string?)(await other.SendAsync("use_aghanim_web_shop_transactions", ("transactions", id)))["error"]);
        Assert.Equal((6, 1), (await buyer.GetGoldAsync(), (await GetAsync()).Count));

        await buyer.SaveAsync($$"""{"deliveries":["{{id}}"]}""");
        Assert.Empty(await GetAsync());

        Task<bool> AddAsync(TestPlayer player, string pack) =>
            test.Server.Economy.RunAsync(player.Uid, account => account.WebShop.Add("order", [pack]));

        async Task<System.Text.Json.Nodes.JsonArray> GetAsync() =>
            (await buyer.SendAsync("get_aghanim_web_shop_transactions"))["transactions"]!.AsArray();
    }

    /// <summary>
    /// Looks at nothing but the payload. An unknown receipt throws an IOException, which stands for
    /// a store that is out of reach, not for a bad order.
    /// </summary>
    Task<StoreOrder> IOrderVerifier.VerifyAsync(OrderClaim claim, CancellationToken late) =>
        Task.FromResult(_receipts.GetValueOrDefault(claim.Payload) ?? throw new IOException("The store can't be reached."));

    /// <summary>
    /// Some refusals come in the reply's "error" field and others in "result", so whichever is
    /// there is returned. The item sent is the constant Product, whatever the receipt says.
    /// </summary>
    private static async Task<string?> PayAsync(
        TestPlayer player, string receipt, string order = "1", string payItem = "", string command = "transaction_pay")
    {
        var reply = await player.SendAsync(command, ("order", order), ("item", Product), ("payload", receipt), ("pay_item_id", payItem));
        return (string?)(reply["result"] ?? reply["error"]);
    }

    /// <summary>
    /// The reply groups the ids by product; they are flattened into one list, so a count covers all
    /// products.
    /// </summary>
    private static async Task<List<string>> ListAsync(TestPlayer player) =>
        [.. (await player.SendAsync("transactions_unused_get"))["unused_transactions"]!.AsObject().SelectMany(product => product.Value!.AsArray().Select(id => (string)id!))];

    private static async Task<string> BeginAsync(TestPlayer player) =>
        (string)(await player.SendAsync("transaction_aghanim_start", ("item", Product), ("pay_item_id", "test_gold")))["order_id"]!;

    /// <summary>
    /// Without a web store the options keep the ones they came with; given one, it replaces them
    /// all.
    /// </summary>
    private Task<TestEconomy> StartAsync(TestWebStore? store = null) => TestEconomy.StartAsync(options => options with
    {
        Stores = new Dictionary<string, IOrderVerifier> { ["gpgs"] = this },
        WebStores = store is null ? options.WebStores : new Dictionary<string, IWebStore> { [WebStores.Aghanim] = store },
    });
}
