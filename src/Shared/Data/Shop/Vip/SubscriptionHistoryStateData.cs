/*
 * One entry in a subscription's history, tying a store transaction to an expiry time and a status.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SubscriptionHistoryStateData
{
    [JsonName("transaction_id")] public string? TransactionId;
    [JsonName("exp_ts")] public double ExpTs;

    /// <summary>A <see cref="SubscriptionHistoryStatus"/>.</summary>
    [JsonName("status")] public int Status;

    /// <summary>
    /// Null when no upgrade is recorded; otherwise the product that was left.
    /// </summary>
    [JsonName("upgraded_from_product_id")] public string? UpgradedFromProductId;
    [JsonName("is_reported")] public bool IsReported;
}
