/*
 * Carries what the buttons under a recipe should show, as an immutable record. Of asks the rules
 * for a refusal, maps it to texts and flags, and then adds the way to the workbench. Refuse makes
 * a text that is told on trying, Warn one that stands above the button. The panel reads the
 * finished record and needs no knowledge of the single refusals.
 */
using Murvel.Client.Interface;
using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>What the buttons under a recipe offer.</summary>
public sealed record CraftVerdict
{
    /// <summary>A ready text that says why it can't be made now; null if it can.</summary>
    public string? Refusal { get; init; }

    /// <summary>The refusal stands above the button, instead of being told only when that is tried.</summary>
    public bool IsWarning { get; init; }

    /// <summary>What the button says for itself, if that isn't the refusal.</summary>
    public string? ButtonTip { get; init; }

    /// <summary>Says more about the warning.</summary>
    public string? TooltipTerm { get; init; }

    /// <summary>
    /// Can be set without a Refusal, so a null Refusal alone doesn't mean that the recipe can be
    /// made; CanCraft checks both.
    /// </summary>
    public bool HidesCraftButton { get; init; }

    /// <summary>The workbench's next tier would make it.</summary>
    public bool OffersUpgrade { get; init; }

    /// <summary>Of the button that leads to the workbench; null hides that.</summary>
    public string? SelectWorkbenchTerm { get; init; }

    public static CraftVerdict Of(CraftRules rules)
    {
        var recipe = rules.Recipe;
        // True if the next tier would be enough. Eggs are left out: their tier warning keeps the
        // craft button and offers no upgrade.
        var isOneTierShort = recipe.RecipeType != RecipeType.Egg && rules.MissingTiers == 1;
        var refusal = rules.FindRefusal();
        // The order of the arms matters. NoEgg with a condition must precede the plain one; it
        // applies only if a workbench exists and its queue takes no more, so without a workbench
        // the plain arm answers. Below them, a field with any refusal not named above gets the
        // text about missing items, and other recipes get the list of missing materials.
        var verdict = refusal switch
        {
            null => new CraftVerdict(),
            CraftRefusal.NotHere => new() { HidesCraftButton = true },
            CraftRefusal.NoWorkbench => Warn(
                "ui_craft_can_not_craft_no_workbench", "ui_craft_can_not_craft_no_workbench_tooltip", GetWorkbenchName(recipe)),
            CraftRefusal.WorkbenchTier => Warn(
                "ui_craft_can_not_craft_need_workbench_upgrade", "ui_craft_can_not_craft_need_workbench_upgrade_tooltip",
                GetWorkbenchName(recipe)) with
            {
                OffersUpgrade = isOneTierShort,
                HidesCraftButton = isOneTierShort,
            },
            CraftRefusal.TooFar => Warn("ui_craft_can_not_craft_need_home_location", "ui_craft_can_not_craft_need_home_location_tooltip"),
            CraftRefusal.WorkbenchBroken => Warn(
                "ui_craft_can_not_craft_workbench_is_broken", "ui_craft_can_not_craft_workbench_is_broken_tooltip"),
            CraftRefusal.WorkbenchUnderConstruction => Warn(
                "ui_workbench_stop_reason_under_construction", "ui_craft_can_not_craft_workbench_under_construction"),
            CraftRefusal.StoryLevel => Warn(
                "ui_recipe_min_player_level_required", "ui_recipe_min_player_level_required_tooltip_body", recipe.RequiredMinBpLevel),
            CraftRefusal.AutoRepeat => Refuse("ui_craft_blocked_auto_repeat"),
            CraftRefusal.BlueprintParts => Warn("ui_workshop_hint_craft_blueprint", null),
            CraftRefusal.QueueFull => Warn("ui_craft_can_not_craft_queue_is_full", "ui_craft_can_not_craft_queue_is_full_tooltip"),
            CraftRefusal.FieldSown => Refuse("ui_farm_field_is_sown_tooltip_header", "ui_farm_field_is_sown_tooltip_text"),
            // Whoever has just put in their last one asks about that.
            CraftRefusal.NoEgg when rules.Workbench?.Workbench.CanAddToQueue(recipe.Id) == false => Refuse("ui_incubator_hint_proccess_active"),
            CraftRefusal.NoEgg => Refuse("ui_craft_blocked_no_egg"),
            CraftRefusal.IncubatorBusy => Warn("ui_incubator_hint_proccess_active", null) with
            {
                ButtonTip = Join("ui_incubator_unavailable_header", "ui_craft_can_not_craft_queue_is_full"),
            },
            CraftRefusal.NoRoom => Warn("ui_notify_inventory_is_full", null),
            _ when recipe.RecipeType == RecipeType.Field => Refuse("ui_pet_feeder_tooltip_no_items_title", "ui_pet_feeder_tooltip_no_items_desc"),
            // It stands before the list of what is needed.
            _ => new() { Refusal = MissingMaterials.Describe(recipe, rules.Storage, rules.World, withSource: false) },
        };
        // Added after the switch, because the way to the workbench depends on the recipe type as
        // well as the refusal. Whoever is already at the workbench gets none.
        return verdict with
        {
            SelectWorkbenchTerm = rules.IsAtWorkbench ? null : FindWayToWorkbench(recipe, refusal),
        };
    }

    public bool CanCraft => Refusal is null && !HidesCraftButton;

    /// <summary>
    /// Fields keep their button whatever the refusal. A queued recipe has it only if it can be
    /// made, the queue is full or ingredients are missing; with a broken workbench, for example,
    /// this gives null and the button is hidden.
    /// </summary>
    private static string? FindWayToWorkbench(RecipeDescription recipe, CraftRefusal? refusal) => recipe.RecipeType switch
    {
        RecipeType.Field => "ui_farming_well_fields_button_tooltip_button",
        RecipeType.Workbench when refusal is null or CraftRefusal.QueueFull or CraftRefusal.Ingredients =>
            "ui_craft_select_workbench_button",
        _ => null,
    };

    /// <summary>
    /// Several terms become one text, each on its own line, such as a header and its explanation.
    /// </summary>
    private static CraftVerdict Refuse(params IEnumerable<string> terms) => new() { Refusal = Join(terms) };

    private static string Join(params IEnumerable<string> terms) => string.Join('\n', terms.Select(static term => term.ToLocalized()));

    /// <summary>
    /// The tooltip stays an untranslated term, while the refusal is translated here with its
    /// argument, or with an empty string if that is null.
    /// </summary>
    private static CraftVerdict Warn(string term, string? tooltipTerm, object? argument = null) =>
        new() { Refusal = term.ToLocalized(argument ?? ""), IsWarning = true, TooltipTerm = tooltipTerm };

    /// <summary>
    /// Shows the tier plus one, so a building of tier 2 is named as level 3. It is empty if the
    /// recipe has no such building.
    /// </summary>
    private static string GetWorkbenchName(RecipeDescription recipe) => recipe.ProducedAtWorkbenchBuildingLowerTier is { } building
        ? "ui_header_workbench_lvl".ToLocalized(building.GetName(), building.Tier + 1)
        : "";
}
