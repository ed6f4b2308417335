/*
 * Judges one recipe at one location and turns the outcome into a CraftVerdict. Judge picks a chain
 * of checks by recipe type; a check returns null when it has no objection, and the first that
 * objects decides what the player reads. The ingredients come last, so a lack of them is told only
 * when nothing else stands in the way. FindWorkbench is static because the window and its buttons
 * use it without judging anything.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

/// <summary>Decides whether a recipe can be made, and what the player is told if it can't.</summary>
/// <param name="bound">The workbench whose window is open, if any.</param>
public sealed class CraftRules(World world, LocationModel location, WorkbenchBuildingModel? bound, RecipeDescription recipe)
{
    /// <summary>
    /// Shared between calls. That works because the record is never changed: a with expression
    /// makes a copy.
    /// </summary>
    private static readonly CraftVerdict NoButton = new() { HidesCraftButton = true };

    private RecipesModel Known => world.Player.Recipes;

    /// <summary>The one whose window is open, or else the location's best that makes the recipe.</summary>
    public static WorkbenchBuildingModel? FindWorkbench(RecipeDescription recipe, LocationModel location, WorkbenchBuildingModel? bound) =>
        bound ?? (recipe.ProducedAtWorkbenchBuilding is { } kind
            ? location.Buildings.GetWorkbenchBuildings(kind.SubType).MaxBy(static building => building.Description.Tier)
            : null);

    /// <summary>
    /// A verdict without refusal and with its button means that the recipe can be made. A type not
    /// listed here throws, so a new one needs its own case.
    /// </summary>
    public CraftVerdict Judge() => recipe.RecipeType switch
    {
        RecipeType.Simple => CheckStoryLevel() ?? CheckSpaceForSimpleCraft() ?? CheckIngredients(),
        RecipeType.Workbench => JudgeQueued(),
        RecipeType.Field => JudgeField(),
        RecipeType.Shed => NoButton,
        RecipeType.Egg => JudgeEgg(),
        _ => throw new ArgumentOutOfRangeException(nameof(recipe), recipe.RecipeType, "No button makes such a recipe."),
    };

    private static CraftVerdict Refuse(string term) => new() { Refusal = term.ToLocalized() };

    /// <summary>
    /// The term is formatted with an empty string when there is no argument.
    /// </summary>
    private static CraftVerdict Warn(string term, string? tooltipTerm, object? argument = null) =>
        new() { Refusal = term.ToLocalized(argument ?? ""), IsWarning = true, TooltipTerm = tooltipTerm };

    /// <summary>
    /// Recipes that wait in a workbench's queue. The workbench is the open one or the location's
    /// best, so this also works from the window for handicraft.
    /// </summary>
    private CraftVerdict JudgeQueued()
    {
        if (FindWorkbench(recipe, location, bound) is not { } building)
            return Warn("ui_craft_can_not_craft_no_workbench", "ui_craft_can_not_craft_no_workbench_tooltip", GetWorkbenchName());
        if (building.IsIdleWorkbench)
            return NoButton;
        // The state of the workbench comes before the queue, and the queue before ingredients:
        // with a full queue and no materials the player reads about the queue.
        var verdict = CheckWorkbench(building) ?? CheckAutoRepeat(building.Workbench) ?? CheckBlueprintParts()
            ?? (building.Workbench.CanAddToQueue(recipe.Id)
                ? CheckIngredients()
                : Warn("ui_craft_can_not_craft_queue_is_full", "ui_craft_can_not_craft_queue_is_full_tooltip"));
        // The button that leads to the workbench appears only when its window isn't open already
        // and it isn't disabled. It is added to refusals as well.
        return bound is null && !building.Workbench.IsDisabled()
            ? verdict with { SelectWorkbenchTerm = "ui_craft_select_workbench_button" }
            : verdict;
    }

    /// <summary>
    /// Sowing needs an open field. Without one there is only the button that leads to the fields.
    /// </summary>
    private CraftVerdict JudgeField() =>
        bound is null ? NoButton with { SelectWorkbenchTerm = "ui_farming_well_fields_button_tooltip_button" }
        : CheckWorkbench(bound)
            ?? (bound.Workbench.CanAddToQueue(recipe.Id) ? CheckIngredients() : Refuse("ui_farm_field_is_sown_tooltip_text"));

    /// <summary>
    /// No open incubator, too low a tier and a recipe the player can't make yet all give the same
    /// upgrade warning. Eggs are counted before the queue, so a busy incubator with no eggs left
    /// reports the missing egg.
    /// </summary>
    private CraftVerdict JudgeEgg() =>
        bound is null || bound.Description.Tier < recipe.ProducedAtWorkbenchTier || !Known.CanCraft(recipe) ? NeedUpgrade()
        : world.Player.Pets.PetIncubator.GetEggsCount(recipe.ResultId) <= 0 ? Refuse("ui_craft_blocked_no_egg")
        : bound.Workbench.CanAddToQueue(recipe.Id) ? new()
        : Warn("ui_incubator_hint_proccess_active", null);

    private CraftVerdict? CheckWorkbench(WorkbenchBuildingModel building)
    {
        // For a recipe of tier 3, a workbench of tier 2 has a gap of 1: the upgrade is offered in
        // place of the craft button. At tier 1 the gap is 2, one upgrade wouldn't do, and only the
        // warning remains.
        if (recipe.ProducedAtWorkbenchTier - building.Description.Tier is > 0 and var gap)
            return NeedUpgrade() with { OffersUpgrade = gap == 1, HidesCraftButton = gap == 1 };
        if (!world.GlobalMapMovement.IsNear(location.GlobalMapLocationId))
            return Warn("ui_craft_can_not_craft_need_home_location", "ui_craft_can_not_craft_need_home_location_tooltip");
        if (building.IsBroken)
            return Warn("ui_craft_can_not_craft_workbench_is_broken", "ui_craft_can_not_craft_workbench_is_broken_tooltip");
        return building.IsUnderConstruction()
            ? Warn("ui_workbench_stop_reason_under_construction", "ui_craft_can_not_craft_workbench_under_construction")
            : CheckStoryLevel();
    }

    private CraftVerdict? CheckStoryLevel() => Known.NeedBattlepassLevel(recipe)
        ? Warn("ui_recipe_min_player_level_required", "ui_recipe_min_player_level_required_tooltip_body", recipe.RequiredMinBpLevel)
        : null;

    /// <summary>
    /// An automatically repeating queue accepts a recipe only if it can join the last item and
    /// nothing is being produced.
    /// </summary>
    private CraftVerdict? CheckAutoRepeat(BaseWorkbench workbench) =>
        workbench is RegularWorkbench regular && regular.IsAutoRepeatQueue()
            && (!regular.CanAddToLastItemInQueue(recipe.Id) || regular.IsProducing())
            ? Refuse("ui_craft_blocked_auto_repeat")
            : null;

    private CraftVerdict? CheckBlueprintParts() => Known.NeedBlueprintParts(recipe) ? Warn("ui_workshop_hint_craft_blueprint", null) : null;

    private CraftVerdict? CheckSpaceForSimpleCraft()
    {
        var (item, character) = (world.References.InventoryStacks[recipe.ResultId], world.Player.Character);
        // The larger of the two rooms counts, not their sum: with room for 2 in each, a result of
        // 3 is refused.
        var room = Math.Max(character.Inventories.StackAmountFreeSpace(item), character.Equip.StackAmountFreeSpace(item));
        return room >= recipe.ResultAmount ? null : Warn("ui_notify_inventory_is_full", null);
    }

    private CraftVerdict CheckIngredients() =>
        recipe.CheckRecipe(location.Builder.StorageInventories) ? new() : Refuse("ui_craft_blocked_ingredients");

    private CraftVerdict NeedUpgrade() =>
        Warn("ui_craft_can_not_craft_need_workbench_upgrade", "ui_craft_can_not_craft_need_workbench_upgrade_tooltip", GetWorkbenchName());

    /// <summary>
    /// Tiers count from 0 but are shown from 1, so tier 0 reads as level 1. Without such a building
    /// the name is empty.
    /// </summary>
    private string GetWorkbenchName() => recipe.ProducedAtWorkbenchBuildingLowerTier is { } building
        ? "ui_header_workbench_lvl".ToLocalized(building.GetName(), building.Tier + 1)
        : "";
}
