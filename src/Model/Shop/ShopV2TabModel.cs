using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Whether a tab is shown, and how many store purchases were made on it.</summary>
public sealed class ShopV2TabModel(ShopV2TabDescription description, ShopV2TabData data, World world)
{
    public ShopV2TabDescription Description { get; } = description;
    public ShopV2TabWatchModel Watch { get; } = new(data, world);
    public int TransactionsCount { get => data.TransactionsCount; set => data.TransactionsCount = value; }

    public bool IsActive() =>
        Description.Type == ShopV2TabType.Default || (world.Player.Vips.Global.IsActive && world.Player.Vips.Legacy.IsShopTabActive);

    public bool CheckIsVisible(bool includingDisabled) =>
        !Description.IsHidden
        && ContainsInActualTabs(Description.Id)
        && !ContainsInActualTabs(Description.HiddenWhenOtherTabVisible)
        && (Description.Type != ShopV2TabType.Vip || CheckVipTabIsVisible())
        && (includingDisabled || IsActive());

    /// <summary>Who has paid before sees it without its VIP, too.</summary>
    private bool CheckVipTabIsVisible() => IsActive() || world.Player.Quantile.Paid;

    private bool ContainsInActualTabs(string tabId) => world.Player.ShopV2Model.GetActualPacksForTab(tabId).Count > 0;
}
