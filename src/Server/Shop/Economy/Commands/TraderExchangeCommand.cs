/*
 * Buys the lot in "slot_id" from the trader in "trader_id" and reports the outcome as a flag. An
 * unknown trader gives success = false rather than an error, and the && then skips the exchange.
 * The wallet is described afterwards, so it shows the gold after the deal.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Buys one of a trader's lots.</summary>
public sealed class TraderExchangeCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.trader_exchange)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        var success = player.References.ServerTraders.TryGetValue(request.Id("trader_id"), out var trader)
            && new Trader(player, trader).Exchange(request.Id("transaction_id"), request.Id("slot_id"), request.Number<int>("seed"));
        return WithRevision(Reply.Ok(("success", success), ("wallets", player.Wallet.Describe())), request);
    }
}
