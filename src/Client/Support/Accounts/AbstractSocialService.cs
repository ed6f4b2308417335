using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>A way to sign in: a store's game service, a messenger, or nothing. Its account gets bound to the progress.</summary>
public abstract class AbstractSocialService(TypeSocial type, string socialName)
{
    public TypeSocial Type { get; } = type;

    /// <summary>As the server knows it.</summary>
    public string SocialName { get; } = socialName;

    /// <summary>Signing in always takes a decision of the player's, also at the start.</summary>
    public virtual bool AsksPlayer => false;

    /// <summary>Called when <see cref="Init"/> is over, whether or not it succeeded; set before.</summary>
    public Action? CompleteInitialize { get; set; }

    public abstract void Init();

    public virtual void Uninitilize() => CompleteInitialize = null;

    /// <summary>Empty without an account.</summary>
    public abstract string GetSocialId();

    /// <summary>The next login may show a window.</summary>
    public virtual void SetUiInteractiveLoginMode()
    {
    }

    public abstract void LoginSocial(Action<bool> onComplete);

    public abstract void LogoutSocial();

    /// <summary>Gives what the provider tells of the player; none without an account.</summary>
    public abstract void GetSocialUserInfo(Action<IReadOnlyDictionary<string, object>?> onUserInfo);

    /// <param name="progress">In percent.</param>
    public abstract void ReportAchievementProgress(string id, double progress, Action<bool, string>? onComplete);

    public abstract bool IsLoggedIn();

    /// <summary>Gives the fields that prove the account to the server; none on failure.</summary>
    public abstract void EmitSocialAuthentication(Action<IReadOnlyDictionary<string, string>?> onAuthData);

    public void GetSocialAuthDataAndLoginIfNeed(Action<IReadOnlyDictionary<string, string>?> onAuthData)
    {
        if (IsLoggedIn())
        {
            EmitSocialAuthentication(onAuthData);
            return;
        }

        LoginSocial(success =>
        {
            if (success)
                EmitSocialAuthentication(onAuthData);
            else
                onAuthData(null);
        });
    }

    protected void CallCompleteInitializeCallback() => CompleteInitialize!();
}
