namespace Murvel.Client.Support;

/// <summary>What can be asked of a sign-in service.</summary>
public enum SocialOp
{
    Bind,
    Unbind,

    /// <summary>At start, for the platform's own service: as the player left it.</summary>
    AutoBind,
    AchievementsLogin,
}
