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

    protected override string DescriptionTerm => "ui_recycle_workbench_description";

    protected override void OnInit()
    {
        base.OnInit();
        _resultsControllers = new(_resultPrefab, _resultsList, _manager);
    }

    protected override void ShowJob(RecycleWorkbench model, RecipeDescription? recipe)
    {
        _resultsRoot.SetActive(recipe is not null);
        _resultsControllers.Fill(recipe is null ? [] : GetYield(model, recipe), (cell, part) => cell.Show(
            part.Item.Sprite, part.Item.GetRarity(World.Player.BattlepassLevel), part.Amount,
            () => TooltipModel.BuildFromId(part.Item.Id, World)));
    }

    protected override string? FindObstacle(RecycleWorkbench model, RecipeDescription recipe)
    {
        foreach (var (item, _) in GetYield(model, recipe))
        {
            if (!Location.Buildings.HasStorageFor(item)
                && World.References.Buildings.GetValueOrDefault(item.StoredAtBuilding ?? "") is { } store)
                return "ui_workbench_recycle_warning_no_storages".ToLocalized(store.GetName());
        }

        return model.CanStartRecycle() ? null : "ui_craft_can_not_craft_queue_is_full".ToLocalized();
    }

    private List<(InventoryStackDescription Item, int Amount)> GetYield(RecycleWorkbench model, RecipeDescription recipe) =>
        [.. model.CalculateIngredients(recipe, model.GetDiscountForInput())
            .Select(part => (World.References.InventoryStacks[part.Key], part.Value))];
}
