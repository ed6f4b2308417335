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
/// The recipes of a workbench that the player has learned, by the tier that they need. Without a workbench: those that are made by
/// hand, and those that the location's workbenches can make now.
/// </summary>
public sealed class ResearchItemsController : WorkbenchPart
{
    /// <summary>Seconds between two looks at a storage that keeps changing.</summary>
    private const double RefreshPeriod = 0.2;

    [Authored] private RecipeGridAdapter _grid;
    [Authored] private RecipeGroupsController _groups;
    [Authored] private SceneObject _empty;

    private List<RecipeDescription> _all = [];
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

    /// <summary>
    /// What a player is most likely to have come for: what is new, what they chose last, or else the latest. At a
    /// workbench it is the latest that can be made or bought now.
    /// </summary>
    public RecipeDescription? GetDefault(string? lastId = null) => _grid.Recipes
        .Where(recipe => Known.CanCraft(recipe) && CountMissingTiers(recipe) <= 0)
        .OrderByDescending(recipe => Known.IsRecipeChanged(recipe.Id))
        .ThenByDescending(recipe => recipe.Id == lastId)
        .ThenByDescending(recipe => Building is not null && CheckAvailableState(recipe, CountResult(recipe, World)))
        .ThenByDescending(static recipe => recipe.RequiredMinBpLevel)
        .FirstOrDefault() ?? _grid.Recipes.FirstOrDefault();

    public void SetCurrentRecipe(RecipeDescription? recipe) => _grid.Select(recipe);

    public void SetScrollPosition(RecipeDescription? recipe)
    {
        ShowGroupOf(recipe?.Id);
        _grid.BringIntoView(recipe?.Id);
    }

    /// <summary>Gives the focus to the selected recipe; false if that isn't in sight.</summary>
    public bool UpdateGamepadSelection() => _grid.FocusSelected();

    public void SetTutorialHighlightRecipe(string? recipeId, string? textId, string? speakerIcon)
    {
        ShowGroupOf(recipeId);
        _grid.SetTutorialHighlightRecipe(recipeId, textId, TextPosition.Right, speakerIcon);
    }

    protected override void OnInit()
    {
        Listen(_grid, nameof(_grid.OnSelected), OnResearchItemSelected);
        Listen(_groups, nameof(_groups.OnChanged), OnGroupChanged);
    }

    protected override void OnBind() => Follow(Storage, nameof(Storage.InventoriesChanged), () => { _inventoriesChangedFlag = true; });

    protected override void Refresh()
    {
        var learned = World.References.Recipes.Values.Where(
            recipe => Known.IsRecipeLearned(recipe) && !Known.NeedLearnPreviousRecipe(recipe));
        _all = [.. Building is { } building ? ListFor(building, learned) : ListWithoutWorkbench(learned)];
        _grid.Show(_groups.Choose(_all, World.References), Describe);
        _empty.SetActive(_grid.Recipes.Count == 0);
        if (SelectedRecipe is null || !_grid.Recipes.Contains(SelectedRecipe))
            _grid.Select(GetDefault());
    }

    private void OnGroupChanged()
    {
        var selected = SelectedRecipe;
        Refresh();
        if (SelectedRecipe is { } recipe && recipe != selected)
            OnRecipeSelected?.Invoke(recipe);
    }

    /// <summary>What is asked for may stand under another tab than the chosen one.</summary>
    private void ShowGroupOf(string? recipeId)
    {
        if (_grid.Recipes.Any(recipe => recipe.Id == recipeId) || !_all.Exists(recipe => recipe.Id == recipeId))
            return;
        _groups.ShowAll();
        Refresh();
    }

    protected override void OnHide()
    {
        foreach (var recipe in _grid.Recipes.Where(recipe => CountMissingTiers(recipe) <= 0))
            Known.ResetChanged(recipe.Id);
        _groups.ShowAll();
        _grid.Hide();
    }

    protected override void OnLateUpdate()
    {
        if (!_inventoriesChangedFlag || Stage.Time.RealNow < _nextRefreshTime)
            return;
        (_inventoriesChangedFlag, _nextRefreshTime) = (false, Stage.Time.RealNow + RefreshPeriod);
        _grid.Refresh();
    }

    private IEnumerable<RecipeDescription> ListFor(WorkbenchBuildingModel building, IEnumerable<RecipeDescription> learned)
    {
        // Lines may share a recipe, as sheds do their food.
        var own = building.Description.UpgradeList.OfType<WorkbenchBuildingDescription>()
            .SelectMany(tier => World.References.Workbenches[tier.Workbench].Recipes).ToHashSet();
        return learned.Where(recipe => own.Contains(recipe) && !IsFarAhead(recipe)).OrderBy(static recipe => recipe.ProducedAtWorkbenchTier);
    }

    /// <summary>Things of a tier that the story hasn't come to would bury those that the player can make.</summary>
    private bool IsFarAhead(RecipeDescription recipe)
    {
        var level = World.Player.BattlepassLevel;
        var tier = World.References.BattlepassStory.GetLevelTierOrNull(level)?.ShownNumber() ?? int.MaxValue;
        return World.References.InventoryStacks[recipe.ResultId].GetTier(level) > tier
            && (recipe.CheckType(RecipeType.PetFood) ? CountResult(recipe, World) <= 0 : CountMissingTiers(recipe) > 0);
    }

    private IEnumerable<RecipeDescription> ListWithoutWorkbench(IEnumerable<RecipeDescription> learned) => learned
        .Where(recipe => recipe.RecipeType == RecipeType.Simple
            || (recipe.CheckType(RecipeType.Workbench, RecipeType.Field) && Known.CanCraft(recipe)
                && FindWorkbench(recipe) is { IsIdleWorkbench: false } && CountMissingTiers(recipe) <= 0))
        .OrderBy(static recipe => recipe.RecipeType != RecipeType.Simple);

    private WorkbenchBuildingModel? FindWorkbench(RecipeDescription recipe) => CraftRules.FindWorkbench(recipe, Location, Building);

    private int CountMissingTiers(RecipeDescription recipe) =>
        FindWorkbench(recipe) is { } building ? recipe.ProducedAtWorkbenchTier - building.Description.Tier : 0;

    private RecipeTileLook Describe(RecipeDescription recipe)
    {
        var (item, level) = (World.References.InventoryStacks[recipe.ResultId], World.Player.BattlepassLevel);
        var (gap, count) = (CountMissingTiers(recipe), CountResult(recipe, World));
        return new(item.Sprite, item.GetNameWithWrapping(level).ToLocalized(), item.GetTier(level), item.GetRarity(level))
        {
            Count = count,
            IsNew = gap <= 0 && Known.IsRecipeChanged(recipe.Id),
            IsAvailable = gap <= 0 && CheckAvailableState(recipe, count),
            IsSecret = gap > 1,
            Lock = gap > 0 ? "ui_craft_tile_needs_workbench".ToLocalized(recipe.ProducedAtWorkbenchTier + 1)
                : Known.CanCraft(recipe) ? null
                : RecipeTileLook.DescribeLock(recipe, World),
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
        return Known.CanCraft(recipe) && isWorkbenchReady && (isSold || (count != 0 && recipe.CheckRecipe(Storage)));
    }

    private void OnResearchItemSelected(RecipeDescription recipe)
    {
        if (CountMissingTiers(recipe) <= 0)
            Known.ResetChanged(recipe.Id);
        if (recipe != SelectedRecipe)
            OnRecipeSelected?.Invoke(recipe);
    }
}
