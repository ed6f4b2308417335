using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>Stands in where there is no provider: it has an empty identity, and no login of it counts.</summary>
public sealed class LocalSocialService() : AbstractSocialService(TypeSocial.Local, "local")
{
    private bool _isLoggedIn;

    public override void Init() => CallCompleteInitializeCallback();

    public override string GetSocialId() => string.Empty;

    public override void LoginSocial(Action<bool> onComplete)
    {
        _isLoggedIn = true;
        onComplete(false);
    }

    public override void LogoutSocial() => _isLoggedIn = false;

    public override bool IsLoggedIn() => _isLoggedIn;

    public override void GetSocialUserInfo(Action<IReadOnlyDictionary<string, object>?> onUserInfo) =>
        onUserInfo(new Dictionary<string, object>());

    public override void ReportAchievementProgress(string id, double progress, Action<bool, string>? onComplete) =>
        onComplete?.Invoke(_isLoggedIn, _isLoggedIn ? string.Empty : "Not connected to Local");

    public override void EmitSocialAuthentication(Action<IReadOnlyDictionary<string, string>?> onAuthData) =>
        onAuthData(new Dictionary<string, string> { ["social"] = SocialName, ["social_uid"] = GetSocialId(), ["social_auth_key"] = string.Empty });
}
