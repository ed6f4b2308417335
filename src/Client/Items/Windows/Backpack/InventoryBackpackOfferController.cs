using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>Tells how many cells the backpack that the shop offers would add, and leads to it.</summary>
public sealed class InventoryBackpackOfferController : ControllerBase
{
    public const string KioskId = "inventory_pack";

    [Authored] private Button _button;
    [Authored] private Text _label;

    private GameManager _manager = null!;
    private ShopV2PackModel? _pack;

    private ShopV2KioskDescription? Kiosk => _manager.RunningWorld.References.ShopV2Kiosks.GetValueOrDefault(KioskId);

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => manager.ShowPack(_pack, Kiosk?.AnalyticsVia ?? "", Kiosk?.AnalyticsSubVia ?? ""));
    }

    /// <summary>The offer of a repair hides it.</summary>
    public void UpdateView()
    {
        var (player, shop) = (_manager.RunningPlayer, _manager.RunningPlayer.ShopV2Model);
        var isWanted = Kiosk is not null && shop.GetBackpackRepairOfferPackOrNull() is not { IsActive: true };
        _pack = isWanted ? shop.GetOrCreatePackForCharacterKiosk(KioskId) : null;

        var offered = _pack?.GetResultItems().OfType<ShopV2BackpackItemModel>().FirstOrDefault()?.GetStackDescription();
        var worn = player.Character.Inventories.InventoryParts.ElementAtOrDefault(BackpackEquipBehaviour.PartIndex)?.Cells.Count ?? 0;
        var extra = offered is null ? 0 : TooltipModel.GetBackpackCellsCount(offered, _manager.RunningWorld.References) - worn;
        Owner.SetActive(extra > 0);
        _label.SetLocalizedText("ui_backpack_offer_cells".ToLocalized(extra));
    }
}
