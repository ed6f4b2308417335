using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>How a pack that was bought outside the game is delivered and reported.</summary>
public sealed class ShopV2ApplyContext(ShopV2PackDescription? pack, ShopV2CommonDescription common, int discount)
{
    /// <summary>It came from a promo code.</summary>
    public bool IsWebShopPromo { get; init; }

    public ShopV2PackDescription? PackDescriptionOrNull => pack;

    /// <summary>In percent.</summary>
    public int Discount => discount;

    public string? GetAnalyticsSource() => IsWebShopPromo ? "code_redeem" : pack?.GetAnalyticsSource();

    public string? GetAnalyticsSubSource() =>
        IsWebShopPromo ? "aghanim" : pack?.Id == common.BuyResourceFromTooltipPackId ? "tooltip" : pack?.GetAnalyticsSubSource();

    public ShopV2InboxItemType GetInboxItemType() => pack switch
    {
        { Payment.IsFreeOrAds: true } => ShopV2InboxItemType.Ads,
        { IsPremiumRewardsOffer: true } => ShopV2InboxItemType.Battle_pass,
        _ => ShopV2InboxItemType.Purchased,
    };

    public bool IsShownInShop() => GetInboxItemType() == ShopV2InboxItemType.Purchased;
}
