/*
 * Plays both ends of a sign-in: as the client's service it logs in at once and hands out the data
 * for a proof, and as the server's verifier it accepts a proof whose key is the one fixed account.
 * Whether somebody is logged in is all the state it keeps.
 */
using Murvel.Client.Support;
using Murvel.Server.Support;
using Murvel.Shared.Network;

namespace Murvel.Tools.Playing;

/// <summary>An account that everybody has: signing in asks nothing, and only a server that was started for it believes that.</summary>
public sealed class TestSignIn() : AbstractSocialService(TypeSocial.Local, Name), ISignInVerifier
{
    /// <summary>As the server knows the provider.</summary>
    public const string Name = "local";

    private const string Account = "developer";

    private bool _isLoggedIn;

    public override void Init() => CallCompleteInitializeCallback();

    /// <summary>
    /// Empty before LoginSocial has run and again after LogoutSocial.
    /// </summary>
    public override string GetSocialId() => _isLoggedIn ? Account : string.Empty;

    public override void LoginSocial(Action<bool> onComplete)
    {
        _isLoggedIn = true;
        onComplete(true);
    }

    public override void LogoutSocial() => _isLoggedIn = false;

    public override bool IsLoggedIn() => _isLoggedIn;

    public override void GetSocialUserInfo(Action<IReadOnlyDictionary<string, object>?> onUserInfo) =>
        onUserInfo(new Dictionary<string, object> { ["name"] = Account });

    public override void ReportAchievementProgress(string id, double progress, Action<bool, string>? onComplete) => onComplete?.Invoke(true, string.Empty);

    /// <summary>
    /// The "social_auth_key" carries the same constant that VerifyAsync expects as a proof's key,
    /// so the two must change together.
    /// </summary>
    public override void EmitSocialAuthentication(Action<IReadOnlyDictionary<string, string>?> onAuthData) =>
        onAuthData(new Dictionary<string, string> { ["social"] = SocialName, ["social_uid"] = GetSocialId(), ["social_auth_key"] = Account });

    public Task<bool> VerifyAsync(SignInProof proof, CancellationToken late) => Task.FromResult(proof.Key == Account);
}
