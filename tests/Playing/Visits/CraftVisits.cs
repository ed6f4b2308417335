/*
 * Opens workbench dialogs in a running PlaySession, through methods named by their Visit
 * attribute. Most take a building from Bench, bring its workbench into a state worth seeing, and
 * pass it to Use, which builds the dialog context and opens it. The session's world is shared
 * state, so the preparation is guarded by checks that the queue, cell or slots are still empty.
 * Preparation comes before opening, while clicks come after, since they need the window's
 * controls.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Pools;

namespace Murvel.Playing.Visits;

/// <summary>The windows of single workbenches.</summary>
internal static class CraftVisits
{
    /// <summary>
    /// The cast throws if Provide returns a building of another kind, so the id must name a
    /// workbench.
    /// </summary>
    private static WorkbenchBuildingModel Bench(this PlaySession play, string id) =>
        (WorkbenchBuildingModel)play.Provide("mur_building_" + id);

    private static void Use(this PlaySession play, WorkbenchBuildingModel building) =>
        play.Open(WorkbenchWindows.CreateContext(building, play.Place));

    [Visit("craft")]
    private static void ByHand(PlaySession play) => play.Open(new CraftDialogContext());

    [Visit("craft.queue")]
    private static void Queue(PlaySession play)
    {
        var building = play.Bench("workshop_equipworkbench_3");
        // Matches just a regular workbench with nothing queued, so a second visit does not queue
        // further recipes.
        if (building.Workbench is RegularWorkbench { CraftQueue.Count: 0 } workbench)
        {
            foreach (var recipeId in workbench.Description.RecipeIds.Take(3))
                workbench.AddToCraftQueueAfterPay(recipeId, 0);
        }

        play.Use(building);
    }

    [Visit("craft.repeating")]
    private static void Repeating(PlaySession play) => play.Use(play.Bench("production_woodworkbench_1"));

    [Visit("craft.workers")]
    private static void Workers(PlaySession play)
    {
        play.Use(play.Bench("production_woodworkbench_1"));
        // First throws if no panel is running, so the bench must be opened on the line before.
        play.Click(play.All<WorkerAssignmentPanelController>().First(static panel => panel.IsRunning));
    }

    [Visit("craft.work")]
    private static void Work(PlaySession play)
    {
        play.Use(play.Bench("production_woodworkbench_1"));
        play.Click("workItem");
    }

    [Visit("craft.well")]
    private static void Well(PlaySession play) => play.Use(play.Bench("production_well_1"));

    [Visit("craft.field")]
    private static void Field(PlaySession play)
    {
        var building = play.Bench("production_field_1");
        // The list pattern binds crop to the first recipe and fails on an empty list, in which
        // case the field opens unplanted.
        if (building.Workbench is FieldWorkbench { HasItem: false, Description.Recipes: [var crop, ..] } field)
        {
            play.Bag.Add(play.NewStack(crop.Ingredients.Keys.First(), 9));
            field.AddToCraftQueue(play.Place.Builder.StorageInventories, crop.Id);
        }

        play.Use(building);
    }

    [Visit("craft.shed")]
    private static void Shed(PlaySession play) => play.Use(play.Bench("workshop_shed_chicken_1"));

    [Visit("repair_workbench")]
    private static void Repair(PlaySession play) => HandIn(play, "workshop_repairshop_2");

    [Visit("recycle_workbench")]
    private static void Recycle(PlaySession play) => HandIn(play, "workshop_recycler_2");

    /// <summary>
    /// Shared by the repair and recycle visits: puts a worn axe into the input cell, unless
    /// something already lies there.
    /// </summary>
    private static void HandIn(PlaySession play, string id)
    {
        var building = play.Bench(id);
        if (building.Workbench is ItemWorkbench { InputCell: { Stack: null } cell }
            && play.NewStack("mur_tools_axe_2") is DurabilityInventoryStack axe)
        {
            // Takes away half of what is left: a durability of 100 changes by -50.
            axe.ChangeDurability(-axe.Durability / 2);
            cell.Add(axe);
        }

        play.Use(building);
    }

    [Visit("workbench_augmentation")]
    private static void Augmentations(PlaySession play)
    {
        var building = play.Bench("workshop_universalworkbench_3");
        var fits = new WorkbenchAugmentationStackValidator(building);
        // Stacks are created lazily, one by one, until the validator accepts one for this
        // building; First throws if none fits.
        if (building.Workbench.AugmentationInventories is { } slots && slots.IsEmpty())
            slots.Add(play.References.InventoryStacks.Values.Select(item => item.CreateStack(play.World)).First(fits.IsStackValid));
        play.Open(new WorkbenchCraftDialogContext(WorkbenchAugmentationDialog.Id, building, play.Place));
    }
}
