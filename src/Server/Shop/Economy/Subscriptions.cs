using System.Text.Json.Nodes;
using Murvel.Model.Shop;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>A player's subscriptions. No store renews them here: each order pays for one period.</summary>
public sealed class Subscriptions(PlayerAccount player)
{
    private const string Kind = "subscription";

    /// <summary>Also those that have ended.</summary>
    public List<ShopV2SubscriptionDescription> Bought =>
        [.. player.References.ShopV2Subscriptions.Values.Where(product => player.Wallet.GetTimer(Kind, product.Id) > 0)];

    /// <returns>False if the order was booked before.</returns>
    public bool Record(string orderId, ShopV2SubscriptionDescription product, string payItemId)
    {
        if (!player.Wallet.Book(Kind, orderId, 0))
            return false;

        if (payItemId.Length > 0)
        {
            var goods = player.References.ShopV2ServerPayItems.GetValueOrDefault(payItemId);
            player.Packs.Grant(goods ?? throw new CommandException(CommandException.Missing), Kind, orderId);
        }

        player.Wallet.StartTimer(Kind, product.Id);
        return true;
    }

    public JsonObject Describe(ShopV2SubscriptionDescription product) => new()
    {
        ["product_id"] = product.Id,
        ["end_ts"] = player.Wallet.GetTimer(Kind, product.Id) + product.PeriodInSeconds,
        ["is_acknowledged"] = true,
    };
}
