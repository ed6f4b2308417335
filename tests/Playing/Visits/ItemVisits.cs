/*
 * Shows the backpack, containers, and the dialogs for items, by way of the session's bag and
 * buildings. Item visits get a filled cell from InBag, which reuses a fitting stack or adds one;
 * LookAt then opens the backpack and clicks that cell's view. Building visits look up a model in
 * the battle location and wrap it in a dialog context. As the bag and world outlive a visit,
 * chests, jeweler and gunsmith are filled only where they are empty.
 */
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Pools;
using Murvel.Platform.Ui;

namespace Murvel.Playing.Visits;

/// <summary>The backpack and the windows beside it.</summary>
internal static class ItemVisits
{
    /// <summary>
    /// Matches by type and by a part of the description id, and takes the first hit; no match
    /// throws.
    /// </summary>
    private static T Building<T>(this PlaySession play, string part) where T : BuildingModel =>
        play.Battle.Location.Buildings.Get<T>().First(building => building.Description.Id.Contains(part));

    [Visit("stats")]
    private static void Stats(PlaySession play) => play.OpenBackpack();

    /// <summary>
    /// The host is read only after OpenBackpack, since the panel to switch belongs to the opened
    /// dialog.
    /// </summary>
    [Visit("stats.targets")]
    private static void Targets(PlaySession play) =>
        play.OpenBackpack().Game.DialogsManager.FullscreenDialogHost!.BackpackPanel.SwitchUsePetCellsPanel(static _ => { });

    [Visit("stats.gear_tooltip")]
    private static void Gear(PlaySession play) => LookAt(play, "mur_weapon_range_bow_2_common");

    [Visit("stats.food_tooltip")]
    private static void Food(PlaySession play) => LookAt(play, "mur_consumable_secondary_stew_2");

    private static void LookAt(PlaySession play, string itemId)
    {
        // The cell is secured before the backpack opens, so that the item is there when its view
        // is looked up.
        var cell = InBag(play, item => item.Id == itemId);
        var view = play.OpenBackpack().ViewOf(cell);

        // Random hands may have put it further down.
        view.Up<ScrollView>()?.Reveal((Rect)view.Transform);
        play.Click(view);
    }

    /// <summary>Puts such an item back if random clicks have used it up.</summary>
    private static IInventoryCell InBag(PlaySession play, Func<InventoryStackDescription, bool> fits)
    {
        if (play.Bag.Cells.FirstOrDefault(cell => cell.Stack is { } stack && fits(stack.GetDescription())) is { } found)
            return found;
        // Only a bag without one empty cell is cleared, and then wholly. This guarantees that the
        // search for a free cell below finds one.
        if (play.Bag.Cells.All(cell => cell.Stack is not null))
            play.Bag.ClearCells();
        var free = play.Bag.Cells.First(cell => cell.Stack is null);
        // Adds the first known item that fits, which for LookAt is the one with exactly that id.
        // First throws if no description fits.
        free.Add(play.NewStack(play.References.InventoryStacks.Values.First(fits).Id));
        return free;
    }

    [Visit("loot")]
    private static void Chest(PlaySession play)
    {
        var chest = play.Building<ContainerBuildingModel>("storage_chest");
        if (chest.Inventories.IsEmpty())
        {
            // Takes every twelfth item by its position in the list, 0, 12, 24 and so on, for a
            // mixed chest without listing ids.
            foreach (var item in play.References.InventoryStacks.Values.Where((_, index) => index % 12 == 0))
                chest.Inventories.Add(item.CreateStack(play.World, 17));
        }

        play.Open(LootDialogContext.ForBuilding(LootDialog.Id, chest, play.Battle.Location));
    }

    [Visit("wagon")]
    private static void Wagon(PlaySession play) =>
        play.Open(LootDialogContext.ForBuilding(WagonDialog.Id, (ContainerBuildingModel)play.Provide("mur_building_wagon_1"), play.Place));

    [Visit("warehouse")]
    private static void Warehouse(PlaySession play) =>
        play.Open(
            new WarehouseDialogContext(WarehouseDialog.Id, play.Building<WarehouseBuildingModel>("storage_wood"), play.Battle.Location));

    [Visit("reward_building")]
    private static void RainGauge(PlaySession play) =>
        play.Open(new RewardBuildingDialogContext(play.Building<RewardBuildingBuildingModel>("rain_gauge"), play.Battle.Location));

    [Visit("lootbox_open_dialog")]
    private static void Lootbox(PlaySession play)
    {
        // InBag returns a filled cell whose item has loot box behaviour, which is why the stack
        // and the box are taken as non-null below.
        var cell = InBag(play, item => item.UseBehaviour is LootBoxInventoryItemBehaviourDescription);
        cell.Stack!.GetDescription().TryGetLootboxDescription(out var box);
        play.Game.DialogsManager.Get<LootboxOpenDialog>()!.Show(new Lootbox(box!, cell, play.World));
    }

    [Visit("confirm_food_change")]
    private static void FoodChange(PlaySession play)
    {
        var digestion = play.Character.Digestion;
        // Slot 0 gets the stew first, so that the berries offered next are a change of food and
        // not a first meal.
        digestion.Slots[0].SetFood(play.References.InventoryStacks["mur_consumable_secondary_stew_2"]);
        play.Game.DialogsManager.Get<ConfirmFoodChangeDialog>()!
            .Show(play.NewStack("mur_consumable_primary_berry_1", 5), digestion.Slots[0], play.Character, static () => { });
    }

    [Visit("jeweler")]
    private static void Jeweler(PlaySession play)
    {
        var jeweler = play.World.RingsJeweler;
        // Looks at cells 1 and 2 only. The emptiness check follows Take, so a cell already in use
        // is left alone and no later cell is filled in its place.
        foreach (var cell in jeweler.Inventories.Cells.Skip(1).Take(2).Where(static cell => cell.IsEmpty()))
        {
            var ring = play.NewStack("mur_ring_1");
            ring.SetStat("strength", 2);
            cell.Add(ring);
        }

        play.Open(new JewelerDialogContext(jeweler.Description.Header));
    }

    [Visit("gunsmith")]
    private static void Gunsmith(PlaySession play)
    {
        var gunsmith = play.World.Gunsmith;
        if (!gunsmith.HasResult() && play.NewStack("mur_tools_axe_2") is DurabilityInventoryStack axe)
        {
            // Multiplies before dividing: a durability of 90 changes by -180 / 3 = -60, leaving
            // 30. Written as 2 / 3 first, integer division would give 0 and no wear.
            axe.ChangeDurability(-axe.Durability * 2 / 3);
            gunsmith.Inventories.Cells.Last().Add(axe);
        }

        play.Open(new GunsmithDialogContext(gunsmith.Description.Header));
    }

    [Visit("reset_energy")]
    private static void Energy(PlaySession play) =>
        play.World.Providers.Dialogs.ResetEnergyDialogShow("ui_buy_energy_dialog_question", 12, 40, null, null);

    [Visit("shop_v2_donut_result")]
    private static void Bought(PlaySession play) =>
        play.Game.DialogsManager.Get<ShopV2DonutResultDialogController>()!.Show(250, null, null);
}
