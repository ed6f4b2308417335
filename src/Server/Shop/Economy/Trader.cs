using System.Security.Cryptography;
using System.Text;
using Murvel.Model.Shop;
using Murvel.Server.Core;
using Murvel.Shared.Data;

namespace Murvel.Server.Shop;

/// <summary>A trader as one player sees it. The lots follow from the player and the period, so only sales are stored.</summary>
public sealed class Trader(PlayerAccount player, ServerTraderDescription description)
{
    private const string Kind = "trader";

    /// <summary>The number of the present period.</summary>
    private int Seed => (int)(player.Now / description.RefreshSeconds);

    public static Trader Find(PlayerAccount player, string id) =>
        new(player, player.References.ServerTraders.GetValueOrDefault(id) ?? throw new CommandException(CommandException.Missing));

    public ServerTraderData Describe() => new()
    {
        Id = description.Id,
        Seed = Seed,
        RefreshTs = (Seed + 1.0) * description.RefreshSeconds,
        Slots = description.Slots.Keys.ToDictionary(slot => slot, slot => GetLot(slot, Seed)),
    };

    /// <summary>Books the gold of one exchange; the client moves the items. True also for one that was booked before.</summary>
    /// <param name="seed">May be that of the last period: the window doesn't close when the stock changes.</param>
    public bool Exchange(string transactionId, string slot, int seed)
    {
        if (player.Wallet.Has(Kind, transactionId))
            return true;

        if (seed > Seed || seed < Seed - 1 || !description.Slots.ContainsKey(slot))
            return false;

        var lot = GetLot(slot, seed);
        if (lot.Amount < 1 || lot.Price.GoldAmount > player.Wallet.Gold)
            return false;

        player.Sql.Execute($"DELETE FROM trader_sales WHERE uid = {player.Uid} AND trader_id = {description.Id} AND seed < {Seed - 1}");
        player.Sql.Execute(
            $"""
            INSERT INTO trader_sales VALUES ({player.Uid}, {description.Id}, {seed}, {slot}, 1)
            ON CONFLICT DO UPDATE SET sold = sold + 1
            """);
        return player.Wallet.Book(Kind, transactionId, lot.Reward.GoldAmount - lot.Price.GoldAmount);
    }

    private ServerTraderLotData GetLot(string slot, int seed)
    {
        var lots = description.Slots[slot];
        var draw = BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes($"{player.Uid}/{description.Id}/{slot}/{seed}")));
        var lot = lots[(int)(draw % lots.Count)];
        var sold = player.Sql.Value<int>(
            $"""
            SELECT sold FROM trader_sales
            WHERE uid = {player.Uid} AND trader_id = {description.Id} AND seed = {seed} AND slot_id = {slot}
            """);
        return new() { Id = slot, Amount = lot.Amount - sold, Price = lot.Price, Reward = lot.Reward, RequirementId = lot.RequirementId };
    }
}
