using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Client.Core;

/// <summary>Whether the server's save has to replace the local one, and why.</summary>
public sealed record SaveSyncReloadKind(string? Reason = null)
{
    public bool Reload => Reason != null;

    /// <summary>The revisions by which the local profile was kept.</summary>
    public string? Kept { get; private init; }

    /// <summary>
    /// The local profile is kept when the server's copy is one that it sent itself and nothing came after it. A revision is the
    /// progress's seconds of play; several may differ by a crash between a save and its confirmation.
    /// </summary>
    public static SaveSyncReloadKind Decide(PlayerData local, ServerSaveMeta server)
    {
        var (id, remote) = (local.IdUser ?? string.Empty, server.Revision);
        var progress = Player.GetProgressRevision(local);
        var isConfirmed = local.LastSaveRevision != 0 && local.LastStoredRevision != 0;
        var last = isConfirmed ? local.LastSaveRevision : remote;
        var stored = isConfirmed ? local.LastStoredRevision : remote;
        var tried = local.LastTryRevision;
        var history = local.LastHistoryRevisions;

        if (local.LastStoredRevision == 0 && id == server.ProgressId && remote > progress + 1)
            return new($"remote_revision_obsolete,{id},{progress}-???,{server.ProgressId},{remote}");
        if (id != server.ProgressId || (remote != tried && remote != stored && remote != last && !history.Contains(remote)))
            return new($"out_of_sync_with_remote,{id},{last}-{stored}/{tried}/[{string.Join(" ", history)}],{server.ProgressId},{remote}");
        if (remote > last)
            return new($"remote_revision,{id},{last}-{stored},{server.ProgressId},{remote}");
        return new() { Kept = $"{id}/{remote} -> {last}-{stored}" };
    }
}
