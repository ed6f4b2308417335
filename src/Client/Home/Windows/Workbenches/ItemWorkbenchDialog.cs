using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>The window of a workbench into whose cell the player puts a worn item.</summary>
public abstract class ItemWorkbenchDialog<TModel> : BackpackDialog<WorkbenchCraftDialogContext> where TModel : ItemWorkbench
{
    [Authored] protected Text _descriptionLabel;
    [Authored] protected SceneObject _warning;
    [Authored] protected Text _warningText;
    [Authored] private EmbeddedPanelTitleController _title;
    [Authored] private InventoryCellController _cellController;
    [Authored] private WornGearController? _wornGear;
    [Authored] private Button _startButton;
    [Authored] private SceneObject _startKey;
    [Authored] private WorkbenchPart[] _parts;

    private IStackValidator? _validator;
    private bool _isStale;

    public override bool RequireWorkbenchUpdate => true;

    protected LocationModel Location => Context.Location ?? World.GlobalMap.GetHomeLocation()!;

    protected StorageInventories Storage => Location.Builder.StorageInventories;

    /// <summary>Says what the workbench does; its place takes the highest tier of items.</summary>
    protected abstract string DescriptionTerm { get; }

    private TModel? Model => Context.Building?.Workbench as TModel;

    /// <summary>What is selected and would fit into the empty cell. The button puts it there first, so that the price is seen.</summary>
    private IInventoryCell? Chosen => IsNear && Model is { } model && model.InputCell.IsEmpty()
        && _manager.UiManager.InventoryViewModel.Selected is { Stack: { } stack } cell && model.CanDrop(stack, model.InputCell)
            ? cell
            : null;

    private bool IsNear => World.GlobalMapMovement.IsNear(Location.GlobalMapLocationId);

    protected override DialogContext MakeDefaultContext() => new WorkbenchCraftDialogContext(DialogId, null, null);

    protected override void OnInit()
    {
        _title.Init(_manager);
        foreach (var part in _parts)
            part.Init(_manager);
        Listen(_startButton, nameof(Button.Clicked), Start);
    }

    protected override void OnShow()
    {
        if (Context.Building is not { Workbench: TModel model } building)
            return;
        IStackValidator validator = _validator = IsNear ? new InputValidator(model) : new FalseStackValidator();
        Backpack.InventorySlots.SetStackValidator(validator);
        _cellController.Init(_manager, model.InputInventories, model.InputCell, validator);
        _cellController.SetEmptyCellSprite("icon/axe");
        DragDropHandler = new ItemWorkbenchDragDropHandler(_manager, model, IsNear);
        _title.Show(Location, building);
        _descriptionLabel.SetLocalizedText(DescriptionTerm.ToLocalized("ui_tooltip_tier".ToLocalized(model.Tier + 1)));
        foreach (var part in _parts)
            part.SetWorkbench(Location, building);

        WhenChanged(model.InputInventories, MarkStale);
        WhenChanged(model.OutputInventories, MarkStale);
        ListenWhileShown(model, nameof(model.CraftQueueChanged), (BaseWorkbench _) => MarkStale());
        ListenWhileShown(model, nameof(model.StopReasonChanged), (BaseWorkbench _) => MarkStale());
        ListenWhileShown(Storage, nameof(Storage.InventoriesChanged), MarkStale);
        var cells = _manager.UiManager.InventoryViewModel;
        ListenWhileShown(cells, nameof(cells.OnSelected), (IInventoryCell? _) => MarkStale());
        UpdateCellsInfo();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (Model is { InputCell.Stack: { } left } model && IsNear)
        {
            _manager.UiManager.NotifyManager.ShowSimple(
                "ui_workbench_item_left".ToLocalized(
                    left.GetDescription().GetName(World.Player.BattlepassLevel).ToLocalized(), model.Building.Description.GetName()),
                _cellController.NoticePlace());
        }

        _isStale = false;
        _cellController.Dispose();
        _wornGear?.Hide();
        foreach (var part in _parts)
            part.Hide();
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            UpdateCellsInfo();
    }

    /// <summary>Shows what the job costs or yields.</summary>
    /// <param name="model">The workbench.</param>
    /// <param name="recipe">Of the item in its cell; null while that is empty.</param>
    protected abstract void ShowJob(TModel model, RecipeDescription? recipe);

    /// <summary>A ready text that says what is in the way of this kind of job; null if nothing is.</summary>
    protected abstract string? FindObstacle(TModel model, RecipeDescription recipe);

    private void MarkStale() => _isStale = true;

    private string? GetRefusal(TModel model) =>
        !IsNear ? "ui_craft_can_not_craft_need_home_location".ToLocalized()
        : model.Building.IsBroken ? "ui_craft_can_not_craft_workbench_is_broken".ToLocalized()
        : Chosen is not null ? null
        : model.GetRecipeForInput() is not { } recipe ? "ui_repairbench_button_start_tooltip_description".ToLocalized()
        : !model.CanAddToQueue(recipe.Id) ? "ui_craft_can_not_craft_queue_is_full".ToLocalized()
        : FindObstacle(model, recipe);

    private void UpdateCellsInfo()
    {
        _isStale = false;
        if (Model is not { } model)
            return;
        var (recipe, refusal) = (model.GetRecipeForInput(), GetRefusal(model));
        _descriptionLabel.Owner.SetActive(recipe is null);
        if (recipe is null && _validator is not null)
            _wornGear?.Show(_manager, _validator);
        else
            _wornGear?.Hide();
        _startButton.SetBlocked(refusal);
        _startKey.SetActive(!IsNear || model.GetAvailableToTakeItemIndex() < 0);
        _warning.SetActive(refusal is not null && (recipe is not null || !IsNear));
        _warningText.SetLocalizedText(refusal ?? "");
        ShowJob(model, recipe);
    }

    private void Start()
    {
        if (Model is not { } model || GetRefusal(model) is not null)
            return;
        _manager.SoundManager.PlayClickSound();
        if (Chosen is { } chosen)
            _manager.UiManager.InventoryViewModel.CallDoubleClick(chosen);
        else
            model.StartInput(Storage);
        UpdateCellsInfo();
    }

    private sealed class InputValidator(ItemWorkbench model) : IStackValidator
    {
        public bool IsStackValid(IInventoryStack? stack) => model.IsStackValid(stack);
    }
}
