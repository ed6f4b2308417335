/*
 * Settles which progress goes on when the account leads to another one than is played.
 * ChooseProgress loads the server's save, corrects its identity, decides by rule or asks the
 * player, and sends both saves to the server where both count. It returns to Bind only if this
 * device's progress stays; otherwise it ends the operation and reloads the game with the server's
 * save. A step that fails calls Finish, which stops the whole operation, so the lines after a step
 * can rely on its result.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Shared.AbFilters;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Analytics;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <content>The account belongs to another progress than the one that is played.</content>
public sealed partial class SocialService
{
    /// <summary>
    /// Tries after the first one, so a request is sent at most three times.
    /// </summary>
    private const int RestoreRetries = 2;

    /// <summary>Ends the operation if the other progress goes on, for then the game starts anew with that.</summary>
    private IEnumerator ChooseProgress(ServerBindData bound)
    {
        var save = new ServerRawSaveData("", null);
        yield return GetServerSave(bound, found => save = found);
        Log("ServerRawSave: complete");
        if (save.Data is { } data)
            Patch(data, bound);
        game.Log.Info("Social: ServerPatchSave: complete");

        Log("RestoreProgressDialog: start");
        var choice = Decide(save.Data);
        // The save can't be null here, since Decide settles that case itself.
        if (choice is null)
            yield return AskPlayer(save.Data!, chosen => choice = chosen);
        // Comes before either progress is replaced, so that the server has both copies by then.
        yield return SetRestore(bound, save.Sdat, choice!);
        // Back in Bind the account still leads elsewhere, which makes it bind the account to this
        // device's progress.
        if (!choice!.Restore)
        {
            Log("Bind: OverrideProgress");
            yield break;
        }

        Log($"Bind: ReloadProgress IsCrossPlatform({game.IsCrossPlatform})");

        var progress = save.Data!; // The end of the operation clears what this routine holds.
        // After a restore through a cross-platform account, the platform's own account may still
        // lead to the old progress. With this flag Decide keeps the restored one when that account
        // is bound next, and SetBindData then clears the flag.
        game.Lobby.ForceRebindPlatformSocial = game.IsCrossPlatform;
        FinishByInterruption();
        game.ReloadProgress(progress);
    }

    private IEnumerator GetServerSave(ServerBindData bound, Action<ServerRawSaveData> onSave) => AskOther(
        "ServerRawSave", bound, CommandType.get, new Dictionary<string, string?>(), SocialServiceResponse.FailedToGetRemoteRawSave, reply =>
        {
            // A missing save is a good answer and gives null data. Any other error counts as a
            // failed try.
            var isMissing = reply.Text("error") == "missing";
            if (!isMissing && !reply.IsOk())
                return false;
            var sdat = reply.Text("data");
            onSave(new ServerRawSaveData(sdat, isMissing ? null : ProfileDataHelper.ConvertSdatToJson(sdat)));
            return true;
        });

    /// <summary>The save belongs to this account from now on, whatever is written in it.</summary>
    private void Patch(RawNode save, ServerBindData bound)
    {
        var player = Child(save, "player");
        var account = Child(Child(player, "social_connect"), game.UserData.DataId);
        // Has to run before the assignment below, while the save still holds the uid it came with.
        game.RegisterUid(player.Text("uid"), $"remote_sdat_by_social,{Type},{provider.GetSocialId()}");
        if (player.Text("uid") == bound.Uid && player.Text("auth") == bound.Auth && account.Text("id") == provider.GetSocialId())
            return;
        game.Log.Warning("Social: ServerRawSave: Restore another progress by admin tool");
        (player["uid"], player["auth"], account["id"]) = (bound.Uid, bound.Auth, provider.GetSocialId());

        // Puts a new node into the parent if the key is missing or holds something else, so that
        // what is written to the child ends up in the save.
        static RawNode Child(RawNode parent, string key)
        {
            if (parent.GetValueOrDefault(key) is not RawNode child)
                parent[key] = child = [];
            return child;
        }
    }

    /// <returns>None if the player has to choose.</returns>
    private RestoreProgressDialogResult? Decide(RawNode? server)
    {
        // The first case that fits wins, so the order counts. Without a server save there is
        // normally nothing to back up, but in save reset mode the choice isn't marked as single
        // and SetRestore still sends its report.
        if (server is null)
            return Keep("remote no data", isSingle: !game.IsSaveResetMode);
        if (game.IsSaveResetMode)
            return Keep("save reset mode");
        // Only for the platform's own service; another provider's account goes on to the cases
        // below.
        if (game.Lobby.ForceRebindPlatformSocial && game.IsPlatformService(this))
            return Keep("force rebind platform social from restored crossplatform social mode");
        if (game.IsNullProgress)
            return TakeServers("local no data");

        Log($"RestoreProgressDialog: info IsSocialConnectExists({game.IsSocialConnectExists}) IsCrossPlatform({game.IsCrossPlatform})");
        return game.IsSocialConnectExists && !game.IsCrossPlatform // The server has this progress under the other account.
            ? TakeServers("local already connected to another social")
            : null;

        // Not single unless told so, which makes SetRestore send both saves before the server's is
        // overridden.
        RestoreProgressDialogResult Keep(string reason, bool isSingle = false)
        {
            Log($"RestoreProgressDialog: complete {reason}. restore(permanent False) overstore(True)");
            return new(Restore: false, isSingle);
        }

        // Marked as single, so no backup of this device's progress is sent.
        RestoreProgressDialogResult TakeServers(string reason)
        {
            Log($"RestoreProgressDialog: complete {reason}. restore(True) overstore(permanent False)");
            return new(Restore: true, Single: true);
        }
    }

    private IEnumerator AskPlayer(RawNode server, Action<RestoreProgressDialogResult> onChoice)
    {
        // Waits without a limit, since the player may think for as long as they like.
        var choice = new Answer<RestoreProgressDialogResult>(game.Time, double.PositiveInfinity);
        // The dialog answers true for the server's progress, false for this device's, and null if
        // no choice was made. If it can't be shown, the operation ends as a failure.
        if (!game.ShowRestoreProgressDialog(server, isRestored => choice.Give(isRestored is { } restores ? new(restores) : null)))
        {
            Log("RestoreProgressDialog: failed");
            Finish(SocialServiceResponse.FailedToGetRemoteRawSave);
            yield break;
        }

        yield return choice;
        if (choice.Value is { } chosen)
        {
            Log($"RestoreProgressDialog: complete restore({chosen.Restore}) overstore({!chosen.Restore})");
            onChoice(chosen);
        }
        else
        {
            Finish(SocialServiceResponse.Interrupt); // The player can link the account again.
        }
    }

    /// <summary>Gives both saves to the server, in case it was the wrong choice.</summary>
    private IEnumerator SetRestore(ServerBindData bound, string serverSave, RestoreProgressDialogResult choice)
    {
        const string Step = "GetSetRestoreSdat";
        if (choice.Single)
        {
            Log($"{Step}: start");
            Log($"{Step}: complete single progress");
            yield break;
        }

        // Describes the choice together with both progresses. If the player takes the server's,
        // restore_kind is "restore"; if they keep this device's, it is "overstore".
        var fields = new Dictionary<string, string?>
        {
            ["backup_context"] = $"social,{Type},{provider.GetSocialId()}",
            ["is_save_reset"] = game.IsSaveResetMode ? "true" : "false",
            ["restore_kind"] = choice.Restore ? "restore" : "overstore",
            ["uid_local"] = game.PlayerUid,
            ["sdat_local"] = game.LocalSdat,
            ["uid_remote"] = bound.Uid,
            ["sdat_remote"] = serverSave,
            ["uid_history"] = string.Join(";", game.UidHistory),
        };
        yield return AskOther(Step, bound, CommandType.set_restore, fields, SocialServiceResponse.FailedToSetRestore, static reply => reply.IsOk());
        Log($"{Step}: complete data sent");
    }

    /// <summary>
    /// Sends a command in the name of the other progress, with its uid and key, until the reply is
    /// accepted or the tries run out. Unlike AskServer it needs no new proof from the provider.
    /// </summary>
    private IEnumerator AskOther(
        string step,
        ServerBindData bound,
        CommandType command,
        IReadOnlyDictionary<string, string?> fields,
        SocialServiceResponse failure,
        Func<RawNode, bool> take)
    {
        for (var i = 0; i <= RestoreRetries; i++)
        {
            Log($"{step}: start");
            var reply = new Answer<RawNode>(game.Time, double.PositiveInfinity);
            game.RequestToBattleServer(bound, command, fields, reply.Give);
            yield return reply;
            // The wait has no limit, so the routine goes on only with a reply, and the value is
            // there.
            if (Takes(reply.Value!))
                yield break;
        }

        Log($"{step}: failed");
        Finish(failure);

        // A save from the server may be damaged, or of a later version.
        bool Takes(RawNode reply)
        {
            // An exception from reading the reply counts as a failed try and leads to the next
            // request. Running out of memory is let through, as another try wouldn't help.
            try
            {
                if (take(reply))
                    return true;
                Log($"{step}: error \"{reply.Text("error")}\"");
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                Log($"{step}: error \"{e.Message}\"");
            }

            return false;
        }
    }
}
