/*
 * Counts adverts and the offer wall as free rather than real money, and ties the offer wall to its
 * provider.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Watching an advert, or a visit to the offer wall.</summary>
[TypeKey<ShopV2PaymentDescription>("ads", "offerwall")]
public class ShopV2AdsPaymentDescription(RawNode node) : ShopV2PaymentDescription(node)
{
    public string AdsPlacement { get; } = node.GetString("ads_placement");
    public override bool IsFreeOrAds => true;
    public override bool IsRealMoney => false;

    /// <summary>
    /// Only the offer wall depends on the provider; an advert payment counts as available without
    /// asking whether an advert is ready.
    /// </summary>
    public override bool IsAvailable(World world) => Type != "offerwall" || world.Providers.Ads.HasOfferwall;
}
