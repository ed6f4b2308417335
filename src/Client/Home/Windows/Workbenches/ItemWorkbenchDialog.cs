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
    [Authored] protected Button _startButton;

    /// <summary>The main key, without a cap: it takes what is ready, if there is anything.</summary>
    [Authored] private SceneObject _mainKey;
    [Authored] private SceneObject _warning;
    [Authored] private Text _warningText;
    [Authored] private Image _warningIcon;
    [Authored] private EmbeddedPanelTitleController _title;
    [Authored] private InventoryCellController _cellController;
    [Authored] private WorkbenchPart[] _parts;

    private bool _isStale;

    public override bool RequireWorkbenchUpdate => true;

    protected LocationModel Location => Context.Location ?? World.GlobalMap.GetHomeLocation()!;

    protected StorageInventories Storage => Location.Builder.StorageInventories;

    private TModel? Model => Context.Building?.Workbench as TModel;

    protected bool IsNear => World.GlobalMapMovement.IsNear(Location.GlobalMapLocationId);

    /// <summary>The first item that it takes, so that one key hands it over.</summary>
    public override void SelectDefaultControl() => SelectInBackpack();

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
        IStackValidator validator = IsNear ? new InputValidator(model) : new FalseStackValidator();
        Backpack.InventorySlots.SetStackValidator(validator);
        _cellController.Init(_manager, model.InputInventories, model.InputCell, validator);
        _cellController.SetEmptyCellSprite("icon/axe");
        DragDropHandler = new ItemWorkbenchDragDropHandler(_manager, model, IsNear);
        _title.Show(Location, building);
        _descriptionLabel.SetLocalizedText(Describe(model, "ui_tooltip_tier".ToLocalized(model.Tier + 1)));
        foreach (var part in _parts)
            part.SetWorkbench(Location, building);

        WhenChanged(model.InputInventories, MarkStale);
        WhenChanged(model.OutputInventories, MarkStale);
        ListenWhileShown(model, nameof(model.CraftQueueChanged), (BaseWorkbench _) => MarkStale());
        ListenWhileShown(model, nameof(model.StopReasonChanged), (BaseWorkbench _) => MarkStale());
        ListenWhileShown(Storage, nameof(Storage.InventoriesChanged), MarkStale);
        UpdateCellsInfo();
    }

    protected override void OnHide()
    {
        base.OnHide();
        _isStale = false;
        _cellController.Dispose();
        foreach (var part in _parts)
            part.Hide();
    }

    protected override void OnLateUpdate()
    {
        if (_isStale)
            UpdateCellsInfo();
    }

    /// <summary>Says what the workbench does.</summary>
    /// <param name="tier">The highest tier of items that it takes.</param>
    protected abstract string Describe(TModel model, string tier);

    /// <summary>Shows what the job costs or yields, and what is wrong with it.</summary>
    /// <param name="model">The workbench.</param>
    /// <param name="recipe">Of the item in its cell; null while that is empty.</param>
    protected abstract void ShowJob(TModel model, RecipeDescription? recipe);

    /// <summary>A ready text that says what is in the way of this kind of job; null if nothing is.</summary>
    protected abstract string? FindObstacle(TModel model, RecipeDescription recipe);

    /// <summary>What the start button says for itself while it is blocked.</summary>
    protected virtual string Explain(TModel model, string refusal) => refusal;

    /// <param name="text">Ready to be shown; null hides the warning.</param>
    protected void ShowWarning(string? text, string? icon = "icon/exclamation")
    {
        _warning.SetActive(text is not null);
        _warningText.SetLocalizedText(text ?? "");
        _warningIcon.SetSprite(icon);
    }

    private void MarkStale() => _isStale = true;

    private string? GetRefusal(TModel model) =>
        !IsNear ? "ui_craft_can_not_craft_need_home_location".ToLocalized()
        : model.Building.IsBroken ? "ui_craft_can_not_craft_workbench_is_broken".ToLocalized()
        : model.GetRecipeForInput() is not { } recipe ? "ui_repairbench_button_start_tooltip_description".ToLocalized()
        : !model.CanAddToQueue(recipe.Id) ? "ui_craft_can_not_craft_queue_is_full".ToLocalized()
        : FindObstacle(model, recipe);

    private void UpdateCellsInfo()
    {
        _isStale = false;
        if (Model is not { } model)
            return;
        var recipe = model.GetRecipeForInput();
        _descriptionLabel.Owner.SetActive(recipe is null);
        _startButton.SetBlocked(GetRefusal(model) is { } refusal ? Explain(model, refusal) : null);
        _mainKey.SetActive(!model.HasOutput());
        ShowJob(model, recipe);
    }

    private void Start()
    {
        if (Model is not { } model || GetRefusal(model) is not null)
            return;
        model.StartInput(Storage);
        UpdateCellsInfo();
    }

    private sealed class InputValidator(ItemWorkbench model) : IStackValidator
    {
        public bool IsStackValid(IInventoryStack? stack) => model.IsStackValid(stack);
    }
}
