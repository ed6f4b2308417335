/*
 * Previews the larger backpack the shop offers. UpdateView gets the pack, compares its cell count
 * with the worn backpack's and shows the difference in one of three slot views; a click on any of
 * them or on the main button opens that pack. BackpackPanelController calls Init once, then
 * UpdateView at each refresh.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>Leads to the backpack on offer, and shows the cells that it would add beside those that the player has.</summary>
public sealed class InventoryBackpackOfferController : ControllerBase
{
    public const string KioskId = "inventory_pack";

    // The places where the preview can stand.
    [Authored] private SlotViewController _topAligned;
    [Authored] private SlotViewController _middleAligned;
    [Authored] private SlotViewController _bottomAligned;

    [Authored] private Button _button;
    [Authored] private Text _label;

    private GameManager _manager = null!;
    private ShopV2PackModel? _pack;

    private ShopV2KioskDescription? Kiosk => _manager.RunningWorld.References.ShopV2Kiosks.GetValueOrDefault(KioskId);

    private SlotViewController[] Views => [_topAligned, _middleAligned, _bottomAligned];

    public void Init(GameManager manager)
    {
        _manager = manager;
        foreach (var button in Views.Select(static view => view.Button).Append(_button))
            Listen(button, nameof(Button.Clicked), OnBuyClick);
    }

    /// <summary>The offer of a repair hides it.</summary>
    public void UpdateView()
    {
        var (player, shop) = (_manager.RunningPlayer, _manager.RunningPlayer.ShopV2Model);
        // A repair offer that is missing or no longer active doesn't stand in the way.
        var isWanted = Kiosk is not null && shop.GetBackpackRepairOfferPackOrNull() is not { IsActive: true };
        // The pack is asked for only when wanted, since the call may create one. OnBuyClick later
        // opens the one kept here.
        _pack = isWanted ? shop.GetOrCreatePackForCharacterKiosk(KioskId) : null;

        var offered = _pack?.GetResultItems().OfType<ShopV2BackpackItemModel>().FirstOrDefault()?.GetStackDescription();
        var count = offered is null ? 0 : TooltipModel.GetBackpackCellsCount(offered, _manager.RunningWorld.References);
        // A player without a backpack part counts as having 0 cells.
        var size = player.Character.Inventories.InventoryParts.ElementAtOrDefault(BackpackEquipBehaviour.PartIndex)?.Cells.Count ?? 0;
        // Sizes 5 and 10 add up to 15 and would go to the bottom, but have the middle for
        // themselves. 0 and 10 go to the top, 10 and 15 to the bottom.
        var shown = (size, count) == (5, 10) ? _middleAligned : size + count < 15 ? _topAligned : _bottomAligned;
        // The other views get 0, which hides them.
        foreach (var view in Views)
            view.Show(view == shown ? count - size : 0);
        Owner.SetActive(count > size);
        _label.Value = $"+{count - size}";
    }

    private void OnBuyClick() => _manager.ShowPack(_pack, Kiosk?.AnalyticsVia ?? "", Kiosk?.AnalyticsSubVia ?? "");
}
