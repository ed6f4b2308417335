/*
 * Stores one end time per player and VIP and derives the rest from it: a VIP runs while its end
 * lies after the player's clock, so an ended one needs no clearing. Extending starts from the
 * later of now and the old end: with 100 seconds left, 50 more make 150, and after the end they
 * make 50.
 */
using System.Text.Json.Nodes;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Server.Shop;

/// <summary>When a player's VIPs end.</summary>
public sealed class VipTimes(PlayerAccount player)
{
    public const string Global = "global";

    public bool IsActive => GetEndTs(Global) > player.Now;

    /// <summary>Adds to the time that is left.</summary>
    public void Extend(string vipId, double seconds, bool isFree = false) => player.Sql.Execute(
        $"INSERT OR REPLACE INTO vips VALUES ({player.Uid}, {vipId}, {Math.Max(player.Now, GetEndTs(vipId)) + seconds}, {isFree})");

    /// <summary>The gift that comes with a purchase of VIP time.</summary>
    public void SendGift()
    {
        if (player.References.ServerVip.GiftGold is > 0 and var gold)
            player.Gifts.Send(new GiftsListData { VipReward = true, Gifts = [new() { ItemId = Player.GoldResourceId, Count = gold }] });
    }

    /// <summary>
    /// Lists ended VIPs too, since the query doesn't compare end_ts with the clock.
    /// </summary>
    public JsonArray Describe() =>
    [
        .. player.Sql.Query(
            $"SELECT vip_id, end_ts, is_free FROM vips WHERE uid = {player.Uid}",
            JsonNode (row) => new JsonObject { ["vip_id"] = row.GetString(0), ["end_ts"] = row.GetDouble(1), ["is_free"] = row.GetBoolean(2) }),
    ];

    /// <summary>
    /// Without a row this gives 0, so a VIP the player never had counts like one that ended.
    /// </summary>
    private double GetEndTs(string vipId) =>
        player.Sql.Value<double>($"SELECT end_ts FROM vips WHERE uid = {player.Uid} AND vip_id = {vipId}");
}
