namespace Murvel.Shared.Network;

public static class TypeSocialConfig
{
    /// <summary>The store that this build is made for.</summary>
    public static readonly TypeSocial ConfiguredSocialType = TypeSocial.GPGS;
}
