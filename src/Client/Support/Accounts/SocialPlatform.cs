namespace Murvel.Client.Support;

/// <summary>Where the game runs, as far as the choice of sign-in providers depends on it.</summary>
public enum SocialPlatform
{
    Other,
    Android,
    IPhone,
}
