using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Shop.Items;

public sealed class ShopV2CoinItemData : ShopV2ItemData
{
    [JsonName("coin_id")] public string? CoinId;
}
