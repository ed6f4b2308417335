/*
 * Answers ad requests without any network. ShowAdOrOffer takes away the waiting mark for ads and
 * opens the dialog that says there are none, without calling onSuccess, while ShowInterstitial
 * reports a failure at once.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Refuses every show. It serves until the first tutorial is over.</summary>
public sealed class UnavailableAdsManager(GameManager manager) : IAdsManager
{
    public event Action? OnStartShow
    {
        // No show ever starts here, so listeners are accepted but not kept.
        add { }
        remove { }
    }

    public event Action<AdShowResult>? OnCompleteShow
    {
        add { }
        remove { }
    }

    public bool CheckEnable(string placementId) => false;

    public bool ShowOnlyVideoOffers() => false;

    public void ShowAdOrOffer(string actionId, string placementId, ShopV2AnalyticsContext? analyticsContext, Action? onSuccess, bool serverValidate)
    {
        manager.IngameMaintenance.RemoveActionInProgress(manager.IngameMaintenance.UseCases.Ads);
        manager.DialogsManager.Get<NoAdsDialog>()?.Show();
    }

    public void ShowInterstitial(string placementId, Action<AdShowResult>? onResult) =>
        onResult?.Invoke(new AdShowResult(placementId, AdShowResultType.Failed));
}
