/*
 * Lets the player put augmentations into a workbench's slots and sums up their effects. OnShow
 * builds one cell for each slot the workbench has and a locked one for each slot of a later tier,
 * then gives the same validator to the cells and the backpack. The drag and drop handler keeps
 * placed augmentations where they are. A change of the slots' inventory runs UpdateCellsInfo,
 * which sets the hint and merges the tooltip rows of all filled cells into one list.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>The slots of a workbench for augmentations, which stay there for good, and the sum of what those give.</summary>
[TypeKey<DialogController>(WorkbenchAugmentationDialog.Id)]
public sealed class WorkbenchAugmentationDialog : BackpackDialog<WorkbenchCraftDialogContext>
{
    public const string Id = "workbench_augmentation";

    [Authored] private EmbeddedPanelTitleController _title;
    [Authored] private SceneObject _cellsRoot;
    [Authored] private InventoryCellController _cellPrefab;
    [Authored] private WorkbenchAugmentationLockedItemController _cellLockPrefab;
    [Authored] private PropertyListController _descriptionItems;
    [Authored] private SceneObject _hintRoot;
    [Authored] private Button _okButton;
    [Authored] private OpenAugmentationsButtonController _openAugmentationsButton;

    /// <summary>
    /// Kept between showings: OnShow makes sure that there are enough controllers and binds them
    /// anew, OnHide disposes them.
    /// </summary>
    private readonly List<InventoryCellController> _itemControllers = [];
    private InstantiableUiList<WorkbenchAugmentationLockedItemController> _itemLockControllers = null!;

    /// <summary>
    /// This context has no building, so OnShow returns early with it and binds nothing.
    /// </summary>
    protected override DialogContext MakeDefaultContext() => new WorkbenchCraftDialogContext(Id, null, null);

    protected override void OnInit()
    {
        _title.Init(_manager);
        _openAugmentationsButton.Init(_manager);
        _itemLockControllers = new(_cellLockPrefab, _cellsRoot, _manager);
        Listen(_okButton, nameof(Button.Clicked), () =>
        {
            _manager.SoundManager.PlayClickSound();
            Hide();
        });
    }

    protected override void OnShow()
    {
        // Also leaves when the workbench has no augmentation inventory, before anything is set up
        // for the slots.
        if (Context.Building is not { Workbench: { AugmentationInventories: { } slots } workbench } building)
            return;
        // A context without a location stands for the player's home.
        var location = Context.Location ?? World.GlobalMap.GetHomeLocation()!;
        var validator = new WorkbenchAugmentationStackValidator(building);
        // The description's count decides how many cells are shown, and the same list later feeds
        // the hint and the merged rows.
        var cells = slots.Cells.Take(workbench.Description.AugmentationSlotsCount).ToList();
        _itemControllers.PreparePrefabsCountIfNeeded(cells.Count, _cellPrefab, _cellsRoot);
        foreach (var (index, cell) in cells.Index())
        {
            _itemControllers[index].Owner.Index = index;
            _itemControllers[index].Init(_manager, slots, cell, validator);
            _itemControllers[index].SetEmptyCellSprite("icon/gear");
        }

        // Tiers count from 0 in the data and from 1 on screen: a slot that comes with tier 2 is
        // labelled 3. The open cells are passed as the count from which the locked ones go on.
        _itemLockControllers.Fill(GetTiersOfLockedSlots(building, cells.Count), static (view, tier) => view.Setup(tier + 1));
        _title.Show(location, building);
        _openAugmentationsButton.SetWorkbench(location, building);
        // The backpack judges its stacks by the same rule as the slots, so both agree on what fits
        // this workbench.
        Backpack.InventorySlots.SetStackValidator(validator);
        DragDropHandler = new AugmentationDragDropHandler(_manager, slots);
        WhenChanged(slots, () => UpdateCellsInfo(cells));
        UpdateCellsInfo(cells);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _openAugmentationsButton.Hide();
        _itemControllers.ForEach(static cell => cell.Dispose());
    }

    /// <summary>For each slot beyond those that it has, the first tier with so many.</summary>
    private IEnumerable<int> GetTiersOfLockedSlots(WorkbenchBuildingModel building, int open)
    {
        // The order by tier matters, since the count of open slots carries over from one tier to
        // the next. With 1 slot open and tiers 0, 1 and 2 having 1, 2 and 4 slots, this gives 1,
        // 2, 2: one slot comes with tier 1 and two with tier 2.
        foreach (var tier in building.Description.UpgradeList.OfType<WorkbenchBuildingDescription>().OrderBy(static tier => tier.Tier))
        {
            for (; open < World.References.Workbenches[tier.Workbench].AugmentationSlotsCount; open++)
                yield return tier.Tier;
        }
    }

    private void UpdateCellsInfo(List<IInventoryCell> cells)
    {
        // The hint shows only while no slot is filled.
        _hintRoot.SetActive(cells.TrueForAll(static cell => cell.IsEmpty()));
        _descriptionItems.Show(_manager, GetMergedTooltipItems(cells), static (view, row) =>
        {
            if (row.StatType == TooltipStatPropertyType.Special)
                view.SetupSpecial(row);
            else
                view.SetupSimple(row, isDiffMode: false, colorized: true);
        });
    }

    private List<TooltipProperty> GetMergedTooltipItems(List<IInventoryCell> cells)
    {
        // Empty cells have no stack and drop out here. Of the tooltip rows only the special,
        // character and common ones are kept, as the others describe the item rather than what it
        // gives.
        var rows = cells.Select(static cell => cell.Stack).OfType<IInventoryStack>()
            .SelectMany(stack => TooltipModel.BuildFromStack(stack, World).Items.Values.OfType<TooltipProperty>())
            .Where(static row => row.StatType
                is TooltipStatPropertyType.Special or TooltipStatPropertyType.Character or TooltipStatPropertyType.Common);
        List<TooltipProperty> merged = [];
        foreach (var row in rows)
        {
            // The first of several rows that look equal stays in its place and takes up the later
            // ones, so two equal augmentations give one row with their joint effect.
            if (merged.Find(row.LooksEqual) is { } same)
                same.Merge(row);
            else
                merged.Add(row);
        }

        return merged;
    }

    /// <summary>An augmentation goes only into an empty slot, and never out again.</summary>
    private sealed class AugmentationDragDropHandler(GameManager manager, IInventories slots) : ArtisanDragDropHandler(manager, slots)
    {
        /// <summary>
        /// Nothing may start from a slot, not even towards another slot. A filled slot is no target
        /// either, since a swap would bring its augmentation out.
        /// </summary>
        protected override bool CanDrop(Slot from, Slot to) =>
            base.CanDrop(from, to) && !IsArtisans(from) && (!IsArtisans(to) || to.Cell.IsEmpty());
    }
}
