using System.Text.Json;
using Microsoft.Data.Sqlite;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Clans.PvP;
using CharacterData = Murvel.Shared.Network.Clans.Building.CharacterData;

namespace Murvel.Server.Company;

/// <summary>
/// Tells both clans of an attack, in their channels for raids. The news waits a little for the replay, which a click on it plays.
/// </summary>
public sealed class RaidNews(ClanWork work)
{
    /// <summary>Seconds. A game that was killed has no replay to send.</summary>
    private const double Patience = 60;

    /// <param name="robbed">The building whose safe is gone, if one is.</param>
    /// <param name="enemyId">None for a copy of the clan's own grounds.</param>
    public void Add(ClanRaidData raid, Clan attackers, CharacterData attacker, BuildingPvPData? robbed, string? enemyId)
    {
        var outcome = robbed is not null ? "robbed" : attacker.IsKilled ? "fallen" : "left";
        var booty = robbed is null ? null : new TransferredResourceData { Id = "gold", Amount = raid.GrantedGoldReward, BuildingId = robbed.Id };
        Store(attackers.Id, "raid_news_ours_" + outcome, raid.ClanInfo.ClanName);
        if (enemyId is not null)
            Store(enemyId, "raid_news_theirs_" + outcome, attackers.Info.ClanName);

        void Store(string clanId, string text, string? otherClan)
        {
            var told = new ChatMessageMetadata
            {
                FormattedMessageArgs = [attacker.Name ?? "", otherClan ?? ""], AssaultData = new AssaultChatData { TransferredResource = booty },
            };
            var metadata = JsonSerializer.Serialize(told, ChatJson.Default.ChatMessageMetadata);
            work.Sql.Execute($"INSERT INTO raid_news VALUES ({raid.Id}, {work.Player.Uid}, {clanId}, {work.Player.Now}, {text}, {metadata})");
        }
    }

    /// <summary>The player's replay of a raid has come.</summary>
    public void TellWithReplay(string raidId) => Tell(
        work.Sql.Query($"SELECT * FROM raid_news WHERE raid_id = {raidId} AND uid = {work.Player.Uid}", Read), hasReplay: true);

    /// <summary>Tells what has waited for a replay long enough.</summary>
    public void TellOverdue() => Tell(work.Sql.Query($"SELECT * FROM raid_news WHERE ts < {work.Player.Now - Patience}", Read), hasReplay: false);

    private static Item Read(SqliteDataReader row) =>
        new(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(4), row.GetString(5));

    private void Tell(List<Item> news, bool hasReplay)
    {
        foreach (var item in news)
        {
            work.Sql.Execute($"DELETE FROM raid_news WHERE raid_id = {item.RaidId} AND uid = {item.Uid} AND clan_id = {item.ClanId}");
            if (SavedState.TryRead(item.Metadata, static text => JsonSerializer.Deserialize(text, ChatJson.Default.ChatMessageMetadata)) is not { AssaultData: { } raid } metadata)
                continue;
            raid.AssaultId = hasReplay ? item.RaidId : null;
            work.Post(item.ClanId, item.Text, JsonSerializer.Serialize(metadata, ChatJson.Default.ChatMessageMetadata));
        }
    }

    private sealed record Item(string RaidId, string Uid, string ClanId, string Text, string Metadata);
}
