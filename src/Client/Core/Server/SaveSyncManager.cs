/*
 * Builds a chain of three steps in CreateServerGetMeta: ask the server for its save's progress id
 * and revision, decide by them whether to reload, and reduce that decision to a bool. The fields
 * hold these steps, so CreateServerGetMeta has to run before DisableSaveSyncOnReload or
 * SendSetRestore. Callers hand in the two raw saves along the way; they play no part in the
 * decision and go out only with the report that SendSetRestore queues. A request that fails leaves
 * its step unfinished and offers the player a retry.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>
/// At start, compares the local profile with the server's copy. When the copy has to replace it, the game is loaded anew and the
/// server receives both saves as a backup.
/// </summary>
public sealed class SaveSyncManager(IGameHost manager)
{
    /// <summary>
    /// All five are null until CreateServerGetMeta has run; the step callbacks then read their
    /// inputs through them.
    /// </summary>
    private AsyncValue<UserUrls> _getUserUrls = null!;
    private AsyncValue<ProfileData> _getProfileData = null!;
    private AsyncValue<ServerSaveMeta> _getServerSaveMeta = null!;
    private AsyncValue<SaveSyncReloadKind> _getServerSaveReload = null!;
    /// <summary>
    /// Kept apart from the decision: DisableSaveSyncOnReload can set this to false while
    /// _getServerSaveReload still holds its reason.
    /// </summary>
    private AsyncValue<bool> _getSaveSyncReload = null!;

    /// <summary>The account for which the server was asked.</summary>
    public string UidOfGetMeta { get; private set; } = string.Empty;

    /// <summary>The local save as its file had it.</summary>
    public string RawLocalSdat { get; private set; } = string.Empty;

    /// <summary>The save that was downloaded last.</summary>
    public string RawRemoteSdat { get; private set; } = string.Empty;

    private MaskedLog Log => manager.RequestManager.Log;

    /// <summary>Gives the step that tells whether the server's copy must replace the local profile.</summary>
    public AsyncValue<bool> CreateServerGetMeta(
        AsyncValue<UserUrls> getUserUrls, AsyncValue<ProfileData> getProfileData, AsyncValue getSocialInitialBind)
    {
        (_getUserUrls, _getProfileData) = (getUserUrls, getProfileData);
        // The social bind is listed for its order alone; its value isn't read. GetServerSaveMeta
        // takes the player's UID when it runs, so it matters what has finished before.
        _getServerSaveMeta = new("server_get_meta", GetServerSaveMeta, null, getUserUrls, getSocialInitialBind);
        _getServerSaveReload = new("get_server_save_reload", GetServerSaveReload, null, _getServerSaveMeta, getProfileData);
        _getSaveSyncReload = new(
            "get_server_save_reload_result", step => step.Finish(_getServerSaveReload.Value!.Reload), null, _getServerSaveReload);
        return _getSaveSyncReload;
    }

    public void StoreLocalSdat(string text) => RawLocalSdat = text;

    public void StoreRemoteSdat(string text) => RawRemoteSdat = text;

    /// <summary>The game that is created after a reload doesn't load anew once more.</summary>
    public void DisableSaveSyncOnReload() => _getSaveSyncReload.Value = false;

    /// <summary>Reports the reload that this start decided; none if there was none.</summary>
    public AsyncValue? SendSetRestore()
    {
        // Also covers a decision that hasn't been made yet, since a null value doesn't match the
        // pattern.
        if (_getServerSaveReload.Value is not { Reload: true })
            return null;

        var report = new AsyncValue("save_sync_set_restore", GetSetRestore, null);
        manager.AsyncDataUpdater.Require(report);
        return report;
    }

    private void GetServerSaveMeta(AsyncValue<ServerSaveMeta> step)
    {
        // Leaves the step unfinished and the UID as it was: there is nobody to ask.
        if (!manager.UsesServer)
            return;

        Log.Info("SaveSync: ServerSaveMeta: start");
        // Noted before the request, because the report later sends it as "uid_local" beside the
        // PlayerUid of that moment as "uid_remote", and the two may differ by then.
        UidOfGetMeta = manager.PlayerUid;
        manager.RequestManager.RequestPostToJsonServer(
            _getUserUrls.Value!.UrlServer, CommandType.get_meta, null, (success, reply) => OnMeta(step, success, reply), log: true);
    }

    private void OnMeta(AsyncValue<ServerSaveMeta> step, bool success, RawNode reply)
    {
        // A reply that comes after the step is done is dropped; it would otherwise finish the step
        // again or show a connection message for nothing.
        if (step.IsDone)
            return;

        // A failed request counts as an empty result whatever its reply says, so it ends in the
        // default case together with unknown results.
        switch (success ? reply.Text("result") : string.Empty)
        {
            case "ok":
                step.Finish(new ServerSaveMeta(reply.Text("progress_id"), reply.Number("revision")));
                Log.Info("SaveSync: ServerSaveMeta: ok complete");
                break;
            // An answer, not an error: the account has no save on the server, so the step finishes
            // and there is no retry.
            case "no meta":
                step.Finish(ServerSaveMeta.None);
                Log.Info("SaveSync: ServerSaveMeta: nodata complete");
                break;
            default:
                Log.Info($"SaveSync: ServerSaveMeta: error \"{reply.Text("error")}\"");
                AskToRetry(step);
                break;
        }
    }

    private void GetServerSaveReload(AsyncValue<SaveSyncReloadKind> step)
    {
        var (local, server) = (_getProfileData.Value!.Player, _getServerSaveMeta.Value!);
        // Comes first, so a reset keeps the local profile even against a newer save on the server.
        // The mode is cleared before the step finishes, so that it counts for this one decision.
        if (manager.IsSaveReset)
        {
            Log.Info("SaveSync: \"store local\" SaveReset");
            manager.ClearSaveResetMode();
            step.Finish(new SaveSyncReloadKind());
            return;
        }

        // Has to precede Decide, which compares progress ids and revisions and has no case for a
        // server without a save.
        if (server.NoData)
        {
            Log.Info("SaveSync: \"no data\"");
            step.Finish(new SaveSyncReloadKind());
            return;
        }

        // With equal progress ids, last save 120, last stored 100 and an empty history, a server
        // revision of 100 keeps the local profile. 150 gives "out_of_sync_with_remote", unless 150
        // was also the last one tried: then it is known but above 120, which gives
        // "remote_revision".
        var decision = SaveSyncReloadKind.Decide(local, server);
        Log.Info(decision.Reload
            ? $"SaveSync: ReloadProgress \"{decision.Reason}\""
            : $"SaveSync: \"store local\" {decision.Kept}");
        step.Finish(decision);
    }

    private void GetSetRestore(AsyncValue step)
    {
        // Both saves are sent as they were last stored here, and are empty strings if nobody
        // stored them. The reason exists because SendSetRestore makes this step only for a
        // decision to reload.
        var report = new Dictionary<string, string?>
        {
            ["backup_context"] = "save_sync," + _getServerSaveReload.Value!.Reason,
            ["is_save_reset"] = manager.IsSaveReset ? "true" : "false",
            ["restore_kind"] = "restore",
            ["uid_local"] = UidOfGetMeta,
            ["sdat_local"] = RawLocalSdat,
            ["uid_remote"] = manager.PlayerUid,
            ["sdat_remote"] = RawRemoteSdat,
            ["uid_history"] = string.Join(";", manager.AuthenticationManager.GetUidHistory()),
        };
        manager.RequestManager.RequestPostToJsonServer(
            manager.UserUrls.UrlServer, CommandType.set_restore, report, (success, reply) => OnSetRestore(step, success, reply), log: true);
    }

    private void OnSetRestore(AsyncValue step, bool success, RawNode reply)
    {
        if (step.IsDone)
            return;

        if (success && reply.IsOk())
        {
            step.Finish();
            Log.Info("SaveSync: GetSetRestore: complete data sent");
            return;
        }

        Log.Info($"SaveSync: GetSetRestore: error \"{reply.Text("error")}\"");
        AskToRetry(step);
    }

    /// <summary>
    /// The step itself isn't finished, so no decision is ever made from a failed reply; its Reset
    /// is handed over as the message's callback.
    /// </summary>
    private void AskToRetry(AsyncValue step) => manager.SystemMessage.ShowConnectionNotFound(step.Reset);
}
