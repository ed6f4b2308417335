/*
 * Lists the ids of a raid's replays in the order they were stored, from which GetReplayCommand can
 * fetch each one.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Company;

/// <summary>Names the replays of a raid, for the members of the two clans.</summary>
public sealed class GetReplayListCommand(ClanStore clans) : ICommand
{
    public CommandType Name => CommandType.get_replay_list;

    public Task<JsonObject> RunAsync(CommandRequest request) => clans.RunAsync(request.Account.Uid, work =>
    {
        var (raidId, clanId) = (request.Id("key"), work.Self?.ClanId);
        // The join needs only the row of the raid, not its state, so the list still works after
        // the raid has ended. An unknown raid or a foreign clan gives an empty list, not an error.
        var ids = work.Sql.Query(
            $"""
            SELECT replays.id FROM replays JOIN raids ON raids.id = raid_id
            WHERE raid_id = {raidId} AND {clanId} IN (clan_id, enemy_id) ORDER BY replays.rowid
            """,
            static row => row.GetString(0));
        return Reply.Ok(("replay_ids", new JsonArray([.. ids.Select(static id => JsonValue.Create(id))])));
    });
}
