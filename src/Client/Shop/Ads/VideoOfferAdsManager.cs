using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>For a game without an ad network: every advert is an offer of the shop.</summary>
public sealed class VideoOfferAdsManager(GameManager manager, World world) : AdsManagerBase(manager, world)
{
    public override bool CheckEnable(string placementId) => true;

    public override bool ShowOnlyVideoOffers() => true;

    protected override void ShowAdInternal(string placementId, Action<AdShowResult> onResult) =>
        onResult(new AdShowResult(placementId, AdShowResultType.Failed));

    protected override void OnShowInterstitial(string placementId, Action<AdShowResult> onResult) => ShowAdInternal(placementId, onResult);
}
