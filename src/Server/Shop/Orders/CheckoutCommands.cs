/*
 * Gives clients their way into the web stores: opening a payment page, listing products, and
 * asking about orders. The classes only translate between request fields, StoreOrders and the JSON
 * that each client expects; stores are asked and orders kept in StoreOrders. Nothing is granted
 * here. A paid order is taken later, by a payment command or when the player's open checkouts are
 * settled.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Murvel.Model.Core;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Opens the hub's page for one product.</summary>
public sealed class TransactionAghanimStartCommand(StoreOrders orders) : ICommand
{
    public CommandType Name => CommandType.transaction_aghanim_start;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        // The pay item isn't passed on here: StartAsync reads pay_item_id from the request itself
        // and stores it with the order, for the delivery.
        var checkout = await orders.StartAsync(WebStores.Aghanim, request, request.Id("item"), request.Text("locale"));
        return Reply.Ok(("payment_url", checkout.Url.AbsoluteUri), ("order_id", checkout.OrderId));
    }
}

/// <summary>The same with the shop of another payment service.</summary>
public sealed class TransactionXsollaStartCommand(StoreOrders orders) : ICommand
{
    public CommandType Name => CommandType.transaction_xsolla_start;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        // The product comes in the field transaction_id here, and the order's own id exists only
        // once the store has answered.
        var checkout = await orders.StartAsync(WebStores.Xsolla, request, request.Id("transaction_id"), request.Text("language_code"));
        return Reply.Ok(("payment_url", checkout.Url.AbsoluteUri), ("order_id", checkout.OrderId));
    }
}

/// <summary>The same for devices whose own store the player can't pay in. Its orders have numbers.</summary>
public sealed class TransactionRuStoreStartCommand(StoreOrders orders) : ICommand
{
    public CommandType Name => CommandType.transaction_rustore_start;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var checkout = await orders.StartAsync(WebStores.RuStore, request, request.Id("item"), request.Text("locale"));
        // The client gets the id as a number, so one that isn't a whole number makes the command
        // fail here, after StartAsync has stored the order.
        return Reply.Ok(("checkout_url", checkout.Url.AbsoluteUri), ("invoice_id", long.Parse(checkout.OrderId, CultureInfo.InvariantCulture)));
    }
}

/// <summary>What that store sells, with prices in hundredths.</summary>
public sealed class TransactionRuStoreListCommand(StoreOrders orders) : ICommand
{
    public CommandType Name => CommandType.transaction_rustore_list;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var products = await orders.ListProductsAsync(WebStores.RuStore, request.Account.Uid, GameRuntimePlatform.IosPlatform);
        // The cast cuts off what is left below a hundredth: 1.99 becomes 199, and so would 1.999.
        return Reply.Ok(("products", new JsonArray([.. products.Select(product => new JsonObject
        {
            ["product_id"] = product.Id, ["price_currency"] = product.Currency, ["price_value"] = (long)(product.Price * 100),
        })])));
    }
}

/// <summary>How far one of its orders is. What can't be told now counts as still open.</summary>
public sealed class TransactionRuStoreCheckCommand(StoreOrders orders) : ICommand
{
    public CommandType Name => CommandType.transaction_rustore_check;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        // Product and receipt stay empty, so the store has to judge by the player and the invoice
        // alone.
        var claim = new OrderClaim(request.Account.Uid, string.Empty, request.Id("invoice_id"), string.Empty);
        // This only asks; the order isn't claimed. A store that gives no answer yields null, which
        // ends in "wait" together with Open, so silence never looks like a refusal.
        return Reply.Result((await orders.VerifyAsync(WebStores.RuStore, claim))?.State switch
        {
            OrderState.Paid => "ok",
            OrderState.Cancelled => "cancelled",
            OrderState.Refused => "error",
            _ => "wait",
        });
    }
}

/// <summary>What a web store sells, for the game's own catalogue: all of it, or a page.</summary>
public sealed class WebItemsEndpoint(StoreOrders orders) : IEndpoint
{
    public Access Access => Access.Account;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var products = await orders.ListProductsAsync(request.Id("store"), request.Account.Uid, request.Text("platform"));
        // Without a limit the offset isn't read. Offset 20 with limit 10 gives the 21st to the
        // 30th product, and an offset past the end gives an empty list.
        var page = request.Text("limit").Length == 0 ? products : products.Skip(request.Number<int>("offset")).Take(request.Number<int>("limit"));
        return Reply.Ok(("items", new JsonArray([.. page.Select(product => new JsonObject
        {
            ["sku"] = product.Id, ["price_decimal"] = product.Price, ["currency"] = product.Currency, ["is_consumable"] = product.IsConsumable,
        })])));
    }
}

/// <summary>What the player has paid there and not received.</summary>
public sealed class WebOrdersEndpoint(StoreOrders orders) : IEndpoint
{
    public Access Access => Access.Account;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        // Asks the store about the player's remembered checkouts. One that gets no answer is left
        // out, so an empty list doesn't prove that nothing was paid.
        var paid = await orders.ListPaidAsync(request.Id("store"), request.Account.Uid);
        return Reply.Ok(("items", new JsonArray([.. paid.Select(order => new JsonObject
        {
            ["item_sku"] = order.ProductId, ["order_id"] = order.Id,
        })])));
    }
}
