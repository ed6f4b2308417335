/*
 * Fills the recipe grid of a crafting window and decides how a tile looks and whether its recipe
 * can be made now. Refresh picks the learned recipes for the current building, or the simple ones
 * without a building, and hands them to the grid with Describe, which turns a recipe into a tile's
 * look. A click comes back through OnResearchItemSelected and leaves as OnRecipeSelected, while
 * SetCurrentRecipe moves the selection. Storage changes only raise a flag, which OnLateUpdate
 * turns into spaced redraws.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Story;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>
/// The recipes of a workbench that the player has learned, by the tier that they need. Without a workbench, those that are made by hand.
/// </summary>
public sealed class ResearchItemsController : WorkbenchPart
{
    /// <summary>Seconds between two looks at a storage that keeps changing.</summary>
    private const double RefreshPeriod = 0.2;

    [Authored] private RecipeGridAdapter _grid;
    [Authored] private SceneObject _empty;

    private bool _inventoriesChangedFlag;
    private double _nextRefreshTime;

    public event Action<RecipeDescription>? OnRecipeSelected;

    public RecipeDescription? SelectedRecipe => _grid.Selected;

    private RecipesModel Known => World.Player.Recipes;

    /// <summary>What a tile counts: how many a craft makes, or how much of a food there is.</summary>
    public static int CountResult(RecipeDescription recipe, World world) =>
        recipe.ResultAmount > 1 ? recipe.ResultAmount
        : recipe.CheckType(RecipeType.PetFood, RecipeType.Shed)
            ? world.GlobalMap.HomeBuilder?.StorageInventories.StackAmount(recipe.ResultId) ?? 0
        : -1;

    public RecipeDescription? GetFirstVisible() => _grid.Recipes.FirstOrDefault();

    public void SetCurrentRecipe(RecipeDescription? recipe) => _grid.Select(recipe);

    public void SetScrollPosition(RecipeDescription? recipe) => _grid.BringIntoView(recipe?.Id, place: 0);

    /// <summary>Gives the focus to the selected recipe; false if that isn't in sight.</summary>
    public bool UpdateGamepadSelection() => _grid.FocusSelected();

    public void SetTutorialHighlightRecipe(string? recipeId, string? textId, string? speakerIcon) =>
        _grid.SetTutorialHighlightRecipe(recipeId, textId, TextPosition.Right, speakerIcon);

    protected override void OnInit() => Listen(_grid, nameof(_grid.OnSelected), OnResearchItemSelected);

    protected override void OnBind() => Follow(Storage, nameof(Storage.InventoriesChanged), () => { _inventoriesChangedFlag = true; });

    protected override void Refresh()
    {
        var learned = World.References.Recipes.Values.Where(
            recipe => Known.IsRecipeLearned(recipe) && !Known.NeedLearnPreviousRecipe(recipe));
        _grid.Show(
            Building is { } building ? ListFor(building, learned) : learned.Where(static recipe => recipe.RecipeType == RecipeType.Simple),
            Describe);
        _empty.SetActive(_grid.Recipes.Count == 0);
        // Runs after Show, because it checks the old selection against the new list. With an empty
        // list GetFirstVisible gives null, which clears the selection.
        if (SelectedRecipe is null || !_grid.Recipes.Contains(SelectedRecipe))
            _grid.Select(GetFirstVisible());
    }

    protected override void OnHide()
    {
        // Recipes that still need a better workbench keep their changed mark. Describe doesn't
        // show them as new yet, so the badge appears once the workbench has reached their tier.
        foreach (var recipe in _grid.Recipes.Where(recipe => CountMissingTiers(recipe) <= 0))
            Known.ResetChanged(recipe.Id);
        _grid.Hide();
    }

    protected override void OnLateUpdate()
    {
        // The flag stays up until the period is over, so the last of several changes isn't lost.
        // Changes at 10.0, 10.05 and 10.1 seconds give one redraw at 10.0 and another at about
        // 10.2.
        if (!_inventoriesChangedFlag || Stage.Time.RealNow < _nextRefreshTime)
            return;
        (_inventoriesChangedFlag, _nextRefreshTime) = (false, Stage.Time.RealNow + RefreshPeriod);
        _grid.Refresh();
    }

    /// <summary>
    /// Gathers the recipes of the whole upgrade line, not only of the present tier, so that later
    /// ones can appear as locked or secret. The sort is stable: within a tier the order of the
    /// learned recipes remains.
    /// </summary>
    private IEnumerable<RecipeDescription> ListFor(WorkbenchBuildingModel building, IEnumerable<RecipeDescription> learned)
    {
        // Lines may share a recipe, as sheds do their food.
        var own = building.Description.UpgradeList.OfType<WorkbenchBuildingDescription>()
            .SelectMany(tier => World.References.Workbenches[tier.Workbench].Recipes).ToHashSet();
        return learned.Where(own.Contains).OrderBy(static recipe => recipe.ProducedAtWorkbenchTier);
    }

    private WorkbenchBuildingModel? FindWorkbench(RecipeDescription recipe) => CraftRules.FindWorkbench(recipe, Location, Building);

    /// <summary>
    /// Positive when the workbench is too low: a recipe of tier 2 at a building of tier 0 gives 2.
    /// Where no workbench is found the result is 0, so the recipe counts as neither secret nor
    /// short of a tier, and CheckAvailableState handles the missing building.
    /// </summary>
    private int CountMissingTiers(RecipeDescription recipe) =>
        FindWorkbench(recipe) is { } building ? recipe.ProducedAtWorkbenchTier - building.Description.Tier : 0;

    private RecipeTileLook Describe(RecipeDescription recipe)
    {
        var (item, level) = (World.References.InventoryStacks[recipe.ResultId], World.Player.BattlepassLevel);
        var (gap, count) = (CountMissingTiers(recipe), CountResult(recipe, World));
        // A gap of 1 shows the recipe with a lock, and from 2 on it is secret. Tiers count from 0
        // but are shown from 1, so a recipe of tier 2 asks for workbench 3.
        return new(item.Sprite, item.GetNameWithWrapping(level).ToLocalized(), item.GetTier(level), item.GetRarity(level))
        {
            Count = count,
            IsNew = gap <= 0 && Known.IsRecipeChanged(recipe.Id),
            IsAvailable = gap <= 0 && CheckAvailableState(recipe, count),
            IsSecret = gap > 1,
            // A page of the Log is further away than a better workbench, which alone wouldn't be enough.
            Lock = gap > 0 && !Known.NeedBattlepassLevel(recipe)
                ? "ui_craft_tile_needs_workbench".ToLocalized(recipe.ProducedAtWorkbenchTier + 1)
                : Known.CanCraft(recipe) || recipe.RecipeType == RecipeType.Simple ? null
                : recipe.LocalizeStatus(forCell: true, World),
        };
    }

    private bool CheckAvailableState(RecipeDescription recipe, int count)
    {
        var building = FindWorkbench(recipe);
        var isSold = building is not null
            && World.References.WorkbenchSystem.GetWorkbenchTypeHasFillFeederButton(building.Description.SubType, out var soldId, out _)
            && soldId == recipe.Id;
        var isWorkbenchReady = !recipe.CheckType(RecipeType.Workbench, RecipeType.Field, RecipeType.Shed)
            || (building is not null && !building.Workbench.IsDisabled() && IsNear);
        // A count of 0 means a food that has run out, while the -1 of uncounted recipes passes.
        // The recipe behind the feeder button skips both the count and the ingredient check, but
        // still has to be craftable and its workbench ready.
        return Known.CanCraft(recipe) && isWorkbenchReady && (isSold || (count != 0 && recipe.CheckRecipe(Storage)));
    }

    private void OnResearchItemSelected(RecipeDescription recipe)
    {
        // The mark is cleared first, so that the redraw below no longer finds the recipe new. That
        // redraw is needed for a second click on the selected recipe, which raises no event.
        if (CountMissingTiers(recipe) <= 0)
            Known.ResetChanged(recipe.Id);
        if (recipe != SelectedRecipe)
            OnRecipeSelected?.Invoke(recipe);
        else
            _grid.Refresh();
    }
}
