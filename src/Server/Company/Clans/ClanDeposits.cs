using System.Security.Cryptography;
using System.Text;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Company;

/// <summary>
/// What players bring to the grounds of their clan. It comes with their saves, and a save asks for it until the answer has arrived:
/// so an answer that was lost is given again after the next save or login, and nothing is booked twice.
/// </summary>
public sealed class ClanDeposits(ClanStore clans, ProfileStore profiles)
{
    /// <summary>Of one save, far more than a player makes from one to the next.</summary>
    private const int LargestBatch = 200;

    /// <summary>Of one player. The oldest are forgotten.</summary>
    private const int LongestMemory = 1000;

    private const string Stash = "clan_builder_request_stash_system";

    private const int Unknown = 0;
    private const int Taken = 1;
    private const int Refused = 2;

    /// <summary>Books what the player's stored save asks for, and tells them how each request has ended.</summary>
    public async Task<ResourceConfirmationData> BookAsync(string uid)
    {
        if (await profiles.FindAsync(uid) is not { } save)
            return new ResourceConfirmationData();

        var isAsking = save.SaveFlags.HasFlag(SaveFlags.ServerResources) || await clans.RunAsync(uid, work =>
            work.Sql.Value<bool>($"SELECT 1 FROM clan_deposits WHERE uid = {uid} AND is_open LIMIT 1"));
        var requests = isAsking ? await profiles.ReadPlayerAsync(uid, save, ReadRequests, Stash) : [];
        return isAsking ? await clans.RunAsync(uid, work => Book(work, save.ProgressId, requests)) : new ResourceConfirmationData();
    }

    private static List<(StashRequestData Request, byte[] Content)> ReadRequests(RawNode player)
    {
        try
        {
            return player.TryGetPath(Stash).GetNodeList("request_stashes")
                .Select(ReadRequest).Where(entry => !entry.Request.Refund).Take(LargestBatch).ToList();
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            return []; // Whatever was uploaded, it asks for nothing.
        }
    }

    private static (StashRequestData Request, byte[] Content) ReadRequest(RawNode node)
    {
        var request = JsonToData.Deserealize<StashRequestData>(node);
        node.Remove("index");
        return (request, SHA256.HashData(Encoding.UTF8.GetBytes(JSONUtil.ToJsonText(node, minify: true))));
    }

    private static ResourceConfirmationData Book(
        ClanWork work, string progressId, List<(StashRequestData Request, byte[] Content)> requests)
    {
        var uid = work.Player.Uid;
        var clan = work.Self is { } self ? work.FindClan(self.ClanId) : null;
        var grounds = clan is null ? null : ClanGrounds.Find(work, clan);
        if (clan is not null && grounds is null)
            return new ResourceConfirmationData(); // Grounds that can't be read take nothing, and the player's next save asks again.

        work.Sql.Execute($"UPDATE clan_deposits SET is_open = 0 WHERE uid = {uid} AND is_open");
        if (requests.Count == 0)
            return new ResourceConfirmationData();

        var (answers, points) = (new List<(int Number, int Answer)>(), 0);
        foreach (var (request, content) in requests)
        {
            var answer = work.Sql.Value<int>($"""
                SELECT answer FROM clan_deposits
                WHERE uid = {uid} AND progress_id = {progressId} AND number = {request.Index} AND content = {content}
                """);
            if (answer == Unknown)
            {
                answer = request.ClanId == clan?.Id && grounds!.Rules.Deposit(request, work.MemberUid) ? Taken : Refused;
                points += answer == Taken ? request.Resources.Values.Sum() : 0;
            }

            work.Sql.Execute($"INSERT OR REPLACE INTO clan_deposits VALUES ({uid}, {progressId}, {request.Index}, {content}, {answer}, 1)");
            answers.Add((request.Index, answer));
        }

        work.Sql.Execute($"""
            DELETE FROM clan_deposits WHERE uid = {uid} AND rowid <=
              (SELECT rowid FROM clan_deposits WHERE uid = {uid} ORDER BY rowid DESC LIMIT 1 OFFSET {LongestMemory})
            """);

        var confirmation = new ResourceConfirmationData
        {
            Confirmed = [.. answers.Where(each => each.Answer == Taken).Select(each => each.Number)],
            Refunds = [.. answers.Where(each => each.Answer == Refused).Select(each => each.Number)],
        };
        List<KeyValuePair<string, List<BuildingState>>> states = [];
        if (clan is not null)
        {
            grounds!.Store(answered: null);
            clan.AddCommitment(points);
            var indexes = requests.Select(each => IndexOf(each.Request)).ToHashSet();
            states.Add(new(clan.Id, [.. grounds.State.Buildings.Values.Where(building => indexes.Contains(building.Index))]));
        }

        work.Push(work.MemberUid, new ResourceConfirmationChanged { BuildingStates = states, ConfirmationData = confirmation });
        return confirmation;
    }

    private static string? IndexOf(StashRequestData request) => request switch
    {
        BuildingCollectionStashRequestData building => building.BuildingServerInstanceId,
        ModuleCollectionStashRequestData module => module.BuildingServerInstanceId,
        FuelStashRequestData fuel => fuel.BuildingServerInstanceId,
        DefenderEquipStashRequestData equip => equip.BuildingServerInstanceId,
        DefenderFuelStashRequestData food => food.BuildingServerInstanceId,
        _ => null,
    };
}
