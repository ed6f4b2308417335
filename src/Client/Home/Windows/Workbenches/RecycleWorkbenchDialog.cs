/*
 * Shows what the item in the workbench's input would yield and what stands in the way of recycling
 * it. GetYield turns the recipe and the discount for the input into items with amounts. ShowJob
 * lists these and picks one warning, while FindObstacle gives the text that refuses a start. Both
 * ask FindMissingStore, which walks the same yield.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>Breaks an item down into some of its ingredients: the less worn it is, the more.</summary>
[TypeKey<DialogController>(RecycleWorkbenchDialog.Id)]
public sealed class RecycleWorkbenchDialog : ItemWorkbenchDialog<RecycleWorkbench>
{
    public const string Id = "recycle_workbench";

    [Authored] private SceneObject _resultsRoot;
    [Authored] private SceneObject _resultsList;
    [Authored] private TooltipItemCell _resultPrefab;

    private InstantiableUiList<TooltipItemCell> _resultsControllers = null!;

    protected override void OnInit()
    {
        base.OnInit();
        _resultsControllers = new(_resultPrefab, _resultsList, _manager);
    }

    protected override string Describe(RecycleWorkbench model, string tier) =>
        "ui_recycle_workbench_description".ToLocalized(tier);

    protected override void ShowJob(RecycleWorkbench model, RecipeDescription? recipe)
    {
        _resultsRoot.SetActive(recipe is not null);
        // Without a recipe the list is filled with nothing, which clears the rows of the item
        // shown before.
        _resultsControllers.Fill(recipe is null ? [] : GetYield(model, recipe), (cell, part) => cell.Show(
            part.Item.Sprite, part.Item.GetRarity(World.Player.BattlepassLevel), part.Amount,
            () => TooltipModel.BuildFromId(part.Item.Id, World)));
        _startButton.Owner.SetActive(IsNear);
        // Only the first reason that applies is shown: distance, then a full queue, then a missing
        // store. The last branch passes null, so that an earlier warning doesn't stay.
        if (!IsNear)
            ShowWarning("ui_craft_can_not_craft_need_home_location".ToLocalized());
        else if (recipe is not null && !model.CanAddToQueue(recipe.Id))
            ShowWarning("ui_craft_can_not_craft_queue_is_full".ToLocalized(), "icon/quest");
        else if (recipe is not null && FindMissingStore(model, recipe) is { } store)
            ShowWarning("ui_workbench_recycle_warning_no_storages".ToLocalized(store.GetName()), store.View.LootTitleSprite is [_, ..] icon ? icon : store.View.Sprite);
        else
            ShowWarning(null);
    }

    protected override string? FindObstacle(RecycleWorkbench model, RecipeDescription recipe) =>
        FindMissingStore(model, recipe) is { } store ? "ui_workbench_recycle_warning_no_storages".ToLocalized(store.GetName())
        : model.CanStartRecycle() ? null
        : "ui_craft_can_not_craft_queue_is_full".ToLocalized();

    /// <summary>
    /// A part that has no storage and whose building id is absent or unknown gives null and is
    /// passed over, so null doesn't prove that each part can be stored. If several stores are
    /// missing, the last one found is named.
    /// </summary>
    private BuildingDescription? FindMissingStore(RecycleWorkbench model, RecipeDescription recipe) => GetYield(model, recipe)
        .Where(part => !Location.Buildings.HasStorageFor(part.Item))
        .Select(part => World.References.Buildings.GetValueOrDefault(part.Item.StoredAtBuilding ?? "")).LastOrDefault(static store => store is not null);

    private List<(InventoryStackDescription Item, int Amount)> GetYield(RecycleWorkbench model, RecipeDescription recipe) =>
        [.. model.CalculateIngredients(recipe, model.GetDiscountForInput())
            .Select(part => (World.References.InventoryStacks[part.Key], part.Value))];
}
