/*
 * Waits for StoreOrders to settle the player's orders, then lists the open purchase deliveries by
 * product. SettleAndRunAsync first closes taken deliveries whose ids are in the stored save, so
 * those are counted as used instead of listed.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

/// <summary>Lists the purchases that the player's stored save lacks.</summary>
public sealed class TransactionsUnusedGetCommand(EconomyStore economy, StoreOrders orders) : ICommand
{
    public CommandType Name => CommandType.transactions_unused_get;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        await orders.SettleAsync(request.Account.Uid);
        return await economy.SettleAndRunAsync(request, player =>
            Reply.Ok(("unused_transactions", player.Purchases.DescribeUnused()), ("used_transactions_count", player.Purchases.UsedCount)));
    }
}
