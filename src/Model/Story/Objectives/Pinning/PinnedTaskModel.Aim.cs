using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Story;

/// <content>What the player does next for the pin: itself, or first a task of the Ship's Log that it waits for.</content>
public sealed partial class PinnedTaskModel
{
    /// <summary>Of the pin, or of the step that leads to it.</summary>
    public Objective? Objective => PinAim.Objective;

    private Aim PinAim => Task is not null ? AimAt(Task) : AimAt(QuestSubject);

    /// <summary>The listeners of what the player does next for the pin, not for its tracked copy.</summary>
    public PinnedTaskTrackingListeners GetTaskTrackingListeners() => FindAim().Listeners;

    /// <summary>
    /// While the pin needs something that a later level of the story pass opens: the task that leads there, one to be claimed first.
    /// Also the task to raise the workbench at which the pin is crafted. As of the last refresh of the pin's lines.
    /// </summary>
    public BattlepassTaskModel? FindLogTask()
    {
        var (aim, tasks) = (PinAim, _world.BattlepassSystem.BattlepassStory.TaskGroup?.SortedTaskListForUi ?? []);
        return WaitsForLog(aim)
            ? tasks.FirstOrDefault(task => task != Task && !IsDoneBy(task, QuestSubject))
            : tasks.FirstOrDefault(task => !task.IsCompleted && task.Description.Objective is BuildObjective { Building: var bench }
                && aim.Objective is FinishCraftObjective { Recipe.ProducedAtWorkbenchBuildingLowerTier: { } needed } && needed == bench);
    }

    /// <summary>Whether a step needs something that a later level of the story pass opens.</summary>
    public bool WaitsForLog(QuestSubjectModel step)
    {
        var aim = AimAt(step);
        aim.Refresh();
        return WaitsForLog(aim);
    }

    /// <summary>What the task still lacks.</summary>
    public IConditionsProvider? GetConditionsOf(BattlepassTaskModel task) => AimAt(task).Lines;

    /// <summary>Where the pin is done, if that is in a window and nothing else has to be got for it: no arrow can point there.</summary>
    public PinnedTaskWindow FindWindow()
    {
        PinAim.Refresh();
        if (FindLogTask() is { IsCompleted: true })
            return PinnedTaskWindow.Journal;
        var aim = FindAim();
        aim.Refresh();
        var isBuilderEnabled = _world.GlobalMap.Current is { IsBuilderEnabled: true };
        return aim.Objective switch
        {
            UseItemObjective or EquipObjective or LevelUpAbilityObjective => PinnedTaskWindow.Backpack,
            GetTokenObjective => PinnedTaskWindow.Murvels,
            _ when aim.NeedsMurvel => PinnedTaskWindow.None,
            _ when isBuilderEnabled && FindMissingBench(aim) is not null => PinnedTaskWindow.Builder,
            _ when aim.Conditions.Any(static line => line.StackCondition is { IsOpen: true }) => PinnedTaskWindow.None,
            FinishCraftObjective { Recipe.RecipeType: RecipeType.Simple } => PinnedTaskWindow.Craft,
            _ when isBuilderEnabled && (FindBuildingToPlace(aim) is not null || FindBuildingToRaise(aim) is not null) => PinnedTaskWindow.Builder,
            _ => PinnedTaskWindow.None,
        };
    }

    /// <summary>
    /// The building that the pin wants from the builder's menu: first a workbench for what is missing. Null if there is none, or if it
    /// stands at home in some tier.
    /// </summary>
    public BuildingDescription? FindBuildingToPlace() => FindBuildingToPlace(RefreshAim());

    /// <summary>What stands at home and can be raised to what the pin wants, if the builder does that and not a window of its own.</summary>
    public BuildingModel? FindBuildingToRaise() => FindBuildingToRaise(RefreshAim());

