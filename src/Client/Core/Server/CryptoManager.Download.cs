/*
 * Downloads an account's save and reloads the game with it. LoadProgress sets the account and the
 * attempt counter that GetSdat uses, then resets the step and requires it. OnSdat finishes the
 * step only with a save that has content; anything else counts as a failed attempt.
 */
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <content>Replaces the progress by a copy from the server.</content>
public sealed partial class CryptoManager
{
    private const int MaxGetAttempts = 6;

    private AsyncValue<RawNode> _getSdat = null!;
    private AuthData _loadAccount = new(string.Empty, string.Empty);
    private int _getSaveRequestCounter;

    /// <summary>Downloads the save of an account and starts the game anew with it.</summary>
    public void LoadProgress(string uid, string auth)
    {
        _loadAccount = new AuthData(uid, auth);
        Log.Hide(uid, auth);
        _manager.ShowReloadProgress();
        _getSaveRequestCounter = 0;
        // Without an id nothing is requested, though the reload display has already been called
        // up.
        if (uid.Length == 0)
            return;

        _saveEnabled = false;
        _getSdat.Reset();
        _manager.AsyncDataUpdater.Require("on_get_sdat_for_reload", _getSdat, () => _manager.ReloadProgress(_getSdat.Value!));
    }

    private void GetSdat(AsyncValue<RawNode> step)
    {
        _getSaveRequestCounter++;
        _manager.RequestManager.RequestPostToJsonServer(
            UserUrls.Personal(_manager.ServerConfig.MainUrl, _loadAccount),
            CommandType.get,
            null,
            (success, reply) =>
            {
                if (!step.IsDone)
                    OnSdat(step, success, reply);
            },
            log: true);
    }

    private void OnSdat(AsyncValue<RawNode> step, bool success, RawNode reply)
    {
        if (success && reply.IsOk())
        {
            var text = reply.Text("data");
            // Stored as received, before parsing, so text that turns out unreadable is handed over
            // too.
            _manager.SaveSyncManager.StoreRemoteSdat(text);
            if (ParseDataFromString(text) is { Count: > 0 } save)
            {
                step.Finish(save);
                return;
            }
        }

        Log.Error($"GetSdat error \"{reply.Text("error", "unknown error")}\"");
        // GetSdat counts before it sends, so failures 1 to 5 reset the step directly and the sixth
        // shows the message. The counter isn't set back there, so each later failure shows the
        // message again.
        if (_getSaveRequestCounter < MaxGetAttempts)
            step.Reset();
        else
            _manager.SystemMessage.ShowConnectionNotFound(step.Reset);
    }

    /// <summary>An empty tree for a save that can't be read.</summary>
    private RawNode ParseDataFromString(string text)
    {
        // Compressed text is tried first; a format or argument error leads to a second try as
        // plain Base64. If that fails likewise, the empty result makes OnSdat treat the reply as
        // failed.
        try
        {
            return JSONUtil.ReadJsonText(CryptoApi.DecompressBase64Alloc(text, limitCheck: false));
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            Log.Exception(e);
        }

        try
        {
            return JSONUtil.ReadJsonText(CryptoApi.DecodeBase64Alloc(text));
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            Log.Exception(e);
            return [];
        }
    }
}
