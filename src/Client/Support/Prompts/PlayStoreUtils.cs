using Murvel.Client.Interface;

namespace Murvel.Client.Support;

/// <summary>Reviews are written on the game's own page in that store.</summary>
public static class PlayStoreUtils
{
    public static void RedirectToReview(string storeLink) => StoreConfig.OpenUrl(storeLink);
}
