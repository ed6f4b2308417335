/*
 * Fills a dialog about a repaired backpack from a result that was calculated when watching began.
 * Show draws the repaired state, counts the restored cells and picks the text by the calculated
 * outcome and by where the old backpack is now.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Shows a mended backpack, and says where it and the one that was worn are.</summary>
[TypeKey<DialogController>("shop_v2_backpack_repair_result")]
public sealed class ShopV2BackpackRepairResultDialogController : ModalDialogController
{
    private const string MovedTerm = "ui_co_backpack_repair_popup_moved_to_inventory_label";

    [Authored] private ShopV2BackpackRepairItemController _backpackView;
    [Authored] private Text _headerLocalize;
    [Authored] private Text _actionLocalize;
    [Authored] private SceneObject _equipTextGo;

    public void Show(ShopV2BackpackRepairResultModel? result)
    {
        // Target and old backpack may be missing, but without data and description there is
        // nothing to draw, so the dialog stays closed.
        if (result is not { BackpackData: { } data, BackpackDescription: { } backpack })
            return;
        var isOldOneCarried = _manager.RunningPlayer.Carries(result.OldEquipedBackpack);
        _backpackView.Setup(result.TargetBackpack, data, backpack, isRepaired: true);
        // The number of broken cells at the durability held in the data is the number reported as
        // restored.
        var restored = _backpackView.GetBrokenCellsCount(data.Durability);
        _headerLocalize.SetLocalizedText("ui_co_backpack_repair_popup_restored_cells_label".ToLocalized(restored));
        // Shown for each outcome except a plain repair, where the backpack stayed where it was.
        _equipTextGo.SetActive(result.CalculatedResult != ShopV2ItemRepairResult.Repaired);
        // After an exchange the text depends on the old backpack: if the player still carries it,
        // it moved to the inventory, otherwise the two switched places. Outcomes not listed have
        // no text.
        _actionLocalize.ShowTerm(result.CalculatedResult switch
        {
            ShopV2ItemRepairResult.NewToInbox => "ui_co_backpack_repair_popup_moved_to_inbox_label",
            ShopV2ItemRepairResult.MovedToPlayerInventory => MovedTerm,
            ShopV2ItemRepairResult.ExchangedWithStorage =>
                isOldOneCarried ? MovedTerm : "ui_co_backpack_repair_popup_switched_places_label",
            _ => null,
        });
        Show();
    }

    protected override void OnInit() => _backpackView.Init(_manager);

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}
