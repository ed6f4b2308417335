using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>Signs in with the account of a store. Who refuses is told what it is for, and asked once more.</summary>
public sealed class AmazonSocialService(GameManager manager, IStoreAccount sdk) : AbstractSocialService(TypeSocial.Amazon, "amazon")
{
    private readonly AmazonPluginFacade _pluginFacade = new(manager, sdk);

    private string? _cachedToken;
    private UserInfo? _cachedUserInfo;

    private bool IsProfileCached => _cachedToken is { Length: > 0 } && _cachedUserInfo is not null;

    public override bool AsksPlayer => true;

    public override void Init()
    {
        if (IsLoggedIn())
        {
            CallCompleteInitializeCallback();
            return;
        }

        _pluginFacade.Auth(isAuthed =>
        {
            if (isAuthed)
                CacheTokenAndUserInfo(_ => CompleteInitialize?.Invoke());
            else
                AskAgain(_ => CompleteInitialize?.Invoke());
        });
    }

    public override bool IsLoggedIn() => _pluginFacade.IsAuthed;

    public override string GetSocialId() => _cachedUserInfo?.Id ?? string.Empty;

    public override void LoginSocial(Action<bool> onComplete)
    {
        if (IsLoggedIn())
            onComplete(true);
        else
            AskAgain(onComplete);
    }

    /// <summary>The next account is another one.</summary>
    public override void LogoutSocial()
    {
        (_cachedToken, _cachedUserInfo) = (null, null);
        _pluginFacade.SignOut();
    }

    public override void GetSocialUserInfo(Action<IReadOnlyDictionary<string, object>?> onUserInfo) => WithProfile(
        (_, info) => onUserInfo(new Dictionary<string, object>
        {
            ["amazon_id"] = info.Id, ["amazon_name"] = info.Name, ["amazon_email"] = info.Email,
        }),
        () => onUserInfo(null));

    public override void EmitSocialAuthentication(Action<IReadOnlyDictionary<string, string>?> onAuthData) => WithProfile(
        (token, info) => onAuthData(new Dictionary<string, string>
        {
            ["social"] = SocialName, ["social_uid"] = info.Id, ["social_auth_key"] = token,
        }),
        () => onAuthData(null));

    /// <summary>The store has no achievements.</summary>
    public override void ReportAchievementProgress(string id, double progress, Action<bool, string>? onComplete) =>
        onComplete?.Invoke(true, string.Empty);

    /// <summary>Either button leads to the login.</summary>
    private void AskAgain(Action<bool> onComplete)
    {
        if (manager.AndroidBuddy is { } alert)
            new SocialAlert(alert, term => term.ToLocalized(), (_, context) => LogIn(((LoginContext)context!).OnLogin)).Show(new LoginContext(onComplete));
        else
            LogIn(onComplete);
    }

    private void LogIn(Action<bool> onComplete) => _pluginFacade.Auth(isAuthed =>
    {
        if (isAuthed)
            CacheTokenAndUserInfo(onComplete);
        else
            onComplete(false);
    });

    private void WithProfile(Action<string, UserInfo> onProfile, Action onFail)
    {
        if (!IsLoggedIn())
            onFail();
        else if (IsProfileCached)
            onProfile(_cachedToken!, _cachedUserInfo!);
        else
            CacheTokenAndUserInfo(isCached =>
            {
                if (isCached)
                    onProfile(_cachedToken!, _cachedUserInfo!);
                else
                    onFail();
            });
    }

    /// <param name="onEnd">Is told whether both have come.</param>
    private void CacheTokenAndUserInfo(Action<bool> onEnd)
    {
        var missing = 2;
        _pluginFacade.GetToken(token =>
        {
            _cachedToken = token;
            if (!string.IsNullOrEmpty(token))
                manager.LogInfo("AMAZON_SERVICE::CACHED TOKEN:"); // It stays out of the log.
            EndIfComplete();
        });
        _pluginFacade.GetUserInfo(info =>
        {
            _cachedUserInfo = info;
            EndIfComplete();
        });

        void EndIfComplete()
        {
            if (--missing == 0)
                onEnd(IsProfileCached);
        }
    }
}
