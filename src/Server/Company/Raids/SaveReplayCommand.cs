/*
 * Checks an uploaded replay, stores it for a player who entered the raid, and releases the news
 * that waited for it. The checks on length, checksum and room come before the database work, so a
 * bad upload never gets that far.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Company;

/// <summary>Keeps a member's replay of a raid.</summary>
public sealed class SaveReplayCommand(ClanStore clans, ProfileStore profiles) : ICommand
{
    private const int LargestReplay = 1024 * 1024;

    public CommandType Name => CommandType.save_replay;

    /// <summary>
    /// The replay travels inside the request, so the usual size is added for everything around it.
    /// </summary>
    public int LargestRequest => LargestReplay + ICommand.UsualRequest;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var (raidId, data) = (request.Id("key"), request.File("data"));
        // A replay of exactly 1,048,576 bytes still passes, while an empty one does not.
        if (data.Length is 0 or > LargestReplay || data.Length != request.Number<int>("length"))
            throw new CommandException("wrong length");
        if (BinaryHash.Hash(data) != request.Number<int>("checksum"))
            throw new CommandException("wrong checksum");
        if (!profiles.HasRoom)
            throw new CommandException("no room for replays");

        return await clans.RunAsync(request.Account.Uid, work =>
        {
            // Once a raid is over only its state is gone, so a replay may come later.
            if (!work.Sql.Value<bool>($"SELECT 1 FROM raid_attackers WHERE raid_id = {raidId} AND uid = {work.Player.Uid}"))
                throw new CommandException("no such attack");
            // A row that breaks a uniqueness rule of the table is skipped without an error, and
            // the player still gets an Ok.
            work.Sql.Execute(
                $"INSERT OR IGNORE INTO replays VALUES ({Guid.NewGuid().ToString("N")}, {raidId}, {work.Player.Uid}, {data})");
            // Telling the news also deletes it, so another upload for the same attack does not
            // post it twice.
            new RaidNews(work).TellWithReplay(raidId);
            return Reply.Ok();
        });
    }
}
