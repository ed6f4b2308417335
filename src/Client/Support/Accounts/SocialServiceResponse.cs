namespace Murvel.Client.Support;

/// <summary>How an operation of a sign-in service ended.</summary>
public enum SocialServiceResponse
{
    Ok,
    Interrupt,
    FailedToUnbind,
    FailedToGetSessionTokenForRemoteProgress,
    FailedToSetRestore,
    FailedToGetRemoteRawSave,
    FailedToBind,
    FailedToGetBindData,
    FailedToGetPluginAuth,
    FailedToLogin,
    FailedToAchievementsLogin,
}
