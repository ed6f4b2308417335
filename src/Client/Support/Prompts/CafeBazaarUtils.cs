using Murvel.Client.Core;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>Opens the game's page in the application of its store, where that is installed.</summary>
public static class CafeBazaarUtils
{
    private const string StorePackage = "com.farsitel.bazaar";
    private const string DetailsPage = "bazaar://details?id=";

    /// <returns>False if the page has to be opened in another way.</returns>
    public static bool RedirectToReview(GameManager manager) => Open(manager, "ACTION_EDIT");

    /// <inheritdoc cref="RedirectToReview"/>
    public static bool RedirectToStore(GameManager manager) => Open(manager, "ACTION_VIEW");

    private static bool Open(GameManager manager, string action)
    {
        if (manager.Settings is not { ConfiguredSocialType: TypeSocial.CafeBazaar, Outside.Intents: { } intents } || !intents.IsAppInstalled(StorePackage))
            return false;

        intents.StartActivity(action, DetailsPage + intents.PackageName, StorePackage);
        return true;
    }
}
