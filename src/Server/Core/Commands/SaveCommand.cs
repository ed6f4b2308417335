/*
 * Checks an uploaded archive against the length and checksum sent with it, builds a StoredSave
 * from the request's fields, and hands that to ProfileStore. Each refusal throws, so clan deposits
 * are booked only after the store has accepted the save.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Company;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>Stores an uploaded save once it has proved whole, current and the player's own.</summary>
public sealed class SaveCommand(ProfileStore profiles, AccountStore accounts, ClanDeposits deposits) : ICommand
{
    public CommandType Name => CommandType.save;

    /// <summary>
    /// An archive may use its whole limit; the 16 KiB on top leave room for the other fields.
    /// </summary>
    public int LargestRequest => StoredSave.LargestArchive + ICommand.UsualRequest;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var archive = request.File("data");
        // An empty upload is refused even if the request also gives its length as 0.
        if (archive.Length == 0 || archive.Length != request.Number<int>("length"))
            throw new CommandException("wrong length");
        if (BinaryHash.Hash(archive) != request.Number<int>("checksum"))
            throw new CommandException("wrong checksum");

        var save = new StoredSave
        {
            ProgressId = request.Text("progress_id"),
            Revision = request.Number<long>("revision"),
            Ts = request.Number<double>("ts"),
            DataVersion = request.Number<int>("data_version"),
            BuildNumber = request.Number<int>("build_number"),
            SaveIndex = request.Number<int>("save_index"),
            SaveFlags = (SaveFlags)request.Number<int>("save_flags"),
            Archive = archive,
        };
        var (uid, token) = (request.Account.Uid, request.Text("sessionToken"));
        // The session proof goes in as a callback, so the store decides when it runs; false from
        // the store becomes "obsolete revision".
        if (!await profiles.TryStoreAsync(uid, save, () => accounts.ProveSessionAsync(uid, token)))
            throw new CommandException("obsolete revision");

        await deposits.BookAsync(uid);

        // No server-side rule reads the player's significant events yet, so none counts as processed.
        return Reply.Ok(("result_index", -1));
    }
}
