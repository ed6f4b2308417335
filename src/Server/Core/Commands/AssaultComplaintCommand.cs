/*
 * Stores a player's complaint with the ids of assault and replay and the time in Unix seconds,
 * then trims that player's complaints to the newest.
 */
using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Keeps a complaint about an assault for whoever runs the server.</summary>
public sealed class AssaultComplaintCommand(Database database, GameServerOptions options) : ICommand
{
    /// <summary>Of one player; older ones go.</summary>
    private const int MostComplaints = 50;

    public CommandType Name => CommandType.assault_complaint;

    public Task<JsonObject> RunAsync(CommandRequest request) => database.RunAsync(sql =>
    {
        var (uid, now) = (request.Account.Uid, options.Time.GetUtcNow().ToUnixTimeSeconds());
        // A missing or empty id refuses the command. A row that a uniqueness rule of the table
        // forbids is skipped, and the reply is still Ok.
        sql.Execute($"INSERT OR IGNORE INTO complaints VALUES ({uid}, {request.Id("assaultId")}, {request.Id("replayId")}, {now})");
        // Runs after the insert, so the new row counts. The inner query skips the 50 highest
        // rowids and, as LIMIT -1 sets no limit, returns all the rest: of 51 rows the oldest goes.
        sql.Execute($"""
            DELETE FROM complaints WHERE rowid IN
              (SELECT rowid FROM complaints WHERE uid = {uid} ORDER BY rowid DESC LIMIT -1 OFFSET {MostComplaints})
            """);
        return Reply.Ok();
    });
}
