/*
 * Looks up one replay by its id and returns its bytes as Base64, provided the player's clan was on
 * either side of the raid.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;

namespace Murvel.Server.Company;

/// <summary>Hands a replay to a member of one of the two clans.</summary>
public sealed class GetReplayCommand(ClanStore clans) : ICommand
{
    public CommandType Name => CommandType.get_replay;

    public bool HasLargeReply => true;

    public Task<JsonObject> RunAsync(CommandRequest request) => clans.RunAsync(request.Account.Uid, work =>
    {
        // The clan is null for a player without one, and in SQL a NULL matches nothing, so such a
        // player finds no replay.
        var (id, clanId) = (request.Id("replay_id"), work.Self?.ClanId);
        var found = work.Sql.Query(
            $"""
            SELECT data FROM replays JOIN raids ON raids.id = raid_id
            WHERE replays.id = {id} AND {clanId} IN (clan_id, enemy_id)
            """,
            static row => (byte[])row["data"]);
        // An unknown id and a replay of other clans give the same error.
        return found is [var data] ? Reply.Ok(("replay_data", Convert.ToBase64String(data))) : throw new CommandException("no such replay");
    });
}
