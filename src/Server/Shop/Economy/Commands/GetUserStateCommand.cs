/*
 * Binds each trader of the design data to the player and describes them all in one answer, next to
 * the wallet. The client names no trader, so there is no id to check.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Tells the gold and the stock of all traders.</summary>
public sealed class GetUserStateCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.get_user_state)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request) => Reply.Ok(
        ("wallets", player.Wallet.Describe()),
        ("traders", RecordJson.Write(player.References.ServerTraders.Values.Select(trader => new Trader(player, trader).Describe()))));
}
