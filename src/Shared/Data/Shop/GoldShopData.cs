using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GoldShopData
{
    /// <summary>Exchanges that are not settled yet, by transaction id.</summary>
    [JsonName("stored_transactions")] public Dictionary<string, GoldExchangeTransactionData> StoredTransactions = [];
}
