namespace Murvel.Model.Shop;

/// <summary>The banner on a tab or a pack.</summary>
public enum ShopV2BannerType
{
    None,
    Hot,
    Limited,
    Bonus,
}
