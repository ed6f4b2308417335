using System.Globalization;
using Murvel.Client.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>Signs in with a platform's game service, which asks the player by itself, and only once in a run.</summary>
public sealed class GcSocialService(GameManager manager, IGameCenter sdk) : AbstractSocialService(TypeSocial.GameCenter, "gc")
{
    public override bool AsksPlayer => true;

    public override void Init()
    {
        if (IsLoggedIn() || manager.Lobby.HasGameCenterAnswered)
            CallCompleteInitializeCallback();
        else
            Connect(_ => CompleteInitialize?.Invoke());
    }

    public override bool IsLoggedIn() => sdk.IsAuthenticated;

    public override string GetSocialId() => IsLoggedIn() ? sdk.LegacyPlayerId : string.Empty;

    public override void LogoutSocial()
    {
    }

    public override void LoginSocial(Action<bool> onComplete)
    {
        if (IsLoggedIn() || manager.Lobby.HasGameCenterAnswered)
            onComplete(IsLoggedIn());
        else
            Connect(onComplete);
    }

    public override void GetSocialUserInfo(Action<IReadOnlyDictionary<string, object>?> onUserInfo) => onUserInfo(
        IsLoggedIn() ? new Dictionary<string, object> { ["gc_id"] = GetSocialId(), ["gc_name"] = sdk.PlayerName } : null);

    public override void ReportAchievementProgress(string id, double progress, Action<bool, string>? onComplete)
    {
        if (!IsLoggedIn())
        {
            onComplete?.Invoke(false, "Not connected to GameCenter");
            return;
        }

        sdk.ReportProgress(id, progress, manager.TakeAnswer<bool>(isReported => onComplete?.Invoke(isReported, isReported
            ? string.Empty
            : string.Create(CultureInfo.InvariantCulture, $"Failure report progress '{progress}' for achievement '{id}'"))));
    }

    public override void EmitSocialAuthentication(Action<IReadOnlyDictionary<string, string>?> onAuthData)
    {
        if (IsLoggedIn())
            sdk.GenerateVerificationSignature(manager.TakeAnswer<GameCenterSignatureResult>(result => onAuthData(Prove(result))));
        else
            onAuthData(null);
    }

    private Dictionary<string, string>? Prove(GameCenterSignatureResult result) => !result.IsSuccess ? null : new()
    {
        ["social"] = SocialName,
        ["social_uid"] = GetSocialId(),
        ["salt"] = Convert.ToBase64String(result.Salt),
        ["social_auth_key"] = Convert.ToBase64String(result.Signature),
        ["timestamp"] = result.Timestamp.ToString(CultureInfo.InvariantCulture),
        ["new_social_id"] = sdk.PlayerId,
        ["public_key_url"] = result.PublicKeyUrl,
    };

    private void Connect(Action<bool> onEnd) => sdk.Connect(manager.TakeAnswer<GameCenterConnectResult>(result =>
    {
        manager.Lobby.HasGameCenterAnswered = true;
        if (result.IsConnected)
            manager.LogInfo("gamecenter auth success. legacy id:" + sdk.LegacyPlayerId);
        else
            manager.Stage.Log.Error("auth failed with error:" + result.Error);
        onEnd(result.IsConnected);
    }));
}
