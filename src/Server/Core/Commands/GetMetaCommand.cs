/*
 * Looks the save up by the account's uid and sends only its progress id and revision, not the
 * archive; without a save the result is "no meta", not an error.
 */
using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Tells which save the server holds.</summary>
public sealed class GetMetaCommand(ProfileStore profiles) : ICommand
{
    public CommandType Name => CommandType.get_meta;

    public async Task<JsonObject> RunAsync(CommandRequest request) =>
        await profiles.FindAsync(request.Account.Uid) is { } save
            ? Reply.Ok(("progress_id", save.ProgressId), ("revision", save.Revision))
            : Reply.Result("no meta");
}
