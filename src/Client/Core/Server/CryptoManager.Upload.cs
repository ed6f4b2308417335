/*
 * Sends the last local save to the server, again and again until it is stored or given up.
 * OnUpdate calls StartUpload, which fills _sendData and opens a RequestScope; SendSave posts it,
 * and OnSaveReply leads to OnSaveStored or to OnSaveFailure, which may come back to SendSave
 * through RetryLater. _saveRequest is the shared state: while it is set OnUpdate begins no other
 * upload, and a late callback compares its own scope with it. TrySendSaveSync takes a separate,
 * blocking way at exit.
 */
using System.Collections;
using Murvel.Model.Core;
using Murvel.Platform.Routines;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <content>Uploads: one at a time, tried again after failures.</content>
public sealed partial class CryptoManager
{
    private const string UploadMoment = "send_save";

    /// <summary>
    /// Filled once per upload, so a retry posts the same fields and files.
    /// </summary>
    private readonly SaveUpload _sendData = new();
    private RequestScope? _saveRequest;

    private void StartUpload(Player player, bool deadline)
    {
        PrepareSendData(player, player.DemandingSave.StartSaveTry(_save.SavedSaveSetups), deadline);
        SendSave();
    }

    private void PrepareSendData(Player player, SaveFlags flags, bool deadline)
    {
        _sendData.Fill(_save, LocalSaveSystem.GetArchiveBufferAlloc(), flags, AppVersion.BuildNumber);
        _saveRequest = new RequestScope(_manager.UserUrls.UrlV2Server, player, deadline);
    }

    private void SendSave()
    {
        if (_saveRequest is not { } scope || !_manager.UsesServer || _manager.IsSessionExpired)
            return;

        _manager.PerformanceTracker.StartMoment(UploadMoment, string.Empty, null);
        _manager.RequestManager.RequestPostToJsonServer(
            scope.UrlServer,
            CommandType.save,
            _sendData.Fields,
            _sendData.Files,
            (success, reply) => OnSaveReply(scope, success, !success || !reply.IsOk(), reply),
            log: false);
    }

    private void OnSaveReply(RequestScope scope, bool complete, bool failed, RawNode reply)
    {
        if (_saveRequest != scope)
            return; // It was given up, for another game or a new upload.

        // Once the player has changed, the reply settles nothing for either one: no event is
        // processed and no demand is marked.
        if (!_saveEnabled || _manager.Player != scope.Player)
            FinishSaveRequest();
        else if (failed)
            OnSaveFailure(scope, complete, reply.Text("error"));
        else
            OnSaveStored(scope.Player, (int)reply.Number("result_index"));
    }

    private void OnSaveStored(Player player, int resultIndex)
    {
        if (resultIndex >= 0)
            player.SignificantEventSystem.EventProcessed(resultIndex);
        player.DemandingSave.SetStored();
        FinishSaveRequest();
    }

    private void OnSaveFailure(RequestScope scope, bool complete, string error)
    {
        Log.Info("CryptoManager: /save error: " + error);
        // Only an exchange without success moves the timeout on; a reply that merely isn't OK
        // leaves it.
        if (!complete)
            _manager.RequestManager.Timeout.SetNextTimeoutStage();

        var rules = scope.Player.DemandingSave.Description;
        scope.SaveRequestFailCounter++;
        // The counter is already raised here: with 3 allowed, failures 1 to 3 are retried and the
        // 4th ends the upload. A deadline upload has no such limit.
        if (scope.DeadLine || scope.SaveRequestFailCounter <= rules.FailedSaveRequestsMaxAllowedCount)
        {
            Run(RetryLater(scope, rules.SaveTryDelay));
            return;
        }

        Log.Error($"CryptoManager: /save failed. tries ended {scope.SaveRequestFailCounter}/{rules.FailedSaveRequestsMaxAllowedCount}");
        scope.Player.DemandingSave.SetFailedToStore();
        FinishSaveRequest();
    }

    private void FinishSaveRequest()
    {
        _manager.PerformanceTracker.CompleteMoment(UploadMoment, string.Empty, null);
        _saveRequest = null;
    }

    private IEnumerator RetryLater(RequestScope scope, int seconds)
    {
        yield return Wait.Seconds(seconds);
        if (_saveRequest != scope)
            yield break;

        // Only an overdue save comes here so often; the game waits for it, and the player should know why.
        var max = scope.Player.DemandingSave.Description.FailedSaveRequestsMaxAllowedCount;
        // With this message the next post waits for the player's retry; if one is already shown,
        // the post goes out at once.
        if (scope.SaveRequestFailCounter > max && !_manager.SystemMessage.IsShown)
            _manager.SystemMessage.ShowConnectionNotFound(SendSave);
        else
            SendSave();
    }

    /// <summary>
    /// SaveWithinExit calls this after SaveNow, so the buffer holds the newest save. It also gives
    /// false while another upload is on its way.
    /// </summary>
    private bool TrySendSaveSync()
    {
        if (!_manager.UsesServer || _manager.IsSessionExpired || _saveRequest is not null || !_save.BufferSerializedStatus
            || _manager.Player is not { Description.SyncSaveEnabled: true } player)
            return false;

        PrepareSendData(player, SaveFlags.None, deadline: false);
        player.DemandingSave.RememberSentRevision();
        try
        {
            return BlockingSaveUpload.Send(_saveRequest!.UrlServer, _sendData, _manager.SessionToken, Log);
        }
        finally
        {
            // Also after an exception: left set, it would keep OnUpdate from starting another
            // upload.
            _saveRequest = null;
        }
    }
}
