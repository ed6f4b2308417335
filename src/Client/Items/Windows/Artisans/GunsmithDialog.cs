/*
 * Shows the gunsmith's two cells, one for the price and one for the item, and a single button that
 * first repairs and then hands the item back. The model keeps the items, the price and the rest
 * period; the dialog turns them into texts and button states. `UpdateCellsInfo` redraws all of
 * this from the model, and runs on showing, when the inventories change, when a drag ends and
 * after the button is pressed.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Makes a worn item as good as new, for a price in one kind of item. After that the gunsmith rests.</summary>
[TypeKey<DialogController>(GunsmithDialog.Id)]
public sealed class GunsmithDialog : ArtisanDialog<GunsmithDialogContext>
{
    public const string Id = "gunsmith";

    /// <summary>Things in a line that has to fit on the screen.</summary>
    private const int Named = 2;

    [Authored] private InventoryCellController _priceItem;
    [Authored] private InventoryCellController _resultItem;
    [Authored] private GunsmithAmountController _amount;
    [Authored] private Button _repairButton;
    [Authored] private Text _repairButtonText;

    /// <summary>
    /// Only chooses the hint for a repaired item: take it, if it was repaired since the window
    /// opened, otherwise that it needs no repair.
    /// </summary>
    private bool _repairedInCurrentSession;

    private GunsmithModel Model => World.Gunsmith;

    /// <summary>
    /// Asked anew each time, as the answer changes with the clock and not only with the
    /// inventories.
    /// </summary>
    private bool IsResting => Model.IsCoodown(World.TsNow.Now);

    /// <summary>
    /// The order must match the model's cells: the price is in cell 0, as `OnShow` also assumes
    /// when it creates the validators.
    /// </summary>
    protected override IReadOnlyList<InventoryCellController> Cells => [_priceItem, _resultItem];

    public override void SelectDefaultControl() => SelectInBackpack();

    protected override DialogContext MakeDefaultContext() => new GunsmithDialogContext();

    protected override void OnInit() => Listen(_repairButton, nameof(Button.Clicked), OnRepairButton);

    protected override void OnShow()
    {
        var description = Model.Description;
        _repairedInCurrentSession = false;
        ShowTitle(description.Header, description.Description, description.TitleSprite, description.PanelSprite);
        var priceCell = Model.Inventories.InventoryParts[0].Cells[0];
        BindCells(Model.Inventories, cell => new GunsmithStackValidator(Model, isPrice: cell == priceCell));
        _resultItem.SetEmptyCellSprite("icon/sword");
        _priceItem.SetEmptyCellSprite(World.References.InventoryStacks[description.PriceStack].Sprite);
        DragDropHandler = new GunsmithDragDropHandler(_manager, Model);
        // His rest may have ended meanwhile.
        var cells = _manager.UiManager.InventoryViewModel;
        ListenWhileShown(cells, nameof(cells.OnDragEnd), (IInventoryCell _) => UpdateCellsInfo());
        UpdateCellsInfo();
    }

    protected override void UpdateCellsInfo()
    {
        var isRepaired = Model.HasResult() && Model.IsResultRepaired();
        // While he rests the price counts as 0, so 3 items towards a price of 5 show as "3"
        // instead of "3/5", and an empty cell hides the counter.
        _amount.SetAmount(Model.GetCurrentPriceAmount(), IsResting ? 0 : Model.GetRepairPrice());
        _hint.Term = GetHint();
        // While he rests, what he has repaired can't be dragged away.
        _resultItem.UpdateVisual();
        ShowReady(Model.IsPriceComplete());
        _repairButtonText.Term = isRepaired ? Model.Description.TakeButtonId : Model.Description.RepairButtonId;
        // Null leaves the button usable, either to take the repaired item or to pay for the
        // repair. Otherwise the button is blocked with a text that gives the reason.
        _repairButton.SetBlocked(isRepaired || Model.IsPriceComplete() ? null : GetRefusal());
    }

    private string GetHint()
    {
        var texts = Model.Description;
        if (!Model.HasResult())
            return IsResting ? texts.HintUnavailable : texts.HintPutItem;
        if (Model.IsResultRepaired())
            return _repairedInCurrentSession ? texts.HintTakeItem : texts.HintAlreadyRepaired;
        return Model.IsPriceComplete() ? texts.HintReady : texts.HintPutPrice;
    }

    /// <summary>Whoever brings nothing hears what they wear that could do with it.</summary>
    private string GetRefusal()
    {
        // Looks for equipped items below full durability that the gunsmith would accept in the
        // item cell. They are named only while that cell is empty and he isn't resting. With three
        // such items the text lists the first two and ends in "…".
        var worn = World.Player.Character.Equip.GetAllStacks().OfType<DurabilityInventoryStack>()
            .Where(item => item.NormalizedDurability < 1 && Model.CanDrop(item, isPriceSlot: false))
            .Select(item => item.GetDescription().GetName(World.Player.BattlepassLevel).ToLocalized()).ToList();
        return Model.HasResult() || IsResting || worn.Count == 0
            ? GetHint().ToLocalized() : "gunsmith_worn".ToLocalized(string.Join(", ", worn.Take(Named)) + (worn.Count > Named ? "…" : ""));
    }

    /// <summary>
    /// One button for two steps: the first press repairs, a later one takes the item back if `Own`
    /// has a free cell for it. Without an item it does nothing.
    /// </summary>
    private void OnRepairButton()
    {
        if (Model.GetResultStack() is not { } item)
            return;

        if (!Model.IsResultRepaired())
            Repair();
        else if (Own.GetFreeCell(item) is not null)
            Model.TakeResult(Own);
        else
            _manager.UiManager.NotifyManager.ShowBad("ui_notify_inventory_is_full".ToLocalized(), _readyImage.Transform.Position);
        UpdateCellsInfo();
    }

    private void Repair()
    {
        // If the model declines, the flag stays as it was and no sound is played.
        if (!Model.Repair(World.TsNow.Now))
            return;

        _repairedInCurrentSession = true;
        _manager.SoundManager.PlaySound(Model.Description.CompleteSound);
    }
}
