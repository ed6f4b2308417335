/*
 * Buys a pack through ShopPacks.Buy, which takes the price from the design data, not from the
 * request. A transaction id that was booked before yields false and no second charge.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Sells an item of the gold shop.</summary>
public sealed class GoldExchangeCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.gold_exchange)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) =>
        WithRevision(player.Wallet.Answer(player.Packs.Buy(request.Id("transaction_id"), request.Id("shop_item_id"))), request);
}
