/*
 * Signs in by a request id that ConnectionRequestCache holds. LoginSocial either opens the dialog
 * with a new id or, while the cached one still stands, asks the server at once. Both ways end in a
 * callback telling whether _telegramId is filled, and that one string is the whole login state:
 * the user info and authentication calls answer null until it is set.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Platform.Storage;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>
/// Links a messenger account: the player shows a one-time request id to the game's bot, and the game's server then tells which
/// account that was.
/// </summary>
public sealed class TelegramSocialService(IGameHost manager, Preferences preferences, ITelegramDialog dialog)
    : AbstractSocialService(TypeSocial.Telegram, "telegram")
{
    private readonly ConnectionRequestCache _connectionCache = new(preferences, manager.TsNow.Now);
    private string _telegramId = string.Empty;
    private Action<bool>? _onConnectCallback;

    public override bool AsksPlayer => true;

    /// <summary>
    /// There is nothing to prepare, so completion is reported within the call itself.
    /// </summary>
    public override void Init() => CallCompleteInitializeCallback();

    public override string GetSocialId() => _telegramId;

    public override bool IsLoggedIn() => _telegramId.Length > 0;

    /// <summary>The next login may be that of another account.</summary>
    public override void LogoutSocial() => _telegramId = string.Empty;

    public override void LoginSocial(Action<bool> onComplete)
    {
        // An earlier login is reused without any request, so LogoutSocial must come first to
        // switch accounts.
        if (IsLoggedIn())
        {
            onComplete(true);
            return;
        }

        // Stored because the answer arrives later, through the dialog or the server's reply.
        _onConnectCallback = onComplete;
        var now = manager.TsNow.Now;
        // False means that the cached id is still usable, so the server is asked about it without
        // showing the dialog again.
        if (!_connectionCache.TryInvalidate(now))
        {
            RequestTelegramId();
            return;
        }

        _connectionCache.Generate(now);
        ShowConnectionDialog();
    }

    public override void GetSocialUserInfo(Action<IReadOnlyDictionary<string, object>?> onUserInfo) =>
        onUserInfo(IsLoggedIn() ? new Dictionary<string, object> { ["telegram_id"] = _telegramId } : null);

    public override void EmitSocialAuthentication(Action<IReadOnlyDictionary<string, string>?> onAuthData)
    {
        if (IsLoggedIn())
            PassSocialAuth(onAuthData);
        else
            onAuthData(null);
    }

    /// <summary>The messenger has no achievements.</summary>
    public override void ReportAchievementProgress(string id, double progress, Action<bool, string>? onComplete) =>
        onComplete?.Invoke(true, string.Empty);

    private void PassSocialAuth(Action<IReadOnlyDictionary<string, string>?> onAuthData) =>
        onAuthData(new Dictionary<string, string> { ["social"] = SocialName, ["social_uid"] = _telegramId });

    private void ShowConnectionDialog()
    {
        manager.RequestManager.Log.Info("Telegram dialog shown");
        dialog.Show(_connectionCache.RequestGuid, OnDialogCallback);
    }

    private void OnDialogCallback(bool isOk)
    {
        manager.RequestManager.Log.Info($"On window result <is ok>:{isOk}");
        if (isOk)
        {
            RequestTelegramId();
            return;
        }

        // Drops the refused id, so the next login starts with a new one and shows the dialog.
        _connectionCache.Invalidate();
        _onConnectCallback?.Invoke(false);
    }

    private void RequestTelegramId()
    {
        dialog.SetInProgress(true);
        manager.RequestManager.RequestGetToJsonServer(
            manager.UserUrls.AuthUrl,
            $"{CommandTypeDescription.GetRequest(CommandType.telegramidget)}?guid={_connectionCache.RequestGuid}",
            OnGetTelegramIdResponse,
            log: true);
    }

    /// <summary>A request id serves once, whatever the answer.</summary>
    private void OnGetTelegramIdResponse(bool isOk, RawNode reply)
    {
        dialog.SetInProgress(false);
        _connectionCache.Invalidate();
        // On failure the id stays empty, as LoginSocial gets this far only when logged out. A
        // successful reply with an empty id therefore also reports false.
        if (isOk)
            _telegramId = reply.Text("id");
        _onConnectCallback?.Invoke(IsLoggedIn());
    }
}
