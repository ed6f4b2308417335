/*
 * Holds the renewal period and the trial period of a subscription, both in seconds, read once from
 * its node.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A store product that renews itself.</summary>
public sealed class ShopV2SubscriptionDescription(string id, RawNode node) : Description(id)
{
    public double PeriodInSeconds { get; } = node.GetDouble("period_in_seconds");
    public double TrialPeriodInSeconds { get; } = node.GetDouble("trial_period_in_seconds");
}
