using Murvel.Platform.Templates;
using Murvel.Shared.Network;

namespace Murvel.Client.Interface;

/// <summary>The links for those who have the game from one store.</summary>
[Authored]
public sealed class StoreSpec
{
    public TypeSocial SocialType { get; set; } = TypeSocial.None;

    /// <summary>The page from which the game is updated.</summary>
    public string StoreUrl { get; set; } = "";

    /// <summary>The term of the text that is accepted at the first start.</summary>
    public string LicenseText { get; set; } = "";

    /// <summary>How the publisher treats players' data.</summary>
    public string LicenseUrl { get; set; } = "";

    public string TermsOfUseUrl { get; set; } = "";

    public string DevBlogUrl { get; set; } = "";

    /// <summary>Where players talk to each other.</summary>
    public string DiscordUrl { get; set; } = "";

    /// <summary>Where players write to for help.</summary>
    public string SupportEmail { get; set; } = "";
}
