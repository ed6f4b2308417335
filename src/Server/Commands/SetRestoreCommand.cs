using System.Text.Json.Nodes;
using Murvel.Server.Storage;
using Murvel.Shared.Network;

namespace Murvel.Server.Commands;

/// <summary>Keeps both saves of a player who changed from one progress to another, in case it was the wrong one.</summary>
public sealed class SetRestoreCommand(ProfileStore profiles) : ICommand
{
    private static readonly string[] Fields =
    [
        "backup_context", "is_save_reset", "restore_kind", "uid_local", "sdat_local", "uid_remote", "sdat_remote", "uid_history",
    ];

    public CommandType Name => CommandType.set_restore;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        await profiles.StoreBackupAsync(request.Account.Uid, Fields.ToDictionary(field => field, request.Text));
        return Reply.Ok();
    }
}
