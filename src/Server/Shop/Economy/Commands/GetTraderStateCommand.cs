/*
 * Looks up the trader named by "trader_id" for this player and answers with the wallet and that
 * trader's description. The single trader is wrapped in an array under "traders", the key that
 * GetUserStateCommand also uses.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Tells the gold and the stock of one trader.</summary>
public sealed class GetTraderStateCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.get_trader_state)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) => Reply.Ok(
        ("wallets", player.Wallet.Describe()),
        ("traders", new JsonArray(RecordJson.Write(Trader.Find(player, request.Id("trader_id")).Describe()))));
}
