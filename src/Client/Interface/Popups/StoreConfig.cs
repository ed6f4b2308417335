using System.ComponentModel;
using System.Diagnostics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Interface;

/// <summary>Where the player finds more about the game. Links are settings of whoever publishes it; what has none isn't offered.</summary>
[Authored]
public sealed class StoreConfig
{
    /// <summary>The page from which the game is updated.</summary>
    public string StoreUrl { get; set; } = "";

    /// <summary>The full terms of use.</summary>
    public string LicenseUrl { get; set; } = "";

    public string DevBlogUrl { get; set; } = "";

    /// <summary>Where players write to for help.</summary>
    public string SupportEmail { get; set; } = "";

    /// <summary>The term of the text that is accepted at the first start.</summary>
    public string LicenseText { get; set; } = "ui_license_dialog_text";

    public static StoreConfig Of(Stage stage) => stage.Assets.Load<StoreConfig>("store") ?? new StoreConfig();

    public void RedirectToStore() => OpenUrl(StoreUrl);

    /// <summary>The page on which players also leave their reviews.</summary>
    public void RedirectToReview() => OpenUrl(StoreUrl);

    public void RedirectToDevBlog() => OpenUrl(DevBlogUrl);

    public void OpenLicenseUrl() => OpenUrl(LicenseUrl);

    /// <summary>Opens a web page in the player's browser, and nothing that isn't one.</summary>
    public static void OpenUrl(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var page) && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp))
            Open(page);
    }

    /// <summary>Opens a letter in the player's mail program.</summary>
    public static void OpenMail(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out var letter) && letter.Scheme == Uri.UriSchemeMailto)
            Open(letter);
    }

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
