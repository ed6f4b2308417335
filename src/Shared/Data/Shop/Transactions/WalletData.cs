/*
 * One currency's balance with running totals of earning and spending, kept as separate numbers.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class WalletData
{
    [JsonName("balance")] public int Balance;
    [JsonName("total_earn")] public int TotalEarn;

    /// <summary>Counts up.</summary>
    [JsonName("total_spend")] public int TotalSpend;
}