    /// <summary>Of the recipes the one that the pin wants: first that of the item itself, then of what is missing for it.</summary>
    public RecipeDescription? FindRecipe(IReadOnlyList<RecipeDescription> recipes)
    {
        var aim = RefreshAim();
        var missing = aim.Conditions.Select(static line => line.StackCondition).Where(static line => line is { IsOpen: true })
            .Select(static line => line!.Stack.Id);
        return (aim.Objective is CraftableItemObjective wanted ? wanted.Filter.StackIds ?? [] : []).Concat(missing)
            .Select(id => recipes.FirstOrDefault(recipe => recipe.ResultId == id)).FirstOrDefault(static recipe => recipe is not null);
    }

    private Aim RefreshAim()
    {
        PinAim.Refresh();
        var aim = FindAim();
        aim.Refresh();
        return aim;
    }

    /// <summary>A finished task is claimed in its window, and a missing murvel can be caught at any level.</summary>
    private Aim FindAim() =>
        FindLogTask() is { IsCompleted: false } first && !PinAim.NeedsMurvel ? AimAt(first) : PinAim;

    private Aim AimAt(QuestSubjectModel? step) => new(step?.Description.Objective, step, step?.Listeners ?? default);

    private Aim AimAt(BattlepassTaskModel task) => FindStepTowards(task) is { } step
        ? AimAt(step)
        : new(
            task.Description.Objective, _world.BattlepassSystem.TaskSystem.TaskHandlers.GetValueOrDefault(task),
            _world.WorldEventBus.ListenersRegistry.GetListeners(task));

    private bool WaitsForLog(Aim aim) =>
        aim.Conditions.Any(line => IsLocked(line.MissingBuilding?.FindRecipe()) || IsLocked(line.StackCondition))
        || IsLocked(aim.Objective switch
        {
            BuildObjective { Building: var building } => building.FindRecipe(),
            FinishCraftObjective craft => craft.Recipe,
            _ => null,
        });

    private bool IsLocked(QuestSubjectStackCondition? line) =>
        line is { IsOpen: true, Stack.CraftRecipes: [{ Ingredients.Count: > 0 } recipe, ..] } && IsLocked(recipe);

    private bool IsLocked(RecipeDescription? recipe) => recipe is not null && _world.Player.Recipes.NeedBattlepassLevel(recipe);

    private bool IsDoneBy(BattlepassTaskModel task, QuestSubjectModel? step) =>
        step is not null && task.IsActive && FindStepTowards(task) == step;

    private BuildingDescription? FindBuildingToPlace(Aim aim) =>
        FindMissingBench(aim) ?? (aim.Objective is BuildObjective build ? AsNew(build.Building, build.Amount) : null);

    private BuildingModel? FindBuildingToRaise(Aim aim) => aim.Objective is BuildObjective { Building: var wanted } && !IsLocked(wanted.FindRecipe())
        ? _world.GetHomeBuildings().FirstOrDefault(standing => standing is { Collection: null, Description.UpgradeRecipe: not null } && wanted.IsLaterTierOf(standing.Description))
        : null;

    private BuildingDescription? FindMissingBench(Aim aim) =>
        aim.Conditions.Select(line => AsNew(line.MissingBuilding, 1)).FirstOrDefault(static building => building is not null);

    /// <summary>Its first tier, if the player can build that from the menu and fewer than so many stand at home.</summary>
    private BuildingDescription? AsNew(BuildingDescription? building, int amount) =>
        building?.UpgradeList is [{ ShowInMenu: true } first, ..]
            && !IsLocked(first.BuildRecipe)
            && _world.GetHomeBuildings().Count(standing => standing.Description.RootId == first.RootId) < amount
                ? first
                : null;

    private readonly record struct Aim(Objective? Objective, IConditionsProvider? Lines, PinnedTaskTrackingListeners Listeners)
    {
        public IReadOnlyList<QuestSubjectCondition> Conditions => Lines?.LastConditions ?? [];

        public bool NeedsMurvel => Conditions.Any(static line => line.CatchPetCondition is not null);

        public void Refresh() => Lines?.GetConditions();
    }
}
