/*
 * Shows the cost of repairing the item in the workbench's input, the durability that the repair
 * may take, and whether this workbench's tier is enough. ShowJob sets the view from the model: a
 * required tier of 0 shows the start button and the costs, a higher one a warning and, where
 * possible, the upgrade button. FindObstacle refuses a start that the model doesn't allow, and
 * Explain replaces that refusal when there is simply nothing to repair.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>Repairs a worn item for a share of its ingredients.</summary>
[TypeKey<DialogController>(RepairWorkbenchDialog.Id)]
public sealed class RepairWorkbenchDialog : ItemWorkbenchDialog<RepairWorkbench>
{
    public const string Id = "repair_workbench";

    private const string InProgressTitle = "ui_repairbench_button_in_progress_tooltip_title";
    private const string InProgressDescription = "ui_repairbench_button_in_progress_tooltip_description";

    [Authored] private SceneObject _costsRoot;
    [Authored] private CostListController _costControllers;
    [Authored] private Text _lossLabel;

    /// <summary>In place of the other one for an item that is beyond the workbench.</summary>
    [Authored] private Button _upgradeButton;

    /// <summary>Over the start button, for a mouse that rests there while it can be used.</summary>
    [Authored] private TooltipProviderController _progressTip;

    protected override void OnInit()
    {
        base.OnInit();
        Listen(_upgradeButton, nameof(Button.Clicked), () => UpgradeBuildingButtonController.OpenUpgradeDialog(_manager, Context.Building!, Location));
        _progressTip.Setup(() => TooltipModel.BuildFromText(InProgressTitle.ToLocalized(), InProgressDescription.ToLocalized(), World));
    }

    protected override string Describe(RepairWorkbench model, string tier) =>
        "ui_repair_workbench_description".ToLocalized(tier);

    protected override void ShowJob(RepairWorkbench model, RecipeDescription? recipe)
    {
        // Only the out value matters here: 0 means that the workbench's tier is enough, a higher
        // one is the tier to name in the warning.
        model.AllowByRequiredWorkbenchTier(out var requiredTier);
        _startButton.Owner.SetActive(requiredTier == 0);
        _progressTip.Owner.SetActive(_startButton.Interactable && model.IsProducing());
        // On the highest tier there is nothing to upgrade to, so neither button shows and the
        // warning stands alone.
        _upgradeButton.Owner.SetActive(requiredTier > 0 && model.Building.Description.NextTier is not null);
        ShowWarning(
            requiredTier > 0 ? "inventory_stack_view_brk_craftmachine_repair_machine_requirement".ToLocalized(requiredTier) : null);
        _costsRoot.SetActive(requiredTier == 0 && recipe is { Ingredients.Count: > 0 });
        _lossLabel.Owner.SetActive(model.IsRecipeLoseDurability());
        _lossLabel.SetLocalizedText("ui_repair_workbench_loss".ToLocalized(model.DurabilityDegradation));
        // The costs can keep their old rows here, since their root has just been hidden for a
        // missing recipe.
        if (recipe is null)
            return;
        // One share, taken from the input item, scales each ingredient, so the list shows what
        // this repair costs and not the recipe's full amounts.
        var share = model.GetDiscountForInput();
        _costControllers.Show(
            _manager, Storage, recipe.Ingredients.Select(cost => KeyValuePair.Create(cost.Key, recipe.CalculateAmount(cost.Value, share))));
    }

    protected override string? FindObstacle(RepairWorkbench model, RecipeDescription recipe) =>
        model.CanStartRepair(Storage, out _) ? null : "ui_craft_blocked_ingredients".ToLocalized();

    /// <summary>
    /// The refusal stands if there is a recipe, or if distance or a broken building is the reason.
    /// Otherwise the input gives no recipe, and the text says either that a repair is under way or
    /// how to start one.
    /// </summary>
    protected override string Explain(RepairWorkbench model, string refusal) =>
        model.GetRecipeForInput() is not null || !IsNear || model.Building.IsBroken ? refusal
        : model.IsProducing()
            ? BlockedReasons.Join(InProgressTitle, InProgressDescription)
        : BlockedReasons.Join("ui_repairbench_button_start_tooltip_title", "ui_repairbench_button_start_tooltip_description");
}
