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
    private const int RestoreRetries = 2;

    /// <summary>Ends the operation if the other progress goes on, for then the game starts anew with that.</summary>
    private IEnumerator ChooseProgress(ServerBindData bound)
    {
        var save = new ServerRawSaveData("", null);
        yield return GetServerSave(bound, found => save = found);
        if (save.Data is { } data)
            Patch(data, bound);

        var choice = new RestoreProgressDialogResult(Restore: false);
        yield return Choose(save.Data, chosen => choice = chosen);
        Log($"RestoreProgressDialog: complete restore({choice.Restore})");
        if (!choice.Single)
            yield return SetRestore(bound, save.Sdat, choice);
        if (!choice.Restore)
        {
            Log("Bind: OverrideProgress");
            yield break;
        }

        Log($"Bind: ReloadProgress IsCrossPlatform({game.IsCrossPlatform})");

        var progress = save.Data!; // The end of the operation clears what this routine holds.
        game.Lobby.ForceRebindPlatformSocial = game.IsCrossPlatform;
        _onComplete = null;
        Finish(SocialServiceResponse.Interrupt);
        game.ReloadProgress(progress);
    }

    private IEnumerator GetServerSave(ServerBindData bound, Action<ServerRawSaveData> onSave) => AskOther(
        bound, CommandType.get, new Dictionary<string, string?>(), SocialServiceResponse.FailedToGetRemoteRawSave, reply =>
        {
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
        game.RegisterUid(player.Text("uid"), $"remote_sdat_by_social,{Type},{provider.GetSocialId()}");
        if (player.Text("uid") != bound.Uid)
            game.Log.Warning("Social: ServerRawSave: Restore another progress by admin tool");
        (player["uid"], player["auth"], account["id"]) = (bound.Uid, bound.Auth, provider.GetSocialId());

        static RawNode Child(RawNode parent, string key)
        {
            if (parent.GetValueOrDefault(key) is not RawNode child)
                parent[key] = child = [];
            return child;
        }
    }

    /// <summary>The player is asked unless there is nothing to choose.</summary>
    private IEnumerator Choose(RawNode? server, Action<RestoreProgressDialogResult> onChoice)
    {
        if (server is null)
        {
            onChoice(new(Restore: false, Single: !game.IsSaveResetMode));
            yield break;
        }

        if (game.IsSaveResetMode || (game.Lobby.ForceRebindPlatformSocial && game.IsPlatformService(this)))
        {
            onChoice(new(Restore: false));
            yield break;
        }

        if (game.IsNullProgress || (game.IsSocialConnectExists && !game.IsCrossPlatform)) // The server has this progress under the other account.
        {
            onChoice(new(Restore: true, Single: true));
            yield break;
        }

        var choice = new Answer<RestoreProgressDialogResult>(game.Time, double.PositiveInfinity);
        if (game.ShowRestoreProgressDialog(server, isRestored => choice.Give(isRestored is { } restores ? new(restores) : null)))
        {
            yield return choice;
            if (choice.Value is { } chosen)
                onChoice(chosen);
            else
                Finish(SocialServiceResponse.Interrupt); // The player can link the account again.
        }
        else
        {
            Finish(SocialServiceResponse.FailedToGetRemoteRawSave);
        }
    }

    /// <summary>Gives both saves to the server, in case it was the wrong choice.</summary>
    private IEnumerator SetRestore(ServerBindData bound, string serverSave, RestoreProgressDialogResult choice) => AskOther(
        bound,
        CommandType.set_restore,
        new Dictionary<string, string?>
        {
            ["backup_context"] = $"social,{Type},{provider.GetSocialId()}",
            ["is_save_reset"] = game.IsSaveResetMode ? "true" : "false",
            ["restore_kind"] = choice.Restore ? "restore" : "overstore",
            ["uid_local"] = game.PlayerUid,
            ["sdat_local"] = game.LocalSdat,
            ["uid_remote"] = bound.Uid,
            ["sdat_remote"] = serverSave,
            ["uid_history"] = string.Join(";", game.UidHistory),
        },
        SocialServiceResponse.FailedToSetRestore,
        static reply => reply.IsOk());

    private IEnumerator AskOther(
        ServerBindData bound,
        CommandType command,
        IReadOnlyDictionary<string, string?> fields,
        SocialServiceResponse failure,
        Func<RawNode, bool> take)
    {
        for (var i = 0; i <= RestoreRetries; i++)
        {
            var reply = new Answer<RawNode>(game.Time, double.PositiveInfinity);
            game.RequestToBattleServer(bound, command, fields, reply.Give);
            yield return reply;
            if (Takes(reply.Value!))
                yield break;
        }

        Finish(failure);

        // A save from the server may be damaged, or of a later version.
        bool Takes(RawNode reply)
        {
            try
            {
                if (take(reply))
                    return true;
                Log($"{command}: error \"{reply.Text("error")}\"");
            }
            catch (Exception e) when (e is not OutOfMemoryException)
            {
                Log($"{command}: {e.Message}");
            }

            return false;
        }
    }
}
