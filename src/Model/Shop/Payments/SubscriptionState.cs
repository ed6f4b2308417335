/*
 * Holds one immutable snapshot of a subscription, read field by field from a node; news from the
 * server means a new record in place of the old one.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What the server last said of a subscription.</summary>
public sealed record SubscriptionState(
    string ProductId, double EndTs, bool IsAutoRenewing, bool IsTrialPeriod, bool IsCanceled, bool IsAcknowledged)
{
    public SubscriptionState(RawNode node)
        : this(
            node.GetString("product_id"),
            node.GetDouble("end_ts"),
            node.GetBool("is_auto_renewing"),
            node.GetBool("is_trial_period"),
            node.GetBool("is_canceled"),
            node.GetBool("is_acknowledged"))
    {
    }
}
