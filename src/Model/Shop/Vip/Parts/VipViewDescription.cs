/*
 * Gathers the icons, links and texts with which a VIP is presented, all read once when the object
 * is built. Icons and texts are held as strings, while the resource view is resolved to its
 * description.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>How a VIP is shown and offered.</summary>
public sealed class VipViewDescription(RawNode node, References references)
{
    public string VipStarIcon { get; } = node.GetAddress("vip_star_icon");

    public string VipStarLockedIcon { get; } = node.GetAddress("vip_star_locked_icon");

    public string PrivacyPolicyLink { get; } = node.GetString("privacy_policy");

    public string TermsAndConditionsLink { get; } = node.GetString("terms_and_conditions");

    public string LandingSubscriptionPolicyInfoTerm { get; } = node.GetTerm("landing_subscription_policy_info");

    public string SubscriptionTrialButtonInfoTerm { get; } = node.GetTerm("subscription_trial_button_info");

    /// <summary>
    /// Looked up during construction, so the references must have their resource views by then.
    /// </summary>
    public ResourceViewDescription ResourceView { get; } = references.ResourceViewDescriptions[node.GetString("resource_view_id")];
}
