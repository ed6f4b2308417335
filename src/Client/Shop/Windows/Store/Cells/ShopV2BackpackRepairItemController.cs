/*
 * Extends the regular repair cell with a label that counts broken cells, worked out from the
 * backpack's size and its durability before or after the repair.
 */
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>A worn backpack before or after its repair, with the cells that the repair gives back.</summary>
public sealed class ShopV2BackpackRepairItemController : ShopV2RegularRepairItemController
{
    [Authored] private Text _brokenCellsLabel;

    private int _cellsCount;

    public override void Setup(
        DurabilityInventoryStack? actualStack, DurabilityInventoryStackData data, InventoryStackDescription description, bool isRepaired)
    {
        base.Setup(actualStack, data, description, isRepaired);
        // Has to be set before GetBrokenCellsCount is called, which counts against it and would
        // otherwise use 0 or the previous backpack's size.
        _cellsCount = TooltipModel.GetBackpackCellsCount(description, Manager.RunningWorld.References);
        var term = isRepaired ? "ui_bo_popup_restored_cells_label" : "ui_co_backpack_repair_offer_restore_cells_label";
        // The data's durability stands for the repaired state, and also serves when there is no
        // actual stack; otherwise the worn stack's own value counts.
        var durability = isRepaired || actualStack is null ? data.Durability : actualStack.NormalizedDurability;
        _brokenCellsLabel.SetLocalizedText(term.ToLocalized(GetBrokenCellsCount(durability)));
    }

    /// <param name="durability">From 0 to 1.</param>
    public int GetBrokenCellsCount(double durability) => InventoriesHelper.GetBackpackBrokenCellsCount(durability, _cellsCount);
}
