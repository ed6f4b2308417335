/*
 * Names the shop item of a gold exchange and two analytics labels; each may be null.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GoldShopItemData
{
    [JsonName("shop_item_id")] public string? ShopItemId;
    [JsonName("analytics_item")] public string? AnalyticsItem;
    [JsonName("analytics_sub_item")] public string? AnalyticsSubItem;
}
