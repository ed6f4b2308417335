/*
 * Plays through gathering, crafting, repairing, farming and upgrading with keys, clicks and drags,
 * then compares bags, storage, queues and window texts with the workbench models. Sessions begin
 * with one wanted building and emptied stores, with a cleared plot, or in an established game. Use
 * walks up to a workbench and presses the key, while Open goes straight to its window; both return
 * the building. Shown, Control and Confirm search the top window, so one must be open before they
 * are called. Results are often counted in the bag and the equipment together, as a finished item
 * may land in either.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Story;
using Murvel.Client.Tests.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Home;

/// <summary>Making, mending and growing things, as a player does it.</summary>
public sealed class CraftingTests
{
    private const string Axe = "mur_tools_axe_1";
    /// <summary>
    /// The ids must match the game's tables letter for letter, "resourse" included, since they are
    /// used as lookup keys.
    /// </summary>
    private const string Wood = "mur_resourse_primary_wood_1";
    private const string Stone = "mur_resourse_primary_stone_1";

    [Fact]
    public void ANewPlayerGathersAndMakesAnAxeOnceForTwoClicks()
    {
        using var play = PlaySession.AtHome(TakeEverything);
        var price = play.References.Recipes[Axe].Ingredients;
        play.Press(Key.G).Pass(0.3).Picture("craft_nothing");
        // Bag and chests were emptied at the start, so nothing can pay for the axe yet.
        Assert.False(Control(play, "ui_craft_create_button").Interactable);
        play.Press(Key.Escape).Pass(0.3);

        foreach (var (item, kind) in (ReadOnlySpan<(string, string)>)[(Wood, "object_primary_wood_1"), (Stone, "object_stone_1")])
        {
            // Twice the price is gathered, so 6 of an item that costs 3. With enough for two axes,
            // a double click that counted twice would show. The pattern always matches and only
            // keeps the amount at the start of each round.
            while (play.Carried(item) is var had && had < 2 * price[item])
            {
                var find = play.Nearest<LocationResourceController>(thing => thing.ResourceModel.Description.Id == "mur_resourse_" + kind);
                play.StandAt(find).HoldUntil(Key.E, () => play.Carried(item) > had).Pass(1);
            }
        }

        var wood = play.Carried(Wood);
        Choose(play.Press(Key.G).Pass(0.3), Axe).DoubleClick(Control(play, "ui_craft_create_button").Owner).Pass(0.6).Picture("craft_axe");
        // One axe, carried or already equipped, and wood for just one: the second click of the
        // pair must neither make nor cost anything.
        Assert.Equal((1, wood - price[Wood]), (play.Carried(Axe) + play.Character.Equip.StackAmount(Axe), play.Carried(Wood)));

        play.Press(Key.Escape).Pass(0.3);
        // The axe may have been equipped when it was made. If it is in the bag, a double click
        // puts it on, as the tree and the restart below need it equipped.
        if (play.Bag.StackAmount(Axe) > 0)
            play.OpenBackpack().DoubleClick(play.CellWith(Axe)).Press(Key.Escape).Pass(0.3);
        play.StandAt(play.Resource("object_tree_1")).Down(Key.E).Pass(1.2);
        Assert.Contains("axe", play.Battle.PlayerCharacter.Held(), StringComparison.OrdinalIgnoreCase);
        Assert.Equal(1, play.Up(Key.E).Restart().Character.Equip.StackAmount(Axe));
    }

    [Fact]
    public void ANewWorkbenchQueuesRefundsAndHandsOverWhatThePlayerHasMadeThere()
    {
        const string Workbench = "mur_building_workshop_universalworkbench_1";
        using var play = PlaySession.AtHome().ClearPlot();
        play.ChooseBuilding(Workbench).ClickCell(play.CellAt(6, -4)).Press(Key.E).Press(Key.B).Pass(1);
        var bench = (RegularWorkbench)Use(play, "universalworkbench").Workbench;
        var recipe = bench.Description.Recipes.First(static recipe => recipe.RequiredMinBpLevel == 1);
        play.Give(recipe.Ingredients);
        // The stock is noted after the ingredients were given and before the order, so it can show
        // both the payment and the full refund.
        var before = Stock(play, recipe);

        Choose(play, recipe.Id).Press(Key.V).Frames(2).Picture("bench_queued");
        Assert.Equal([recipe.Id], bench.CraftQueue.Select(static entry => entry.RecipeId));
        Assert.NotEqual(before, Stock(play, recipe));
        play.Press(Key.H).Frames(2);
        Assert.Empty(bench.CraftQueue);
        Assert.Equal(before, Stock(play, recipe));

        // The finished piece is left in the bench over the restart, so taking it afterwards also
        // shows that output is saved.
        play.Press(Key.V).Press(Key.Escape).Pass(1.5).Picture("bench_working").Until(bench.HasOutput, 60).Restart();
        Use(play, "universalworkbench");
        play.Picture("bench_done").DoubleClick(Shown<WorkbenchTakeCraftResultController>(play).Owner);
        Assert.Equal(recipe.ResultAmount, play.Carried(recipe.ResultId) + play.Character.Equip.StackAmount(recipe.ResultId));
    }

    [Fact]
    public void WhoeverStandsAtAWorkbenchWorksThereUntilTheyWalkOn()
    {
        using var play = WithBuilding("workshop_universalworkbench_1");
        var building = Use(play, "universalworkbench");
        var recipe = ((RegularWorkbench)building.Workbench).Description.Recipes.First(static recipe => recipe.RequiredMinBpLevel == 1);
        play.Give(recipe.Ingredients);
        Choose(play, recipe.Id).Press(Key.V).Press(Key.Escape).Until(IsAtWork, 5);

        // Holding the key walks the character away, and two more seconds give it the chance to be
        // drawn back wrongly. The bench itself must go on producing.
        play.Hold(Key.S, 1.5).Pass(2);
        Assert.False(IsAtWork());
        Assert.True(building.Workbench.IsProducing());
        play.StandAt(play.Battle.BuilderController.GetBuildingController(building)!).Until(IsAtWork, 5).Until(building.Workbench.HasOutput, 30);

        // Only the action on top counts, and it must belong to this very building, not to another
        // workbench nearby.
        bool IsAtWork() => play.Character.Actions.Peek() is ManualCraftAction work && work.Building == building;
    }

    [Theory]
    [InlineData("workshop_feeder_1")]
    [InlineData("storage_chest_1")]
    [InlineData("production_furnace_2")]
    public void WhatStandsBesideTheWorkbenchKeepsNobodyFromIt(string neighbour)
    {
        using var play = PlaySession.AtHome().ClearPlot();
        // The neighbour is put down first and gets the starting place; the workbench then takes
        // the next free one in the row.
        var other = play.Battle.FindBuildingView(PutBusy(play, neighbour))!;
        var bench = PutBusy(play, "workshop_universalworkbench_1");
        // The neighbour is the use target at this spot, yet work at the bench has to begin within
        // 5 seconds.
        StandBetween(play, bench, other).Picture("bench_neighbour").Until(() => IsAtWork(play, bench), 5);
    }

    [Fact]
    public void NobodyIsCalledFromAnOpenChestToTheWorkbenchBesideIt()
    {
        using var play = PlaySession.AtHome().ClearPlot();
        var chest = play.Battle.FindBuildingView(PutBusy(play, "storage_chest_1"))!;
        StandBetween(play, PutBusy(play, "workshop_universalworkbench_1"), chest).Press(Key.E).Until(() => play.TopWindow is not null, 5);
        // The place is noted once the chest is open. Two seconds later the character must be
        // exactly there, with no manual crafting begun.
        var place = play.Character.Position;
        play.Pass(2);
        Assert.Equal((place, false), (play.Character.Position, play.Character.Actions.Peek() is ManualCraftAction));
    }

    [Fact]
    public void OfTwoBusyWorkbenchesWhoeverFacesOneStaysThere()
    {
        using var play = PlaySession.AtHome().ClearPlot();
        BuildingModel[] benches = [PutBusy(play, "workshop_universalworkbench_1"), PutBusy(play, "workshop_universalworkbench_1")];
        for (var visit = 0; visit < 6; visit++)
        {
            var faced = benches[visit % 2];
            // A short walk breaks off the work of the last visit. Without it, the wait could end
            // on the old action before the character turns to the other bench.
            play.Hold(Key.S, 0.3).StandAt(play.Battle.FindBuildingView(faced)!).Until(() => play.Character.Actions.Peek() is ManualCraftAction, 5);
            Assert.True(IsAtWork(play, faced));
            // Nearly a second later it must still be the same bench, though the other one has work
            // waiting too.
            Assert.True(IsAtWork(play.Pass(0.9), faced));
        }
    }

    [Fact]
    public void ScrollingARecipeOutOfSightLeavesItChosen()
    {
        using var play = PlaySession.InMidGame();
        play.Open(new StatsDialogContext(TechnologyDialog.Id)).Pass(0.6).Click(play.All<RecipeTile>()[9]).Pass(0.3);
        var grid = play.All<RecipeGridAdapter>()[0];
        var chosen = grid.Selected;
        for (var i = 0; i < 4; i++)
        {
            play.Stage.Input.FeedScroll(new Vector2(0, -3));
            play.Pass(0.2);
        }

        // The chosen recipe must have lost its tile, or the scrolling was too short to test
        // anything. The choice is therefore read from the grid, not from a tile.
        Assert.DoesNotContain(play.All<RecipeTile>(), tile => tile.Recipe == chosen);
        Assert.Same(chosen, grid.Selected);
        play.Press(Key.Down).Frames().Press(Key.Down).Frames();
        Assert.NotSame(chosen, grid.Selected);
    }

    [Fact]
    public void TheResearchUnlocksWhatIsOnAPageThatTurnsMeanwhile()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(23));
        play.Open(new StatsDialogContext(TechnologyDialog.Id)).Pass(0.6)
            .Window<TechnologyDialog>().SetCurrentRecipeId("mur_building_production_field_1");
        // The page needs level 24 and the player has 23, so gaining one level while the window is
        // open must remove this text within two frames.
        var locked = "ui_recipe_required_min_player_level".ToLocalized(24);
        Assert.True(play.Frames(2).Shows(locked));

        play.World.BattlepassSystem.BattlepassStory.BattlepassModel.GainLevel(1, null);
        Assert.False(play.Frames(2).Shows(locked));
    }

    [Fact]
    public void HoldingTheKeyQueuesOneAfterAnother()
    {
        using var play = WithBuilding("workshop_universalworkbench_1");
        var bench = (RegularWorkbench)Use(play, "universalworkbench").Workbench;
        var recipe = bench.Description.Recipes.First(static recipe => recipe.RequiredMinBpLevel == 1);
        play.Give(recipe.Ingredients, 4);

        Choose(play, recipe.Id).Hold(Key.V, 2);
        // Amounts are summed because one queue entry can stand for several pieces. Ingredients for
        // four were given.
        Assert.True(bench.CraftQueue.Sum(static entry => entry.Amount) >= 4);
    }

    [Fact]
    public void AtABenchTheMainKeyTakesWhatIsFinishedAndNeverOrders()
    {
        using var play = WithBuilding("workshop_equipworkbench_1");
        var building = play.BuildingLike<WorkbenchBuildingModel>("equipworkbench");
        var bench = (RegularWorkbench)building.Workbench;
        var recipe = play.References.Recipes["mur_armor_body_1_common"];
        play.Give(recipe.Ingredients, 4);

        // The key stays down for two seconds after the window has opened, so a held key would have
        // time to order something.
        play.StandAt(play.Battle.BuilderController.GetBuildingController(building)!).Down(Key.E).Until(() => play.TopWindow is not null).Pass(2);
        Choose(play.Up(Key.E), recipe.Id).Press(Key.E).Frames(2);
        Assert.Empty(bench.CraftQueue);

        // The main key is pressed between two orders. If it ordered as well, the queue would hold
        // three pieces and not two.
        play.Press(Key.V).Frames(2).Press(Key.E).Frames(2).Press(Key.V).Frames(2).Picture("bench_ordered");
        Assert.Equal(2, bench.CraftQueue.Sum(static entry => entry.Amount));

        // For each piece the first press takes the output and the second finds nothing finished,
        // where it must not place an order.
        for (var piece = 0; piece < 2; piece++)
            play.Until(bench.HasOutput, 60).Picture("bench_take").Press(Key.E).Frames(2).Press(Key.E).Frames(2);
        Assert.Equal(2 * recipe.ResultAmount, play.Carried(recipe.ResultId) + play.Character.Equip.StackAmount(recipe.ResultId));
        Assert.Empty(bench.CraftQueue);
    }

    [Fact]
    public void AWornToolIsTakenBackThenRepaired()
    {
        using var play = WithBuilding("workshop_repairshop_1", (Wood, 9), (Stone, 9));
        var axe = (DurabilityInventoryStack)play.NewStack(Axe);
        axe.ChangeDurability(-axe.Durability / 2);
        var shop = (RepairWorkbench)Use(play, "repairshop").Workbench;
        play.Bag.Add(axe);
        play.Frames(2);

        // Wood has no durability to restore, so the input cell must refuse it and stay empty.
        play.Drag(play.CellWith(Wood), play.ViewOf(shop.InputCell));
        Assert.True(shop.InputCell.IsEmpty());
        play.Drag(play.CellWith(Axe), play.ViewOf(shop.InputCell)).Frames().Picture("repair_loss");
        Assert.True(play.Shows("ui_repair_workbench_loss".ToLocalized(shop.DurabilityDegradation)));
        play.Press(Key.E);
        // Of nine wood some must be paid but not all, whatever the exact price is.
        Assert.InRange(play.Carried(Wood), 1, 8);
        Confirm(play.Click(Shown<WorkbenchCancelCraftButtonWidget>(play)));
        // Cancelling gives back the axe and the whole price, so all nine of both materials are
        // counted again.
        Assert.Equal((1, 9, 9), (play.Carried(Axe), play.Storage.StackAmount(Wood), play.Storage.StackAmount(Stone)));

        play.Pass(0.5).DoubleClick(play.CellWith(Axe)).Frames().Press(Key.V).Press(Key.Escape).Until(shop.HasOutput, 90);
        Use(play, "repairshop");
        play.Press(Key.E);
        var repaired = play.Bag.GetAllStacks().Concat(play.Character.Equip.GetAllStacks()).OfType<DurabilityInventoryStack>()
            .Single(static stack => stack.Id == Axe);
        // The value 1 means full durability measured against the tool's own maximum, which the
        // repair may have lowered.
        Assert.Equal(1, repaired.NormalizedDurability);
    }

    [Fact]
    public void WhileOneToolIsRepairedTheButtonSaysSoAndTakesTheNext()
    {
        using var play = WithBuilding("workshop_repairshop_1", (Wood, 30), (Stone, 30));
        var shop = (RepairWorkbench)Use(play, "repairshop").Workbench;
        for (var tool = 1; tool <= 2; tool++)
        {
            var axe = (DurabilityInventoryStack)play.NewStack(Axe);
            axe.ChangeDurability(-axe.Durability / 2);
            shop.InputCell.Add(axe);
            var start = play.Frames(2).TopWindow!.Owner.Find("startButton")!;
            // The pointer first leaves the button, so that hovering starts afresh in the second
            // round too.
            play.MoveMouse(Vector2.One).Hover(start).Pass(1);
            // Only with the second tool is another repair already running, so only then may a
            // tooltip appear.
            Assert.Equal(tool == 2, play.All<AbstractTooltipController>().Any(static tip => tip.Owner.ActiveInTree));
            play.Picture($"repair_{tool}").Click(start).Frames(2);
            Assert.Equal(tool, shop.CraftQueue.Sum(static entry => entry.Amount));
        }
    }

    [Fact]
    public void AnItemAboveTheRepairShopsLevelLeadsToItsUpgrade()
    {
        using var play = WithBuilding("workshop_repairshop_1");
        var axe = (DurabilityInventoryStack)play.NewStack("mur_tools_axe_2");
        axe.ChangeDurability(-axe.Durability / 2);
        ((RepairWorkbench)play.BuildingLike<WorkbenchBuildingModel>("repairshop").Workbench).InputCell.Add(axe);
        Use(play, "repairshop");
        play.Picture("repair_above");
        play.Click("upgradeButton").Pass(0.5);
        Assert.IsType<CollectionUpgradeDialog>(play.TopWindow);
    }

    [Fact]
    public void ACropIsSownUprootedSownAgainAndHarvestedAfterARestart()
    {
        const string Seed = "mur_seed_turnip_2";
        using var play = WithBuilding("production_field_1", (Seed, 5));
        var field = (FieldWorkbench)Use(play, "production_field").Workbench;
        play.Press(Key.V).Frames();
        // One press sows the whole stack: five are growing and none is carried.
        Assert.Equal((5, 0), (field.GrowingItem?.Amount, play.Carried(Seed)));
        Confirm(play.Click(Shown<FieldCancelProgressController>(play)));
        Assert.Equal((false, 5), (field.HasItem, play.Storage.StackAmount(Seed)));

        // The index is evaluated after the calls before it, so GrowingItem is read once the field
        // is sown again. Read any earlier it would belong to no crop.
        var crop = play.Press(Key.V).Pass(2).References.Recipes[field.GrowingItem!.RecipeId].ResultId;
        // The time away is what the crop still needs plus 5 seconds, so it ripens while the game
        // is closed.
        play.Restart(secondsAway: field.GetTimeToFinishCraftQueue() + 5).Pass(2);
        WindowVisit.CloseAll(play);
        Use(play, "production_field");
        play.Picture("field_ripe").DoubleClick(Shown<FieldTakeResultController>(play).Owner).Pass(0.3).Picture("field_harvested");
        // Five seeds give five of the crop, and the five seeds are in the storage again as well.
        Assert.Equal((5, 5), (play.Storage.StackAmount(crop), play.Storage.StackAmount(Seed)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACollectionTakesOnlyWhatItLacksAndThenStartsTheUpgrade(bool reopened)
    {
        using var play = WithBuilding("workshop_equipworkbench_1", (Wood, 3));
        var bench = play.BuildingLike<WorkbenchBuildingModel>("workshop_equipworkbench_1");
        var (item, needed) = bench.Collection!.Description.Collections.First();
        // All other requirements are filled through the model, which leaves the first one for the
        // player to bring.
        foreach (var (other, amount) in bench.Collection.Description.Collections.Skip(1))
            bench.Collection.Add(other, amount, []);
        play.Bag.Add(play.NewStack(item, 2));
        UpgradeBuildingButtonController.OpenUpgradeDialog(play.Game, bench, play.Place);

        play.Frames(3).DoubleClick(play.CellWith(Wood)).Drag(play.CellWith(item), Shown<CollectionItemController>(play).Owner).Press(Key.E);
        // The two matching items are taken, while the wood that was double-clicked stays in the
        // bag.
        Assert.Equal((2, 0, 3), (bench.Collection.Amounts[item], play.Carried(item), play.Carried(Wood)));
        Assert.IsType<CollectionUpgradeDialog>(play.TopWindow);

        // The full need is added although two are already in. With a need of 10 the bench takes 8,
        // and the 2 left over are checked at the end.
        play.Bag.Add(play.NewStack(item, needed));
        play.Frames(2).Press(Key.E).Frames(2); // The key of both buttons: it presses the one that can be used.
        Assert.True(bench.Collection.IsFilled());
        // A collection that was filled earlier must offer the upgrade when its window opens, not
        // only at the moment it fills.
        if (reopened)
        {
            WindowVisit.CloseAll(play);
            UpgradeBuildingButtonController.OpenUpgradeDialog(play.Game, bench, play.Place);
            play.Frames(3);
        }

        play.Press(Key.E).Pass(0.3);
        Assert.Equal(2, play.Storage.StackAmount(item));
        Assert.Null(play.TopWindow);
        Assert.Equal(1, play.Place.Buildings.CountBuilding(bench.Description.NextTierId));
    }

    [Fact]
    public void AButtonAndItsKeyLeadFromABenchBackToTheListAndEscapeOutOfBoth()
    {
        using var play = PlaySession.InMidGame();
        play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Workbenches));
        OpenFirst();

        play.Click(play.All<GoToParentDialogButtonController>().Single()).Pass(0.5);
        Assert.IsType<WorkshopDialog>(play.TopWindow);
        OpenFirst();
        play.Picture("bench_of_list").Press(Key.Backspace).Pass(0.5);
        Assert.IsType<WorkshopDialog>(play.TopWindow);
        OpenFirst();
        play.Press(Key.Escape).Pass(0.5);
        Assert.Null(play.TopWindow);

        // Also checks that the list has given way to the bench's window; otherwise the returns
        // above would pass without having left it.
        void OpenFirst()
        {
            play.Click(play.All<WorkbenchCraftProgressItemController>()[0]).Pass(0.5); // A click anywhere in its row opens it.
            Assert.IsNotType<WorkshopDialog>(play.TopWindow);
        }
    }

    /// <summary>Chests don't count for it, and may be full of what it lacks.</summary>
    [Fact]
    public void ARepeatingWorkbenchNamesTheStoreThatHasRunOut()
    {
        using var play = PlaySession.InMidGame();
        var wood = play.References.InventoryStacks["mur_resourse_primary_wood_1"];
        // The test rests on this bench repeating its work by itself, so that is made sure of
        // first.
        Assert.True(play.BuildingLike<WorkbenchBuildingModel>("woodworkbench").Workbench is RegularWorkbench { AutoRepeat: true });
        play.Storage.Warehouses.RemoveAll(wood);
        // Wood is given only after the warehouses have been emptied, so the player owns some while
        // the store that the bench draws from has run out.
        play.Give(new Dictionary<string, int> { [wood.Id] = 34 });

        var status = "ui_workbench_status_store_lacks".ToLocalized(
            play.References.Buildings["mur_building_storage_wood_1"].GetName(), wood.GetName(play.Player.BattlepassLevel).ToLocalized());
        play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Workbenches));
        play.Until(() => play.Shows(status), 60).Picture("bench_store_empty");
    }

    [Fact]
    public void ASourceThatMayNotRepeatSaysSoAndBlamesNoStore()
    {
        using var play = WithBuilding("idle_wood_1");
        var source = play.BuildingLike<WorkbenchBuildingModel>("idle_wood_1");
        var workbench = (RegularWorkbench)source.Workbench;
        // With the output cleared, lack of space can't be the reason for standing still, and the
        // switch alone remains.
        workbench.OutputInventories.ClearCells();
        workbench.SetAutoRepeat(false);

        play.Open(WorkbenchWindows.CreateContext(source, play.Place)).Frames(3).Picture("source_off");
        Assert.True(play.Shows("ui_workbench_status_switched_off".ToLocalized()));
        Assert.False(play.Shows("ui_workbench_stop_reason_no_free_space".ToLocalized()));
        Assert.False(play.Shows("ui_window_craft_hint_production_stop_02".ToLocalized()));

        workbench.SetAutoRepeat(true);
        Assert.False(play.Frames(3).Shows("ui_workbench_status_switched_off".ToLocalized()));
    }

    [Fact]
    public void AnEstablishedBaseIsRunFromItsWindows()
    {
        using var play = PlaySession.InMidGame();

        // Keys alone take a worker off and put it back.
        var sawhorse = Open(play, "woodworkbench");
        var (workers, panel) = (play.Player.Pets.PetWorkers, Shown<WorkerAssignmentPanelController>(play));
        var worker = workers.GetBoundPet(sawhorse);
        play.Press(Key.Right).Stage.Ui.Select(panel.Owner);
        // The first Enter opens the choice from the selected panel and the second takes the worker
        // off.
        play.Press(Key.Enter).Frames().Press(Key.Enter);
        Assert.Null(workers.GetBoundPet(sawhorse));
        play.Press(Key.E).Frames(2).Press(Key.E);
        Assert.Same(worker, workers.GetBoundPet(sawhorse));
        // After Escape the selection must return to the panel, or somebody playing by keys would
        // lose their place.
        Assert.Same(panel.Owner, play.Press(Key.Escape).Frames().Stage.Ui.Selected);

        // Repeating keeps the first entry and refunds the others.
        var fire = (RegularWorkbench)Open(play, "fireplace").Workbench;
        // Both dishes must be allowed to repeat and be payable from the storage, so that neither
        // order fails for another reason.
        var dishes = fire.Description.Recipes.Where(recipe => recipe.CanAutoRepeat && recipe.CheckRecipe(play.Storage)).Take(2).ToList();
        Choose(play, dishes[0].Id).Press(Key.V);
        var before = Stock(play, dishes[1]);
        Choose(play, dishes[1].Id).Press(Key.V).Click(Shown<ToggleWithGO>(play));
        // Switching on repetition cuts the queue of two down to the first entry.
        Assert.Equal((true, 1), (fire.AutoRepeat, fire.CraftQueue.Count));
        Assert.Equal(before, Stock(play, dishes[1]));

        var shed = (ShedWorkbench)Open(play, "shed_chicken").Workbench;
        // Two seconds pass after feeding, then the growing time and one more second are skipped,
        // so eggs or the like are due without waiting.
        play.Press(Key.E).Pass(2).Skip(shed.GrowTime + 1).Pass(1);
        // Both amounts are read before the output is taken, as taking it changes them.
        var (laid, had) = (shed.OutputAmount, play.Storage.StackAmount(shed.ResultStackId));
        play.Picture("shed_fed").Press(Key.E).Picture("shed_taken");
        Assert.True(laid > 0);
        Assert.Equal(had + laid, play.Storage.StackAmount(shed.ResultStackId));

        // A module goes into its slot for good.
        var bench = Open(play, "universalworkbench");
        var fits = new WorkbenchAugmentationStackValidator(bench);
        var module = play.References.InventoryStacks.Values.Select(item => item.CreateStack(play.World)).First(fits.IsStackValid);
        play.Bag.Add(module);
        var slot = bench.Workbench.AugmentationInventories!.Cells.First();
        play.Click(Shown<OpenAugmentationsButtonController>(play)).Frames(3).Drag(play.CellWith(module.Id), play.ViewOf(slot)).Pass(0.5)
            .Picture("module");
        Assert.Equal(module.Id, slot.Stack?.Id);
        // Double click and drag are both tried, and neither may bring the module back into the
        // bag.
        play.DoubleClick(play.ViewOf(slot)).Drag(play.ViewOf(slot), play.ViewOf(play.Bag.Cells.First(static cell => cell.IsEmpty())));
        Assert.Equal((module.Id, 0), (slot.Stack?.Id, play.Carried(module.Id)));

        var recycler = (RecycleWorkbench)Open(play, "recycler").Workbench;
        play.DoubleClick(play.CellWith("mur_weapon_range_bow_2_common")).Frames();
        // The expected yield comes from the recycler's own calculation for the bow in its input,
        // so it has to be read before the work starts and uses the bow up.
        var (part, amount) = recycler.CalculateIngredients(recycler.GetRecipeForInput()!, recycler.GetDiscountForInput()).First();
        var stored = play.Storage.StackAmount(part);
        play.Press(Key.E).Frames(2).Until(() => recycler.CraftQueue.Count == 0, 60);
        Assert.Equal(stored + amount, play.Storage.StackAmount(part));

        WindowVisit.CloseAll(play);
        play.Pass(1).Press(Key.Slash).Until(() => play.TopWindow is CookingDexPanel);
    }

    /// <summary>
    /// Empties the bag and the home's containers but leaves equipment alone. It runs on the
    /// prepared world, before the session starts.
    /// </summary>
    private static void TakeEverything(TestWorld test)
    {
        test.Bag.ClearCells();
        foreach (var chest in test.Home.Buildings.Get<ContainerBuildingModel>())
            chest.Inventories.ClearCells();
    }

    /// <summary>Puts a building into the next free place of a row. If it is a workbench, it has something to make.</summary>
    private static BuildingModel PutBusy(PlaySession play, string building)
    {
        var (description, place) = (play.References.Buildings["mur_building_" + building], play.CellAt(6, -4));
        // Tests the whole footprint, not just one cell, and moves on by one in Z until it fits:
        // from Z to Z - 1, then Z - 2.
        while (!play.Place.Builder.Grid.IsRectFree(BuilderGridModel.Layer.Placement, BuilderGridRect.Footprint(description, place, 0)))
            place = new BuilderGridPosition(place.X, place.Z - 1);
        var model = play.Place.BuilderWriter.SetBuilding(place, 0, description);
        // The pattern is part of the loop's condition, so a building that is no regular workbench
        // leaves it at once. A workbench gets twelve orders, enough to stay busy throughout a
        // test.
        for (var piece = 0; piece < 12 && model is WorkbenchBuildingModel { Workbench: RegularWorkbench bench }; piece++)
            bench.AddToCraftQueueAfterPay(bench.Description.RecipeIds[0], 0);
        play.Frames(2);
        return model;
    }

    /// <summary>At a workbench, but nearer to the middle of what stands beside it.</summary>
    private static PlaySession StandBetween(PlaySession play, BuildingModel bench, IBuildingUseTarget neighbour)
    {
        var entry = play.Battle.FindBuildingView(bench)!.EntryPointContainer!;
        // Circles the bench in steps of 5 degrees, at most 72 places, and stops at the first where
        // the neighbour is the use target. The entry point turns each direction into a place to
        // stand.
        for (var yaw = 0; yaw < 360 && play.Targets.UseTarget != neighbour; yaw += 5)
            play.PutAt(entry.GetInteractionPoint(entry.Transform.Position + Vector3.Transform(3 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0))));
        // The loop may also end after a full circle without success, which would make the calling
        // test meaningless.
        Assert.Same(neighbour, play.Targets.UseTarget);
        return play;
    }

    private static bool IsAtWork(PlaySession play, BuildingModel building) =>
        play.Character.Actions.Peek() is ManualCraftAction work && work.Building == building;

    /// <summary>
    /// The order matters: stores are emptied before the items are given, or these would be lost
    /// too. The building is placed only if the home has none, so lookups by id find one.
    /// </summary>
    private static PlaySession WithBuilding(string building, params (string Id, int Amount)[] items) => PlaySession.AtHome(test =>
    {
        test.SetStoryLevel(25);
        TakeEverything(test);
        if (test.Home.Buildings.CountBuilding("mur_building_" + building) == 0)
            test.PlaceNearNexus("mur_building_" + building);
        foreach (var (id, amount) in items)
            test.Give(id, amount);
    });

    /// <summary>Walks up to a workbench and opens it.</summary>
    private static WorkbenchBuildingModel Use(PlaySession play, string partOfId)
    {
        var building = play.BuildingLike<WorkbenchBuildingModel>(partOfId);
        // Waits for a dialog panel and not just any window, then three frames more for its
        // contents.
        play.StandAt(play.Battle.BuilderController.GetBuildingController(building)!).Press(Key.E)
            .Until(() => play.TopWindow is DialogPanelController).Frames(3);
        return building;
    }

    private static WorkbenchBuildingModel Open(PlaySession play, string partOfId)
    {
        var building = play.BuildingLike<WorkbenchBuildingModel>(partOfId);
        play.Open(WorkbenchWindows.CreateContext(building, play.Place)).Frames(3);
        return building;
    }

    /// <summary>
    /// Takes the first match in the top window and throws if there is none, so a missing control
    /// fails the test where it is sought.
    /// </summary>
    private static T Shown<T>(PlaySession play) where T : Component => play.TopWindow!.Owner.Down<T>()[0];

    private static Button Control(PlaySession play, string tutorialId) =>
        play.TopWindow!.Owner.Down<TutorialUiHighlight>().First(mark => mark.TutorialUiId == tutorialId).Get<Button>()!;

    private static PlaySession Choose(PlaySession play, string recipeId) =>
        play.Click(play.All<RecipeTile>().First(tile => tile.Recipe?.Id == recipeId)).Frames();

    /// <summary>
    /// Waits for the question to appear, then finds the button by the term of its label, which
    /// works in any language.
    /// </summary>
    private static void Confirm(PlaySession play) =>
        play.Pass(0.4).Click(play.TopWindow!.Owner.Down<Text>().First(static text => text.Term == "ui_button_yes")).Pass(0.4);

    /// <summary>
    /// Amounts come in the order of the recipe's ingredients, so two lists for the same recipe can
    /// be compared directly.
    /// </summary>
    private static List<int> Stock(PlaySession play, RecipeDescription recipe) =>
        [.. recipe.Ingredients.Keys.Select(id => play.Storage.StackAmount(id))];
}
