/*
 * Checks how items move between the bag and the windows beside it: chests, crates, the gunsmith,
 * the jeweler and the workbenches. The tests open a window from a context, act on it by mouse or
 * key, let the game run on and compare amounts on both sides. EmptyChestAndBag gives the chest
 * tests a known start. The random test rests on three helpers: WantedBy supplies fitting items,
 * Reachable finds the cells the mouse can hit, and Count sums up the possessions so that they can
 * be compared after each step.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Items;

public sealed class LootTests
{
    private const string Sword = "mur_weapon_melee_sword_3_common";
    private const string Wood = "mur_resourse_primary_wood_1";
    private const string Scrap = "mur_resourse_primary_scrap_1";

    [Fact]
    public void ANearlyFullBagTakesWhatFitsAndTheRestStaysInTheChest()
    {
        using var play = PlaySession.InMidGame();
        var (chest, bag, loot) = EmptyChestAndBag(play);
        bag.Add(play.NewStack(Wood, 5));
        // Fills up with swords until one cell is free. The scrap takes that cell, the 10 wood join
        // the 5 already there, and the sword finds no room.
        while (bag.EmptyCellsCount() > 1)
            bag.Add(play.NewStack(Sword));
        foreach (var item in new[] { Scrap, Sword, Wood })
            loot.Add(play.NewStack(item, item == Sword ? 1 : 10));

        play.Open(LootDialogContext.ForBuilding(LootDialog.Id, chest, play.Battle.Location)).Click("takeAllButton").Pass(0.5).Picture("full bag");

        Assert.Equal((10, 15, 0), (bag.StackAmount(Scrap), bag.StackAmount(Wood), bag.EmptyCellsCount()));
        Assert.Equal(Sword, Assert.Single(loot.GetAllStacks()).Id);
        // The window stays open as long as something is left in the chest.
        Assert.IsType<LootDialog>(play.TopWindow);
    }

    [Fact]
    public void OnAWideScreenTheBackpacksHintsHaveRoomWithoutTabs()
    {
        using var play = PlaySession.AtHome(options: new() { Width = 1720 });
        var (chest, _, _) = EmptyChestAndBag(play);
        play.Open(LootDialogContext.ForBuilding(LootDialog.Id, chest, play.Battle.Location)).Pass(0.5).Picture("chest_wide");
        // A left edge below zero would mean that the hints stick out of the screen.
        Assert.True(((Rect)play.All<GamepadInventoryHints>().Single().Transform).ScreenArea().Min.X >= 0);
    }

    [Fact]
    public void BesideOnesOwnChestOneKeyStowsAndOnePutsOnButTheOneThatOpensItTakesNothing()
    {
        using var play = PlaySession.AtHome();
        var (chest, bag, loot) = EmptyChestAndBag(play);
        bag.Add(play.NewStack(Wood, 5));
        bag.Add(play.NewStack(Sword));

        play.Open(LootDialogContext.ForBuilding(LootDialog.Id, chest, play.Battle.Location)).Pass(0.5).Picture("chest_keys").Press(Key.V).Pass(0.3);
        // V has moved everything into the chest. The same numbers are expected after E, which
        // therefore must not take anything back.
        Assert.Equal((5, 1, 0), (loot.StackAmount(Wood), loot.StackAmount(Sword), bag.OccupiedCellsCount()));
        play.Press(Key.E).Pass(0.3);
        Assert.Equal((5, 1, 0), (loot.StackAmount(Wood), loot.StackAmount(Sword), bag.OccupiedCellsCount()));
        play.Click("takeAllButton").Pass(0.3);
        Assert.Equal((5, 1, 0), (bag.StackAmount(Wood), bag.StackAmount(Sword), loot.OccupiedCellsCount()));
        // The click selects the sword, so that U has something to put on.
        play.Click(play.CellWith(Sword)).Press(Key.U).Pass(0.3);
        Assert.Equal((0, 1), (bag.StackAmount(Sword), play.Character.Equip.StackAmount(Sword)));
    }

    [Fact]
    public void WhatIsTakenFromAChestGoesToTheBagAndNowhereElse()
    {
        const string Tonic = "mur_consumable_heal_tonic_1";
        using var play = PlaySession.AtHome();
        var (chest, bag, loot) = EmptyChestAndBag(play);
        // The character may already wear tonics, so their number is noted first and must be
        // unchanged afterwards. That shows that the two from the chest did not go straight to the
        // equipment.
        var held = play.Character.Equip.StackAmount(Tonic);
        loot.Add(play.NewStack(Tonic, 2));

        play.Open(LootDialogContext.ForBuilding(LootDialog.Id, chest, play.Battle.Location)).Click("takeAllButton").Pass(0.1);

        Assert.Equal((2, held), (bag.StackAmount(Tonic), play.Character.Equip.StackAmount(Tonic)));
    }

    [Fact]
    public void BesideAChestTheBackpackBeginsAtItsTopHoweverFarItWasScrolled()
    {
        using var play = PlaySession.InMidGame();
        var (_, bag, loot) = EmptyChestAndBag(play);
        bag.Add(play.NewStack(Wood, 5));
        loot.Add(play.NewStack(Scrap, 5));
        // The scroll view is found through the backpack window but read again once the crate is
        // open, so the test relies on both windows showing the same panel.
        var list = play.OpenBackpack().All<BackpackPanelController>().Single().InventorySlots.Owner.Up<ScrollView>()!;
        list.NormalizedPosition = Vector2.Zero;
        play.Pass(0.2).Press(Key.Escape).Pass(0.5);
        // The position runs from 0 at the bottom to 1 at the top. It must still be 0 after
        // closing, otherwise the last check would not show that opening beside a crate does the
        // resetting.
        Assert.Equal(0, list.NormalizedPosition.Y, 2);

        play.Open(LootDialogContext.ForLoot(loot, "crate", "icon/chest")).Pass(0.5);

        Assert.Equal(1, list.NormalizedPosition.Y, 2);
    }

    [Fact]
    public void AChestThatOnlyGivesSaysSo()
    {
        using var play = PlaySession.AtHome();
        var crate = play.Place.LootObjects.GetValues().First(static loot => loot.Description.Id.Contains("tutor", StringComparison.Ordinal));
        play.Bag.ClearCells();
        play.Bag.Add(play.NewStack(Wood, 5));

        // The double click tries to put the wood into the crate. The crate refuses with a message,
        // and the 5 stay in the bag.
        play.Open(LootDialogContext.ForLoot(crate.Inventories, "crate", "icon/chest")).Frames(3).DoubleClick(play.CellWith(Wood)).Pass(0.2);
        Assert.True(play.Shows("ui_loot_blocked_put".ToLocalized()));
        Assert.Equal(5, play.Bag.StackAmount(Wood));
    }

    [Theory]
    [InlineData("stats")]
    [InlineData("loot")]
    [InlineData("warehouse")]
    [InlineData("gunsmith")]
    [InlineData("jeweler")]
    [InlineData("wagon")]
    [InlineData("repair_workbench")]
    [InlineData("recycle_workbench")]
    [InlineData("workbench_augmentation")]
    [InlineData("collection_upgrade")]
    public void RandomDraggingNeverLosesOrDoublesAnItem(string window)
    {
        // Free murvels go to work by themselves and would finish the orders meanwhile.
        using var play = PlaySession.InMidGame(static test =>
        {
            foreach (var workbench in test.Home.Buildings.Get<WorkbenchBuildingModel>().Select(static at => at.Workbench).OfType<RegularWorkbench>())
            {
                workbench.SetAutoRepeat(false);
                // Goes from the last order to the first, since removing one moves up those behind
                // it. With three orders the indexes are 2, 1, 0, and none is skipped.
                for (var order = workbench.CraftQueue.Count - 1; order >= 0; order--)
                    workbench.RemoveFromCraftQueue(test.Storage, order, wholeStack: true);
            }
        });
        play.Bag.ClearCells();
        foreach (var (item, amount) in new[] { (Sword, 1), (Wood, 17), (Wood, 9), (Scrap, 19), (Scrap, 8), ("mur_backpack_3_common", 1) })
            play.Bag.Add(play.NewStack(item, amount));
        var visit = WindowVisit.All(play).First(visit => visit.Name == window);
        visit.Open(play);
        // Keeps a copy of what the window was opened with, because the steps below close it. Each
        // reopening gets a further clone, so no window works on the context of an earlier one.
        var context = play.Frames(3).Game.DialogsManager.FullscreenDialogHost!.ContextManager.Current!.Clone();
        // Must come after the window is open, since the helper decides by the top window, and
        // before the first count, so that these items are part of it.
        foreach (var stack in WantedBy(play))
            play.Bag.Add(stack);
        // The fixed seed repeats the same moves on each run, so a failure can be reproduced.
        var (random, before) = (new Random(7), Count(play));

        for (var step = 0; step < 400; step++)
        {
            var cells = Reachable(play.Frames());
            // Leaves out only inventory cells without a stack. Cells of another type, such as
            // those of the warehouse, do not match the pattern and so count as full.
            var full = cells.Where(static cell => cell.Get<InventoryCellController>() is not { Cell.Stack: null }).ToArray();
            if (full.Length == 0)
            {
                // The key of another window has led there.
                play.Game.DialogsManager.CloseAllDialogs();
                play.Open(context.Clone());
                continue;
            }

            var (from, to) = (full[random.Next(full.Length)], cells[random.Next(cells.Length)]);
            // Of ten equal chances, five drag from cell to cell, one drags to any point of the
            // screen, one clicks and presses a key, one closes the windows in mid drag, and two
            // make a double click.
            switch (random.Next(10))
            {
                case < 5:
                    play.Drag(Middle(from), Middle(to));
                    break;
                case 5:
                    play.Drag(Middle(from), new Vector2(random.NextSingle(), random.NextSingle()) * play.Stage.Screen.Size);
                    break;
                case 6:
                    play.Click(Middle(from)).Press(random.Next(2) == 0 ? Key.Minus : Key.H);
                    break;
                case 7:
                    play.Drag(Middle(from), Middle(to), release: false).Game.DialogsManager.CloseAllDialogs();
                    // The button is released only after the windows have closed, so the drop meets
                    // no cell; then the window is opened again for the next step.
                    play.Frames().Set(MouseButton.Left, down: false).Frames();
                    play.Open(context.Clone());
                    break;
                default:
                    // Beside the figure a double click also eats.
                    if (window != "stats" || from.Get<InventoryCellController>()!.Cell!.Stack!.GetDescription().UseBehaviour is null)
                        play.Click(Middle(from)).Click(Middle(from));
                    break;
            }

            // Compared after each step, so a failure points to the move that caused it, and the
            // two texts show which item differs.
            Assert.Equal(before, Count(play));
        }
    }

    [Fact]
    public void TheGunsmithKeepsOnlyHisPrice()
    {
        using var play = PlaySession.InMidGame();
        var gunsmith = play.World.Gunsmith;
        var axe = (DurabilityInventoryStack)play.NewStack("mur_tools_axe_2");
        axe.ChangeDurability(-axe.Durability / 10);
        play.Bag.ClearCells();
        play.Bag.Add(axe);
        // Five more than the highest listed price, so that something is left over to show that the
        // gunsmith takes no more than he asks.
        var had = gunsmith.Description.PriceAmount.Values.Max() + 5;
        play.Bag.Add(play.NewStack(Scrap, had));

        play.Open(new GunsmithDialogContext(gunsmith.Description.Header));
        play.DoubleClick(play.CellWith(axe.Id)).Pass(0.5).Press(Key.Escape).Pass(0.5);
        // Closing the window leaves the axe with the gunsmith, and no scrap has been taken yet.
        Assert.Equal((0, had, axe.Id), (play.Bag.StackAmount(axe.Id), play.Bag.StackAmount(Scrap), gunsmith.GetResultStack()?.Id));

        play.Open(new GunsmithDialogContext(gunsmith.Description.Header)).DoubleClick(play.CellWith(Scrap));
        var price = gunsmith.GetRepairPrice();
        // The double click offers the whole stack, but only the price may go over: with 25 carried
        // and a price of 20, 5 would stay.
        Assert.Equal((price, had - price), (gunsmith.GetCurrentPriceAmount(), play.Bag.StackAmount(Scrap)));

        play.DoubleClick(play.Find("repairButton"));
        // A double click on the button must hand back one axe and take no second payment.
        Assert.Equal((1, had - price), (play.Bag.StackAmount(axe.Id), play.Bag.StackAmount(Scrap)));
    }

    [Fact]
    public void TwoQuickClicksNeverPayTwice()
    {
        using var play = PlaySession.InMidGame();
        var jeweler = play.World.RingsJeweler;
        // Fills the cells but for the first with rings of the same kind and strength, so that a
        // craft price can be asked for.
        foreach (var cell in jeweler.Inventories.Cells.Skip(1))
        {
            var ring = play.NewStack("mur_ring_1");
            ring.SetStat("strength", 2);
            cell.Add(ring);
        }

        play.Player.Donut.PrivateApplyTransactionalSet(1000);
        // Read before crafting, while the rings still lie in their cells.
        var price = jeweler.GetCraftPrice()!.Price;
        play.Open(new JewelerDialogContext(jeweler.Description.Header)).DoubleClick(play.Find("craftButton")).Pass(0.5);
        Assert.IsType<ShowMessageNotifyDialog>(play.TopWindow);
        play.DoubleClick(play.Find("confirmButton")).Pass(0.5);

        Assert.True(jeweler.HasResult());
        // Both buttons were clicked twice in quick succession. With a price of 100, one payment
        // leaves 900 and two would leave 800.
        Assert.Equal(1000 - price, play.Player.Donut.Amount);
    }

    /// <summary>
    /// Empties both sides, so that the tests can compare exact amounts. First throws if the
    /// location has no storage chest.
    /// </summary>
    private static (ContainerBuildingModel Chest, IInventories Bag, IInventories Loot) EmptyChestAndBag(PlaySession play)
    {
        var chest =
            play.Battle.Location.Buildings.Get<ContainerBuildingModel>().First(static at => at.Description.Id.Contains("storage_chest"));
        play.Bag.ClearCells();
        chest.Inventories.ClearCells();
        return (chest, play.Bag, chest.Inventories);
    }

    /// <summary>More than the open window's own cells can take, where they take only certain things.</summary>
    private static IEnumerable<IInventoryStack> WantedBy(PlaySession play) => play.TopWindow switch
    {
        CollectionDialog { Collection.Description.Collections: var needs } => needs.Select(need => play.NewStack(need.Key, need.Value + 2)),
        WorkbenchAugmentationDialog => play.References.InventoryStacks.Values.Where(static item => item.AugmentationDescription is not null)
            .Take(6).Select(item => item.CreateStack(play.World)),
        RepairWorkbenchDialog or RecycleWorkbenchDialog => Enumerable.Range(1, 3).Select(tier =>
        {
            var axe = (DurabilityInventoryStack)play.NewStack($"mur_tools_axe_{tier}");
            // Wears each axe down by half, so that there is something to repair; from 100, the
            // change is -50.
            axe.ChangeDurability(-axe.Durability / 2);
            return axe;
        }),
        _ => [],
    };

    private static Vector2 Middle(SceneObject thing) => ((Rect)thing.Transform).ScreenArea().Center;

    /// <summary>
    /// A cell inside a scroll view counts only if its middle lies within the visible list, as the
    /// mouse would otherwise hit whatever covers that point. Cells outside any list are taken as
    /// they are.
    /// </summary>
    private static SceneObject[] Reachable(PlaySession play) =>
    [
        .. play.All<InventoryCellController>().Where(static view => view.Cell is not null)
            .Concat<Component>(play.All<WarehouseCellController>()).Concat(play.All<CollectionItemController>())
            .Select(static view => view.Owner)
            .Where(static cell => cell.Up<ScrollView>() is not { } list || ((Rect)list.Transform).ScreenArea().Contains(Middle(cell))),
    ];

    /// <summary>All that the player has, wherever it may have gone.</summary>
    private static string Count(PlaySession play)
    {
        var (world, buildings) = (play.World, play.Battle.Location.Buildings);
        var workbenches = buildings.Get<WorkbenchBuildingModel>().Select(static at => at.Workbench).ToList();
        // A place where the windows can put items must be listed here or in the two sources below.
        // Otherwise moving an item there would look like a loss.
        IInventories[] places =
        [
            play.Bag, play.Character.Equip, world.Gunsmith.Inventories, world.RingsJeweler.Inventories,
            .. buildings.Get<ContainerBuildingModel>().Select(static at => at.Inventories),
            .. workbenches.OfType<ItemWorkbench>().Select(static at => at.InputInventories),
            .. workbenches.Select(static at => at.AugmentationInventories).OfType<IInventories>(),
        ];
        var collected =
            buildings.Values.SelectMany(static at => at.Collection?.Amounts.Select(static item => (item.Key, item.Value)) ?? []);
        // Warehouse cells hold a description and an amount instead of stacks, so they are read
        // apart and joined to the rest as pairs.
        var stored = buildings.Get<WarehouseBuildingModel>().SelectMany(static warehouse => warehouse.WarehouseInventory.Cells);
        var amounts = places.SelectMany(static place => place.GetAllStacks()).Select(static stack => (stack.Id, Amount: stack.GetAmount()))
            .Concat(stored.Select(static cell => (cell.StackDescription.Id, cell.Amount)))
            .Concat<(string Id, int Amount)>(collected);
        // Sums by id and sorts, so moving, splitting or merging stacks leaves the text unchanged.
        // Wood in stacks of 17 and 9 gives "mur_resourse_primary_wood_1:26", and still does when
        // one of them lies in a chest.
        return string.Join(
            ' ', amounts.GroupBy(static item => item.Id).Select(static all => $"{all.Key}:{all.Sum(static item => item.Amount)}").Order());
    }
}
