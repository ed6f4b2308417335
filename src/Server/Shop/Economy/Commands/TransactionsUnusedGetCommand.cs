using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Lists the purchases that the player's stored save lacks.</summary>
public sealed class TransactionsUnusedGetCommand(EconomyStore economy) : EconomyCommand(economy, CommandType.transactions_unused_get)
{
    protected override bool ListsDeliveries => true;

    protected override JsonObject Run(PlayerAccount player, CommandRequest request) =>
        Reply.Ok(("unused_transactions", player.Purchases.DescribeUnused()), ("used_transactions_count", player.Purchases.UsedCount));
}
