/*
 * Carries a coin id and no amount of its own.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("coin")]
public sealed class ShopV2CoinItemData : ShopV2ItemData
{
    [JsonName("coin_id")] public string? CoinId;
}
