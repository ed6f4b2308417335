using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>A single thing on the tab for VIPs.</summary>
public sealed class ShopV2VipShopPackController : ShopV2SinglePackController
{
    public override ShopV2PackType Type => ShopV2PackType.VipShop;
}
