using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>Repairs a worn item for a share of its ingredients.</summary>
[TypeKey<DialogController>(RepairWorkbenchDialog.Id)]
public sealed class RepairWorkbenchDialog : ItemWorkbenchDialog<RepairWorkbench>
{
    public const string Id = "repair_workbench";

    [Authored] private SceneObject _costsRoot;
    [Authored] private CostListController _costControllers;

    protected override string DescriptionTerm => "ui_repair_workbench_description";

    protected override void ShowJob(RepairWorkbench model, RecipeDescription? recipe)
    {
        _costsRoot.SetActive(recipe is { Ingredients.Count: > 0 } && model.AllowByRequiredWorkbenchTier(out _));
        if (recipe is null)
            return;
        var share = model.GetDiscountForInput();
        _costControllers.Show(
            _manager, Storage, recipe.Ingredients.Select(cost => KeyValuePair.Create(cost.Key, recipe.CalculateAmount(cost.Value, share))));
    }

    protected override string? FindObstacle(RepairWorkbench model, RecipeDescription recipe) =>
        model.CanStartRepair(Storage, out var requiredTier) ? null
        : requiredTier > 0 ? "inventory_stack_view_brk_craftmachine_repair_machine_requirement".ToLocalized(requiredTier)
        : "ui_craft_blocked_ingredients".ToLocalized();
}
