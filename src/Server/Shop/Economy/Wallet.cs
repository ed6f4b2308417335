using System.Text.Json.Nodes;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>A player's gold. It changes only by a row of the ledger, and each transaction gets one row.</summary>
public sealed class Wallet(PlayerAccount player)
{
    /// <summary>Timers that the client knows by name.</summary>
    public const string ServerTimers = "server_timers";

    /// <summary>When each pack of the shop was last bought.</summary>
    public const string PackTimers = "wallet_rewards";

    public int Gold => player.Sql.Value<int>($"SELECT gold FROM wallets WHERE uid = {player.Uid}");

    public bool Has(string kind, string transactionId) =>
        player.Sql.Value<bool>($"SELECT 1 FROM ledger WHERE uid = {player.Uid} AND kind = {kind} AND transaction_id = {transactionId}");

    /// <param name="gold">Negative for a price.</param>
    /// <returns>False if the transaction was booked before; nothing changes then.</returns>
    /// <exception cref="CommandException">The player hasn't got that much.</exception>
    public bool Book(string kind, string transactionId, int gold)
    {
        if (Has(kind, transactionId))
            return false;

        var balance = checked(Gold + gold);
        if (balance < 0)
            throw new CommandException("not enough gold");

        player.Sql.Execute($"INSERT INTO ledger VALUES ({player.Uid}, {kind}, {transactionId}, {gold}, {player.Now})");
        player.Sql.Execute($"INSERT OR REPLACE INTO wallets VALUES ({player.Uid}, {balance})");
        return true;
    }

    /// <summary>0 for one that was never started.</summary>
    public double GetTimer(string kind, string id) =>
        player.Sql.Value<double>($"SELECT ts FROM timers WHERE uid = {player.Uid} AND kind = {kind} AND id = {id}");

    /// <param name="ts">None: now.</param>
    public void StartTimer(string kind, string id, double? ts = null) =>
        player.Sql.Execute($"INSERT OR REPLACE INTO timers VALUES ({player.Uid}, {kind}, {id}, {ts ?? player.Now})");

    public JsonObject Describe() => new() { ["gold"] = Gold };

    /// <summary>The reply to all commands of the wallet.</summary>
    /// <param name="isNew">False for a transaction that was booked before.</param>
    public JsonObject Answer(bool isNew = true) => new()
    {
        ["result"] = isNew ? "ok" : "exists",
        ["wallets"] = Describe(),
        ["vip"] = player.Vips.Describe(),
        [ServerTimers] = DescribeTimers(ServerTimers),
        [PackTimers] = DescribeTimers(PackTimers),
    };

    private JsonObject DescribeTimers(string kind) => new(player.Sql.Query(
        $"SELECT id, ts FROM timers WHERE uid = {player.Uid} AND kind = {kind}",
        row => KeyValuePair.Create(row.GetString(0), (JsonNode?)row.GetDouble(1))));
}
