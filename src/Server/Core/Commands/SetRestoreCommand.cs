using System.Text.Json.Nodes;
using Murvel.Shared.Network;

namespace Murvel.Server.Core;

/// <summary>Keeps both saves of a player who changed from one progress to another, in case it was the wrong one.</summary>
public sealed class SetRestoreCommand(ProfileStore profiles) : ICommand
{
    /// <summary>Characters of a save in Base64.</summary>
    private const int LongestSave = StoredSave.LargestArchive / 3 * 4;

    private const int LongestId = AccountStore.LongestName;
    private const int LongestList = 4096;

    private static readonly (string Name, int Longest)[] Fields =
    [
        ("backup_context", LongestList), ("is_save_reset", LongestId), ("restore_kind", LongestId), ("uid_local", LongestId),
        ("sdat_local", LongestSave), ("uid_remote", LongestId), ("sdat_remote", LongestSave), ("uid_history", LongestList),
    ];

    public CommandType Name => CommandType.set_restore;

    public Access Access => Access.Look;

    public int LargestRequest => 2 * LongestSave + ICommand.UsualRequest;

    public async Task<JsonObject> RunAsync(CommandRequest request)
    {
        var report = Fields.ToDictionary(field => field.Name, field => request.Text(field.Name, field.Longest));
        await profiles.StoreBackupAsync(request.Account.Uid, report);
        return Reply.Ok();
    }
}
