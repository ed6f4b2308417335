using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>The badge of an offer to upgrade a pet.</summary>
public sealed class ShopV2PetUpgradeCarouselController : ShopV2BadgePackController
{
    public override ShopV2PackType Type => ShopV2PackType.PetUpgrade;
}
