/*
 * Shares one reroll between a button and its tooltip, and RerolledOnce decides which of them
 * starts it. Before the first use a click does nothing here and the tooltip carries a button that
 * calls Reroll. Afterwards GetTooltipModel returns null and the click rerolls directly.
 */
using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>Has a slot draw another pack. Until it has been used once, a click only explains it.</summary>
public sealed class ShopV2RerollSlotButtonController : ShopV2PackPart, ITooltipInfoProvider
{
    [Authored] private Button _button;

    private ShopV2Model Shop => Manager.RunningPlayer.ShopV2Model;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Listen(_button, nameof(Button.Clicked), OnClick);
    }

    public ITooltipModel? GetTooltipModel() => Shop.RerolledOnce
        ? null
        : new TooltipWithButtonModel(
            "ui_shop_vip_tab_reroll_button_tooltip_header",
            "ui_shop_vip_tab_reroll_button_tooltip_text",
            "ui_shop_vip_tab_reroll_button_text",
            UseGreenButton: true, Reroll);

    protected override void Show(ShopV2PackModel pack) => Owner.SetActive(pack.Description.Slot.RerollEnabled);

    private void OnClick()
    {
        if (Shop.RerolledOnce)
            Reroll();
    }

    private void Reroll()
    {
        if (Pack is not { } pack)
            return;
        // Reports the pack that is about to be replaced, so it is sent before the slot draws
        // again.
        Manager.AnalyticsManager.SendShopReroll(pack.Description.Slot.Id, pack.Description.Id);
        Shop.RerollPack(pack);
    }
}
