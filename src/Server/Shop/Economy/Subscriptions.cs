using System.Text.Json.Nodes;
using Murvel.Model.Shop;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>A player's subscriptions. Each order pays for one period.</summary>
public sealed class Subscriptions(PlayerAccount player)
{
    private const string Kind = "subscription";

    /// <summary>Also those that have ended.</summary>
    public List<ShopV2SubscriptionDescription> Bought =>
        [.. player.References.ShopV2Subscriptions.Values.Where(product => player.Wallet.GetTimer(Kind, product.Id) > 0)];

    /// <returns>"already_exists" only once the period has ended: the first answer may have been lost on its way.</returns>
    public JsonObject Start(string store, StoreOrder order, string payItemId)
    {
        if (!player.References.ShopV2Subscriptions.TryGetValue(order.ProductId, out var product))
            return Reply.Result("error");

        var id = $"{store}/{order.Id}";
        var isNew = player.Wallet.Book(Kind, id, 0);
        if (isNew)
        {
            if (player.Packs.FindPaid(product.Id, payItemId) is { } goods)
                player.Packs.Grant(goods, Kind, id);
            var startTs = order.EndTs - product.PeriodInSeconds ?? player.Now;
            player.Wallet.StartTimer(Kind, product.Id, Math.Max(startTs, player.Wallet.GetTimer(Kind, product.Id))); // Orders may come late.
        }

        var state = Describe(product);
        var reply = Reply.Result(isNew || (double)state["end_ts"]! > player.Now ? "ok" : "already_exists");
        reply["subscription_state"] = state;
        return reply;
    }

    public JsonObject Describe(ShopV2SubscriptionDescription product) => new()
    {
        ["product_id"] = product.Id,
        ["end_ts"] = player.Wallet.GetTimer(Kind, product.Id) + product.PeriodInSeconds,
        ["is_acknowledged"] = true,
    };
}
