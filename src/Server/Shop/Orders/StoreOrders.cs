using System.Text.Json.Nodes;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>The players' orders in outside stores. Each is granted once among all players, and only on the store's own word.</summary>
public sealed class StoreOrders(EconomyStore economy, GameServerOptions options)
{
    /// <summary>Seconds after which a page that was opened and not paid is given up.</summary>
    private const double CheckoutTime = 7 * 24 * 60 * 60;

    /// <summary>So many pages of a player are looked after, the newest first.</summary>
    private const int MostCheckouts = 30;

    private const string NoAnswer = "the store doesn't answer";

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(8);

    public IWebStore? GetWebStore(string store) => options.WebStores.GetValueOrDefault(store);

    /// <param name="grant">Runs in the transaction that takes the order. It may be one that the player has brought before.</param>
    /// <returns>
    /// "error" while nobody can tell whether it is paid: clients use up an order that gets "bad_order" or "already_exists". "try again" while
    /// the player may be paying on a page.
    /// </returns>
    public async Task<JsonObject> TakeAsync(string store, OrderClaim claim, Func<PlayerAccount, StoreOrder, JsonObject> grant)
    {
        if (await VerifyAsync(store, claim) is not { } order)
            return Reply.Result("error");
        if (order.State == OrderState.Open)
            return Reply.Result(GetWebStore(store) is null ? "error" : "try again");
        if (order.State != OrderState.Paid)
            return Reply.Result("bad_order");

        return await economy.RunAsync(claim.Uid, player =>
            player.Purchases.Claim(store, order.Id) ? grant(player, order) : Reply.Result("bad_order"));
    }

    /// <summary>None if the store can't be asked.</summary>
    public async Task<StoreOrder?> VerifyAsync(string store, OrderClaim claim)
    {
        var verifier = GetWebStore(store) ?? options.Stores.GetValueOrDefault(store) ?? (options.AcceptsTestPayments ? new TestOrders() : null);
        return verifier is null ? null : await AskAsync(store, late => verifier.VerifyAsync(claim, late));
    }

    /// <returns>None if the store can't be asked, or doesn't answer in time.</returns>
    public async Task<T?> AskAsync<T>(string store, Func<CancellationToken, Task<T>> question) where T : class
    {
        using var late = new CancellationTokenSource(Patience);
        try
        {
            return await question(late.Token).WaitAsync(late.Token);
        }
        catch (Exception e) // Whatever goes wrong in an outside store, the order is neither good nor bad.
        {
            options.Log($"store {store}: {e.GetType().Name}"); // The message may hold a receipt.
            return null;
        }
    }

    /// <exception cref="CommandException">There is no such store, or it doesn't answer.</exception>
    public async Task<IReadOnlyList<WebProduct>> ListProductsAsync(string store, string uid, string platform)
    {
        var page = GetWebStore(store) ?? throw new CommandException(CommandException.Missing);
        return await AskAsync(store, late => page.GetProductsAsync(uid, platform, late)) ?? throw new CommandException(NoAnswer);
    }

    /// <summary>Opens a page on which the player pays. The order is kept, since the game may be closed by the time it is paid.</summary>
    /// <exception cref="CommandException">There is no such store or product, or the store doesn't answer.</exception>
    public async Task<WebCheckout> StartAsync(string store, CommandRequest request, string productId, string language)
    {
        var page = GetWebStore(store) ?? throw new CommandException(CommandException.Missing);
        var (uid, payItemId) = (request.Account.Uid, request.Text("pay_item_id", StorePaymentCommand.LongestId));
        await economy.RunAsync(uid, player => player.Packs.FindPaid(productId, payItemId));
        var checkout = await AskAsync(store, late => page.StartAsync(uid, productId, language, late))
            ?? throw new CommandException(NoAnswer);
        await economy.RunAsync(uid, player => player.Sql.Execute(
            $"INSERT OR IGNORE INTO checkouts VALUES ({uid}, {store}, {checkout.OrderId}, {productId}, {payItemId}, {player.Now})"));
        return checkout;
    }

    /// <summary>Those that the player has begun, paid and not received.</summary>
    public async Task<List<StoreOrder>> ListPaidAsync(string store, string uid)
    {
        var begun = (await ListCheckoutsAsync(uid)).Where(checkout => checkout.Store == store);
        var orders = await Task.WhenAll(begun.Select(checkout => VerifyAsync(store, checkout.Claim)));
        return [.. orders.OfType<StoreOrder>().Where(order => order.State == OrderState.Paid)];
    }

    /// <summary>Takes the player's orders that were paid since they were begun.</summary>
    public async Task SettleAsync(string uid)
    {
        if (options.WebStores.Count == 0)
            return;

        await Task.WhenAll((await ListCheckoutsAsync(uid)).Select(async checkout =>
        {
            if (await TrySettleAsync(checkout))
                await ForgetAsync(checkout.Store, checkout.Claim);
        }));
    }

    /// <returns>
    /// False if it is to be looked after further. That ends only on the store's word, since the player may have paid and stayed away.
    /// </returns>
    private async Task<bool> TrySettleAsync(Checkout checkout)
    {
        var (store, claim, payItem, isOld) = checkout;
        try
        {
            var reply = await TakeAsync(store, claim, (player, order) => player.Purchases.Deliver(store, order, payItem));
            return (string?)reply["result"] is not ("error" or "try again") || (isOld && await VerifyAsync(store, claim) is { State: OrderState.Open });
        }
        catch (CommandException e)
        {
            options.Log($"store {store}: a paid order waits: {e.Message}"); // Its pack isn't sold now. The player's other purchases go on.
            return false;
        }
    }

    private Task<List<Checkout>> ListCheckoutsAsync(string uid) => economy.RunAsync(uid, player => player.Sql.Query(
        $"SELECT store, order_id, product_id, pay_item_id, ts FROM checkouts WHERE uid = {uid} ORDER BY ts DESC LIMIT {MostCheckouts}",
        row => new Checkout(
            row.GetString(0), new OrderClaim(uid, row.GetString(2), row.GetString(1), string.Empty), row.GetString(3),
            row.GetDouble(4) < player.Now - CheckoutTime)));

    private Task ForgetAsync(string store, OrderClaim claim) => economy.RunAsync(claim.Uid, player =>
        player.Sql.Execute($"DELETE FROM checkouts WHERE uid = {claim.Uid} AND store = {store} AND order_id = {claim.OrderId}"));

    private sealed record Checkout(string Store, OrderClaim Claim, string PayItemId, bool IsOld);
}
