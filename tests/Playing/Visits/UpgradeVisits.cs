/*
 * Opens the windows for building sites and upgrades on buildings that play.Provide supplies by id.
 * Most visits pass that building together with play.Place, either in a dialog context or straight
 * to a dialog. Two of them alter the building first, because their windows show gathered materials
 * or work under way. The reward site is found by its type in the game's data and not by a fixed
 * id.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;

namespace Murvel.Playing.Visits;

/// <summary>Building sites and upgrades.</summary>
internal static class UpgradeVisits
{
    [Visit("collection")]
    private static void Site(PlaySession play) =>
        play.Open(new CollectionDialogContext(play.Provide("mur_collection_quest_board_0"), play.Place));

    [Visit("collection_upgrade")]
    private static void Upgrade(PlaySession play)
    {
        var building = play.Provide("mur_building_workshop_healworkbench_2");
        // Only an existing and empty collection is filled, with 3 of its first material, so that
        // the window shows a part already gathered. Amounts from an earlier visit stay as they
        // are, and a building without a collection is passed over.
        if (building.Collection is { Amounts.Count: 0 } collection)
            collection.Set(collection.Description.Collections.Keys.First(), 3);
        UpgradeBuildingButtonController.OpenUpgradeDialog(play.Game, building, play.Place);
    }

    /// <summary>
    /// Goes through the workbench's crafting window and names the upgrade dialog's id in its
    /// context. The cast needs the provided building to be a workbench model, or it throws.
    /// </summary>
    [Visit("collection_upgrade.top_level")]
    private static void TopLevel(PlaySession play) => play.Open(
        new WorkbenchCraftDialogContext(
            CollectionUpgradeDialog.Id, (WorkbenchBuildingModel)play.Provide("mur_building_production_fireplace_3"), play.Place));

    /// <summary>
    /// First throws if the data holds no building of this type. With several, the order of the data
    /// decides which one is used.
    /// </summary>
    [Visit("reward_building_collection")]
    private static void RewardSite(PlaySession play) => play.Open(new RewardBuildingCollectionDialogContext(
        play.Provide(play.References.Buildings.Values.First(static site => site.Type == "reward_building_collection").Id), play.Place));

    /// <summary>
    /// Picks its building by the same search as the visit above, so both windows belong to the same
    /// kind of site.
    /// </summary>
    [Visit("reward_building_reward")]
    private static void RewardOfSite(PlaySession play) => play.Game.DialogsManager.Get<RewardBuildingRewardDialog>()!.Show(
        play.Provide(play.References.Buildings.Values.First(static site => site.Type == "reward_building_collection").Id));

    [Visit("reward_building_collection_upgrade")]
    private static void RewardUpgrade(PlaySession play) =>
        play.Open(new RewardBuildingCollectionUpgradeDialogContext(play.Provide("mur_building_rain_gauge_1"), play.Place));

    [Visit("upgrade_furniture")]
    private static void Paid(PlaySession play) =>
        play.Game.DialogsManager.Get<UpgradeBuildingDialogController>()!.Show(play.Place, play.Provide("mur_building_wagon_1"));

    [Visit("upgrade_furniture_info")]
    private static void UnderConstruction(PlaySession play)
    {
        var building = play.Provide("mur_building_wagon_2");
        // Construction must have begun before the window is shown, since it is the building's
        // state that is passed to it. The change stays with the building after the visit.
        building.StartConstruction();
        play.Game.DialogsManager.Get<UpgradeBuildingInfoDialogController>()!.Show(building);
    }
}
