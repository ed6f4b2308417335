using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2TabData
{
    /// <summary>Sales that were paid in a store.</summary>
    [JsonName("transactions_count")] public int TransactionsCount;

    [JsonName("watched_tier")] public int WatchedTier;
    [JsonName("watched_quantile")] public string? WatchedQuantile;
}
