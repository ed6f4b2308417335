namespace Murvel.Shared.Network;

public static class TypeSocialConfig
{
    /// <summary>What a game runs as that isn't told otherwise.</summary>
    public static readonly TypeSocial ConfiguredSocialType = TypeSocial.GPGS;
}
