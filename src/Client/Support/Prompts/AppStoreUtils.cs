using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Support;

/// <summary>What the builds for one platform's own store do beside selling.</summary>
public static class AppStoreUtils
{
    public static void RedirectToReview(string iosStoreLink) => RedirectByLink(iosStoreLink);

    public static void RedirectByLink(string iosStoreLink) => StoreConfig.OpenUrl(iosStoreLink);

    /// <summary>Lets the platform tell the ad networks that an advert led to this installation.</summary>
    public static void RegisterAppAttribution(GameManager manager)
    {
        if (manager.Settings.Outside.AppTracking is { } platform)
            platform.RegisterAppAttribution();
        else
            manager.LogInfo("attribution not supported");
    }
}
