using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>A single thing on the tab for VIPs, with its name on the strip of its section.</summary>
public sealed class ShopV2VipShopPackController : ShopV2SinglePackController
{
    public override ShopV2PackType Type => ShopV2PackType.VipShop;

    private ShopV2SectionHeaderController SectionHeader => field ??= Owner.Down<ShopV2SectionHeaderController>(inactive: true)[0];

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        SectionHeader.Setup(_manager, pack);
    }
}
