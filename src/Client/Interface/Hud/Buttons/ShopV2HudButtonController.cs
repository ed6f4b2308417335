using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Opens the shop. Its badge counts what the player hasn't looked at, unless a sale is announced in its place.</summary>
public sealed class ShopV2HudButtonController : HudButtonController
{
    [Authored] private SceneObject _saleBadge;

    /// <summary>The shop reports its packs one by one; they are counted once, at the end of the frame.</summary>
    private bool _isCountStale;

    private ShopV2Model Shop => Player.ShopV2Model;

    protected override void Subscribe()
    {
        Listen(Shop, nameof(Shop.OnWatched), MarkStale);
        Listen(Shop, nameof(Shop.OnPopulated), MarkStale);
        Listen(Player.ShopInbox, nameof(ShopV2Inbox.Changed), UpdateState);
        Listen(Shop.SaleBadge, nameof(ShopV2SaleBadgeModel.OnVisibilityChanged), UpdateState);
    }

    protected override void UpdateState()
    {
        _isCountStale = false;
        SetWanted(!(World.GlobalMapMovement.IsInsideHomeLocation && IsUnderAttack));
        _saleBadge.SetActive(Shop.SaleBadge.IsActive);
        SetCount(Shop.SaleBadge.IsActive ? 0 : Shop.GetPacks().Count(IsNew) + Player.ShopInbox.GetNewItemsCount(isShop: true));
    }

    protected override void OnButtonClick()
    {
        base.OnButtonClick();
        Shop.SaleBadge.OnShopButtonClicked();
    }

    protected override DialogContext CreateDialogContext() => new ShopV2DialogContext(null, "button_click", "hud", preload: false);

    protected override void OnLateUpdate()
    {
        if (IsInited && _isCountStale)
            UpdateState();
    }

    private void MarkStale() => _isCountStale = true;

    private bool IsNew(ShopV2PackModel pack) =>
        pack is { IsActive: true, IsWatched: false } && Shop.Tabs.GetTab(pack.Description.Slot.Tab.Id)?.CheckIsVisible(false) == true;
}
