using System.ComponentModel;
using System.Diagnostics;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Network;

namespace Murvel.Client.Interface;

/// <summary>Where the player finds more about the game. What has no link isn't offered.</summary>
[Authored]
public sealed class StoreConfig
{
    /// <summary>One for each store that has its own links. The last one serves all others, and lends what the others leave empty.</summary>
    public List<StoreSpec> Specs { get; set; } = [new()];

    /// <summary>The page from which the game is updated, and on which players leave their reviews.</summary>
    public string StoreUrl => Find(static spec => spec.StoreUrl);

    public string DevBlogUrl => Find(static spec => spec.DevBlogUrl);

    public string DiscordUrl => Find(static spec => spec.DiscordUrl);

    public string LicenseUrl => Find(static spec => spec.LicenseUrl);

    public string TermsOfUseUrl => Find(static spec => spec.TermsOfUseUrl);

    public string SupportEmail => Find(static spec => spec.SupportEmail);

    /// <summary>The store that this build is made for, also without a running game.</summary>
    public static TypeSocial ConfiguredSocialType =>
        GameManager.Instance?.Settings.ConfiguredSocialType ?? TypeSocialConfig.ConfiguredSocialType;

    private StoreSpec Default => Specs[^1];

    public static StoreConfig Of(Stage stage) => stage.Assets.Load<StoreConfig>("store") ?? new StoreConfig();

    public StoreSpec FindStoreSpec(TypeSocial type) => Specs.Find(spec => spec.SocialType == type) ?? Default;

    /// <summary>The term of the text that is accepted at the first start.</summary>
    public string GetLicenseText() => FindOwnOrDefault(static spec => spec.LicenseText);

    /// <summary>One store opens the page in an application of its own.</summary>
    public void RedirectToStore()
    {
        if (GameManager.Instance is not { } game || !CafeBazaarUtils.RedirectToStore(game))
            OpenUrl(StoreUrl);
    }

    public void RedirectToDevBlog() => OpenUrl(DevBlogUrl);

    public void RedirectToDiscord() => OpenUrl(DiscordUrl);

    public void OpenLicenseUrl() => OpenUrl(LicenseUrl);

    public void OpenTermsOfUseUrl() => OpenUrl(TermsOfUseUrl);

    /// <summary>Opens a web page in the player's browser, or one of the Windows store in its application, and nothing else.</summary>
    public static void OpenUrl(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var page) && page.Scheme is "https" or "http" or "ms-windows-store")
            Open(page);
    }

    /// <summary>Opens a letter in the player's mail program.</summary>
    public static void OpenMail(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out var letter) && letter.Scheme == Uri.UriSchemeMailto)
            Open(letter);
    }

    /// <summary>The address of a link. One without a host leads to an article that the game's server shows as a page.</summary>
    public static string GetAddress(string link) =>
        link.Length == 0 || link.Contains(':') || GameManager.Instance?.Settings.Servers is not { } servers ? link
            : new Uri(new Uri(servers.ServerConfigS3Url), $"/help/{Translator.CurrentLanguage.Name}/pages/{link}").AbsoluteUri;

    /// <summary>A link of the store that this build is made for.</summary>
    private string Find(Func<StoreSpec, string> link) => GetAddress(FindOwnOrDefault(link));

    private string FindOwnOrDefault(Func<StoreSpec, string> value) =>
        value(FindStoreSpec(ConfiguredSocialType)) is { Length: > 0 } own ? own : value(Default);

    private static void Open(Uri address)
    {
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception error)
        {
            // No such program. Whoever asked goes on, say to quit for an update.
            GameLog.Warning($"can't open {address.Host}: {error.Message}");
        }
    }
}
