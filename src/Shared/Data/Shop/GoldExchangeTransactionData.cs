/*
 * Pairs a transaction id with its shop item; either may be null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GoldExchangeTransactionData
{
    [JsonName("transaction_id")] public string? TransactionId;
    [JsonName("item")] public GoldShopItemData? Item;
}
