using System.Text.RegularExpressions;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>
/// Remembers the link that led the player to the game, for analytics. Any web page can send one, so nothing else is done with it.
/// </summary>
public sealed partial class DeepLinksManager(Log log)
{
    /// <summary>None until one comes.</summary>
    public string? DeeplinkURL { get; private set; }

    /// <summary>How many have come, for those who wait for one.</summary>
    public int LinksCount { get; private set; }

    /// <summary>The game's own scheme, and no more signs than such a link needs.</summary>
    [GeneratedRegex(@"^murvel://[\w./?=&%+:;,~-]{0,500}$", RegexOptions.ECMAScript)]
    private static partial Regex LinkPattern { get; }

    public static bool IsLink(string text) => LinkPattern.IsMatch(text);

    /// <summary>A link that the store has kept since before the installation counts only if the game was opened without one.</summary>
    public void ReferrerInformationCollected(InstallReferrerInfo info)
    {
        if (info.Error.Length > 0)
        {
            log.Error($"[DeepLinksManager] Deferred Deep Link Error!\n{info.Error}\nIsException: {info.IsException}");
            return;
        }

        log.Info("[DeepLinksManager] Got deferred DeepLink:" + WithoutQuery(info.InstallReferrer));
        if (DeeplinkURL is not null)
            log.Warning("[DeepLinksManager] Deferred Deep Link already set! " + WithoutQuery(DeeplinkURL));
        else
            DeeplinkURL = info.InstallReferrer;
    }

    /// <summary>A later one takes the place of an earlier one.</summary>
    public void OnDeepLinkActivated(string url)
    {
        if (!IsLink(url))
            return;
        DeeplinkURL = url;
        LinksCount++;
        log.Info("[DeepLinksManager] deeplink activated, url:" + WithoutQuery(url));
    }

    /// <summary>What follows the question mark may be somebody's secret.</summary>
    private static string WithoutQuery(string url) => url.Split('?')[0];
}
