/*
 * Opens the windows about home buildings, workbenches and recipes on a session in mid-game.
 * WindowVisit.All finds these methods by their mark through reflection, private ones included, and
 * turns them into Action<PlaySession> delegates, so a method with another signature would fail
 * there. Where a window needs something to show, its method puts that into the world first and
 * opens the window last.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Home;

namespace Murvel.Playing.Visits;

/// <summary>The lists of the home's buildings, and the books of recipes.</summary>
internal static class WorkshopVisits
{
    [Visit("workbenches")]
    private static void Workbenches(PlaySession play) => play.Open(new WorkbenchesDialogContext(isFields: false));

    [Visit("fields_list")]
    private static void Fields(PlaySession play) => play.Open(new WorkbenchesDialogContext(isFields: true));

    [Visit("workshop")]
    private static void Workshop(PlaySession play)
    {
        play.Provide("mur_construction_production_furnace_2").StartConstruction();
        play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Workbenches));
    }

    /// <summary>
    /// All compares only the part before the dot, "workshop", with the window ids, so a state never
    /// stands for a window of its own.
    /// </summary>
    [Visit("workshop.idles")]
    private static void Idles(PlaySession play)
    {
        play.Provide("mur_building_idle_wood_1");
        play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Idles));
    }

    [Visit("workshop.storages")]
    private static void Storages(PlaySession play) => play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Storages));

    /// <summary>
    /// The cast throws if the building provided isn't a workbench model.
    /// </summary>
    [Visit("electricity_generator")]
    private static void Generator(PlaySession play) =>
        play.Open(WorkbenchWindows.CreateContext((WorkbenchBuildingModel)play.Provide("mur_building_functional_generator_4"), play.Place));

    [Visit("technology")]
    private static void Technology(PlaySession play) => play.Open(new StatsDialogContext(TechnologyDialog.Id));

    [Visit("cooking_dex")]
    private static void Cookbook(PlaySession play)
    {
        play.Player.Cooking.FoodStatistic.OnConsumed("mur_consumable_secondary_stew_2");
        play.Open(new EncyclopediaDialogContext(CookingDexPanel.Id, play.Provide("mur_building_petodex_1"), play.Place));
    }
}
