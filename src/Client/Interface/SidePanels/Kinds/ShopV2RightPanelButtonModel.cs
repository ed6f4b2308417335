/*
 * Sums unseen packs and new inbox items into one badge, while the base class supplies the kept
 * shop context. Watching a tab, repopulating the shop or a change in the inbox each cause a full
 * recount.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads to the shop; counts the packs and deliveries that the player hasn't seen.</summary>
[TypeKey<RightPanelButtonModel>("shop_v2")]
public sealed class ShopV2RightPanelButtonModel(RightPanelButtonDescription description)
    : PermanentRightPanelButtonModel<ShopV2DialogContext>(description)
{
    protected override void OnShow()
    {
        ListenWhileShown(Player.ShopV2Model.Tabs, nameof(ShopV2TabsModel.OnWatched), Count);
        ListenWhileShown(Player.ShopV2Model, nameof(ShopV2Model.OnPopulated), Count);
        ListenWhileShown(Player.ShopInbox, nameof(ShopV2Inbox.Changed), Count);
        Count();
    }

    private void Count()
    {
        // A pack counts only if its tab is among the enabled ones. With three unwatched packs, one
        // of them in a disabled tab, and two new deliveries, the badge shows 2 + 2 = 4.
        var tabs = Player.ShopV2Model.Tabs.GetActualTabs(includingDisabled: false).ConvertAll(static tab => tab.Description);
        var packs = Player.ShopV2Model.GetActualPacks()
            .Count(pack => !pack.IsWatched && tabs.Exists(tab => tab == pack.Description.Slot?.Tab));
        Notify.Set(packs + Player.ShopInbox.GetNewItemsCount(isShop: true));
    }
}
