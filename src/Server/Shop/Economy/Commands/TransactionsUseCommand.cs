using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Notes that a client is about to apply the player's purchases.</summary>
public sealed class TransactionsUseCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.transactions_use)
{
    protected override JsonObject Run(PlayerAccount player, CommandRequest request)
    {
        player.Purchases.UseAll();
        return WithRevision(Reply.Ok(), request);
    }
}
