using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A way to treat ads that the server can choose for a player.</summary>
public sealed class AdsModeDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Shop packs are offered in place of videos.</summary>
    public bool ShowOnlyOfferAds { get; } = node.GetBool("show_only_offer_ads");

    public string AdsOfferAnalyticId { get; } = node.GetString("ads_offer_analytic_id");
}
