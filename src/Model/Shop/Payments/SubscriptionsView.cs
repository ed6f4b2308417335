/*
 * Reads its terms from the node once, at construction; choosing between them, by whether a trial
 * can be had, is left to the caller.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What the pay buttons say of a trial.</summary>
public sealed class SubscriptionsView(RawNode node)
{
    public string TrialShopPackAvailableTerm { get; } = node.GetTerm("trial_shop_pack_available_term");
    public string TrialShopPackUnavailableTerm { get; } = node.GetTerm("trial_shop_pack_unavailable_term");
    public string TrialAvailableLandingTerm { get; } = node.GetTerm("trial_available_landing_term");
}
