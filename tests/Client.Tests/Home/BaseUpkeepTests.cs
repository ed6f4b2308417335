/*
 * Plays through the upkeep of a base from its windows: power, hiring, repairs, hurrying for
 * donuts, upgrades and full storage. Each test prepares a world in the callback of its
 * PlaySession, then clicks and presses keys as a player would, and compares the windows with the
 * model behind them. Open is the common way in: it finds a workbench by a part of its id, opens
 * the window that belongs to it and returns the model. Prices and amounts are read before the
 * action that changes them.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Home;

/// <summary>Power, workers, repairs and paid shortcuts, from the windows of a base.</summary>
public sealed class BaseUpkeepTests
{
    [Fact]
    public void TheGeneratorShowsItsLoadAndLosesItWithItsWorker()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(70);
            test.Pets.AddPetFood(2000);
            foreach (var id in (string[])["house_electro_5", "storage_scrap_3"])
                test.PlaceNearNexus("mur_building_" + id);
            test.Employ("lampbug_1", "mur_building_functional_generator_4", new(38, 38));
            var mill = test.Employ("licker_2", "mur_building_production_rod_4", new(40, 38));
            // Twenty rounds of the first recipe are supplied, so that the mill doesn't run dry
            // while the test waits for the generator to come online.
            foreach (var (item, amount) in mill.Description.Recipes[0].Ingredients)
                test.Give(item, 20 * amount);
            TestWorld.Repeat(mill);
        }).ClearPlot();
        // The worker is employed already, yet the window still begins with the offline status; the
        // online one is waited for below.
        var generator = Open(play, "generator");
        Assert.True(play.Shows("ui_generator_status_offline".ToLocalized()));

        // Both texts have to be there at the same check: the status and the count of workers, 1 of
        // 1. After the worker is released the same pair must read offline and 0 of 1.
        play.Until(() => play.Shows("ui_generator_status_online".ToLocalized()) && play.Shows("1/1"), 90).Picture("generator_loaded");
        Assert.Equal("10", TextOf(play, "currentLoadStat"));

        // Employ has bound a worker to the generator, so there is a pet to look up.
        play.Player.Pets.PetWorkers.ClearBoundWorkbench(play.Player.Pets.PetWorkers.GetBoundPet(generator)!);
        play.Until(() => play.Shows("ui_generator_status_offline".ToLocalized()) && play.Shows("0/1"), 10).Picture("generator_off");
    }

    [Fact]
    public void AHiredMurvelIsPaidOnceAndGoesToWork()
    {
        using var play = PlaySession.InMidGame(static test => test.PlaceNearNexus("mur_building_production_furnace_3"));
        play.Player.Donut.PrivateApplyTransactionalSet(100);
        var furnace = Open(play, "furnace_3");
        // Counted before the purchase, so that exactly one more can be demanded at the end.
        var pets = play.Player.Pets.Pets.AllPetsList.Count();

        play.Click(play.TopWindow!.Owner.Down<WorkerAssignmentPanelController>()[0]).Pass(0.4).Picture("hire");
        // The last button of the first offer is selected rather than clicked, so that the key
        // press that follows has to work on the selection.
        play.Stage.Ui.Select(play.All<WorkerAssignmentTooltipPurchaseItemController>()[0].Owner.Down<Button>()[^1].Owner);
        play.Frames(2).Picture("hire_key").Press(Key.E).Pass(0.5).Picture("hire_pack");
        // The double click is deliberate: the second click must not buy again.
        play.DoubleClick(play.All<ShopV2PayButtonController>()[0].Owner)
            .UntilDone(() => play.Player.Pets.PetWorkers.GetBoundPet(furnace) is not null).Pass(1).Picture("hired");

        // One hire takes 60 of the 100 donuts and leaves 40. A second payment would change the
        // amount, and a second pet would change the count.
        Assert.Equal((pets + 1, 40), (play.Player.Pets.Pets.AllPetsList.Count(), play.Player.Donut.Amount));
    }

    [Fact]
    public void ABrokenWorkbenchStaysShutUntilAVipRepairsAll()
    {
        using var play = PlaySession.InMidGame(static test => test.SetVip(3600));
        var bench = play.BuildingLike<WorkbenchBuildingModel>("universalworkbench");
        // Two buildings of different kinds are broken, so that the button has to reach beyond the
        // workbench whose row is shown.
        foreach (var building in (BuildingModel[])[bench, play.BuildingLike<ContainerBuildingModel>("storage_chest")])
            play.Builder.SetBuildingBroken(building, broken: true, blast: false, showEffects: false);
        WindowVisit.CloseAll(play);

        // The button of the row is kept, because the same one is clicked twice: while the bench is
        // broken it leads to the repair, and afterwards it opens the bench's own craft window.
        var row = play.Open(new WorkbenchesDialogContext(isFields: false)).Frames(3).All<WorkbenchController>()[0].Owner.Down<Button>()[0];
        play.Click(row).Picture("broken").Click("repairAllButton").Pass(0.5);
        Assert.False(play.Place.Builder.IsAnyBuildingBroken());
        Assert.False(play.Shows("ui_vip_repair_all_button".ToLocalized()) || play.Shows("ui_workbench_stop_reason_broken".ToLocalized()));
        Assert.Same(bench, play.Click(row).Window<CraftDialog>().GetCurrentWorkbench());
    }

    /// <summary>
    /// Runs once with a prompt confirmation and once with the question left open until the crop is
    /// ripe. Both end with a crop to take, but the late confirmation has to cost nothing.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void HurryingACropCostsDonutsUnlessItHasRipenedMeanwhile(bool hesitates)
    {
        using var play = PlaySession.InMidGame(static test => test.Give("mur_seed_turnip_2", 5));
        play.Player.Donut.PrivateApplyTransactionalSet(100);
        var field = (FieldWorkbench)Open(play, "production_field").Workbench;
        // The argument is evaluated before the call, so V is pressed and two seconds pass before
        // the price is read. A price above zero shows that a crop is growing by then.
        var price = field.GetSkipProductionPriceAmount(play.Press(Key.V).Pass(2).Player);
        Assert.True(price > 0);

        play.DoubleClick(play.TopWindow!.Owner.Down<WorkbenchSkipProductionController>()[0].Owner).Pass(0.5);
        // The question stays open while the remaining time and one second more are skipped, so the
        // crop is ripe before the confirmation arrives.
        if (hesitates)
            play.Skip(field.GetTimeToFinishCraftQueue() + 1).Until(field.HasAvailableToTakeItem);
        play.Click("confirmButton").Pass(0.5).Picture("hurried");

        // With a prompt answer the donuts fall from 100 to 100 less the price; with a late one
        // they stay at 100.
        Assert.Equal((true, hesitates ? 100 : 100 - price), (field.HasAvailableToTakeItem(), play.Player.Donut.Amount));
        Assert.NotEqual(FieldTakeResultStatus.BarnNotBuilt, field.CanTakeResult(play.Place));
    }

    [Fact]
    public void TheWagonIsUpgradedForItsPriceAndHurriedWithItsLoadInIt()
    {
        const string Berry = "mur_consumable_primary_berry_1";
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(45);
            // One more of each ingredient than the upgrade takes. After the upgrade exactly one of
            // each must be left, which shows that the price was paid in full and once.
            foreach (var (item, amount) in test.PlaceNearNexus("mur_building_wagon_1").Description.UpgradeRecipe!.Ingredients)
                test.Give(item, amount + 1);
            test.Give(Berry, 7);
        }).ClearPlot();
        play.Player.Donut.PrivateApplyTransactionalSet(100);
        // Read before the upgrade, because the building that stands there afterwards has another
        // description and the berries have left the bag.
        var (recipe, berries) = (play.Player.Wagon.GetWagonBuilding()!.Description.UpgradeRecipe!, play.Carried(Berry));

        UseWagon().Window<WagonDialog>();
        play.DoubleClick(play.CellWith(Berry)).Picture("wagon");
        // The wagon's own window offers no upgrade, so the way leads through builder mode and a
        // click on the wagon's cell.
        Assert.Empty(play.All<UpgradeBuildingButtonController>());
        play.Press(Key.Escape).Pass(0.5).Press(Key.B).Pass(0.5);
        play.ClickCell(play.Player.Wagon.GetWagonBuilding()!.GetGridPosition(play.Place.Description)).Pass(0.5).Picture("wagon_upgrade");
        play.Click(play.All<UpgradeBuildButton>().Single()).Pass(0.5).Press(Key.Escape).Pass(1.5).Picture("wagon_outside");
        Assert.All(recipe.Ingredients.Keys, item => Assert.Equal(1, play.Storage.StackAmount(item)));

        UseWagon().Picture("wagon_building").Click("skipButton").Pass(0.5).Click("confirmButton").Pass(1);
        // The price of hurrying isn't pinned down here; it must be above zero and leave something
        // of the 100.
        Assert.InRange(play.Player.Donut.Amount, 1, 99);
        // Checked after a restart, so the larger wagon, its load and the finished construction
        // must all have been saved.
        var wagon = play.Restart().Player.Wagon.GetWagonBuilding()!;
        Assert.Equal(
            (25, berries, false), (wagon.Inventories.CellsCount(), wagon.Inventories.StackAmount(Berry), wagon.IsUnderConstruction()));

        // The nearest wagon is looked up at each use, since the upgrade may have put another view
        // in place of the first.
        PlaySession UseWagon() =>
            play.StandAt(play.Nearest<WagonBuildingController>()).Press(Key.E).Until(() => play.TopWindow is not null).Pass(0.5);
    }

    [Fact]
    public void TheWorkshopListsDistantDepositsAsLockedUntilTheyAreBuilt()
    {
        const string Field = "mur_loc_farm_region_1_field";
        // With two dollar signs only the doubled braces are filled in by C#. The single ones in
        // ${kind} stay in the text for the design's own loop, which makes an entry for wood and
        // one for stone and puts both deposits at the field.
        const string Design = $$"""
            {
              "locations": { "{{Field}}__v11": { "has_remote_workbenches": true } },
              "buildings": {
                "mur_building_idle_${kind}_0": { "$for": { "kind": ["wood", "stone"] }, "root": { "location_id": "{{Field}}" } },
              },
            }
            """;
        using var play = PlaySession.AtHome(
            static test =>
            {
                test.EnterLocation();
                // The wood deposit is built at the field itself, at level 2, and then the player
                // goes home, so the workshop has to show it from afar.
                test.Travel("home_to_field").BuilderWriter.SetBuilding(new(3, 3), 0, test.References.Buildings["mur_building_idle_wood_2"]);
                test.Travel("field_to_home");
            },
            new() { Design = Design });

        play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Idles)).Frames(3).Picture("remote");

        // Compared by prefix, because the id of the location can carry a version suffix, as the
        // one in the design does.
        var remote = new WorkshopRows(play.World, play.Place).Of(WorkshopTab.Idles)
            .Where(static row => row.Description.Location?.Id.StartsWith(Field) == true);
        // The built line appears with the level that stands, wood 2, and the unbuilt one with its
        // first entry, stone 0, as locked.
        Assert.Equal(
            [(WorkshopRowKind.RemoteBuilt, "mur_building_idle_wood_2"), (WorkshopRowKind.RemoteLocked, "mur_building_idle_stone_0")],
            remote.Select(static row => (row.Kind, row.Description.Id)));
        Assert.True(play.Shows("location_field_name".ToLocalized()));
    }

    [Fact]
    public void AWorkbenchKeepsItsPlaceInTheListWhenItIsBuilt()
    {
        using var play = PlaySession.AtHome();
        var before = FindRow("Cookfire");
        play.Provide("mur_building_production_fireplace_1");
        // FindIndex gives -1 for a missing row. Without this check a row that is absent both times
        // would pass as having kept its place.
        Assert.True(before >= 0);
        Assert.Equal(before, FindRow("Cookfire"));

        int FindRow(string name) => play.Open(new WorkbenchesDialogContext(isFields: false)).Frames(3).TopWindow!.Owner.Down<WorkbenchController>()
            .FindIndex(row => row.Owner.Down<Text>().Exists(text => text.Value == name));
    }

    [Fact]
    public void AnIncubatorHasItsFirstLevelInTheListBeforeAndAfterItIsBuilt()
    {
        using var play = PlaySession.AtHome();
        Assert.Equal("Level 1", ReadLevel());
        play.Provide("mur_building_functional_incubator_1");
        Assert.Equal("Level 1", ReadLevel());

        // Takes the texts of the one heading that contains the name and returns the last of them,
        // which is the level. Single fails if the incubator is listed twice or not at all.
        string ReadLevel() => play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Workbenches)).Frames(3).All<BuildingHeading>()
            .Select(static heading => heading.Owner.Down<Text>().ConvertAll(static text => text.Value))
            .Single(static texts => texts.Contains("Incubator")).Last();
    }

    [Fact]
    public void BothButtonsOfALockedUpgradeNameThePageThatItWaitsFor()
    {
        using var play = PlaySession.AtHome();
        var bench = (WorkbenchBuildingModel)play.Provide("mur_building_workshop_equipworkbench_1");
        play.Open(new WorkbenchCraftDialogContext("collection_upgrade", bench, play.Place)).Pass(0.5);

        var reasons = play.All<CollectionPanelController>().Single().Owner.Down<BlockedReason>().ConvertAll(static button => button.Reason);
        var page = bench.Collection!.Description.Recipe!.RequiredMinBpLevel;
        // The count is checked first, as Assert.All would also pass on an empty list.
        Assert.Equal(2, reasons.Count);
        Assert.All(reasons, reason => Assert.Equal("ui_recipe_min_player_level_required".ToLocalized(page), reason));
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(45, true)]
    public void ADepositIsReadyForItsNextTierOnceTheLogHasThePlans(int storyLevel, bool isReady)
    {
        using var play = PlaySession.AtHome(test =>
        {
            test.SetStoryLevel(storyLevel);
            test.Place("mur_building_idle_stone_1");
        });
        // The bag gets everything that the deposit's collection asks for at either story level, so
        // that the level alone decides the outcome.
        foreach (var (item, amount) in play.BuildingLike<WorkbenchBuildingModel>("idle_stone").Collection!.Description.Collections)
            play.Bag.Add(play.NewStack(item, amount));

        play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Idles)).Frames(3).Picture("deposit_" + storyLevel);

        Assert.Equal(isReady, play.Shows("mur_building_management_construction_complete_desc".ToLocalized()));
    }

    [Fact]
    public void TheWorkshopCountsWhatAStoreHasNoneOf()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            var wood = test.Place<WarehouseBuildingModel>("mur_building_storage_wood_3").WarehouseInventory.Cells[0];
            // A single piece goes into one cell of the store. The window must then show a 1 for it
            // and print a 0 for what is absent instead of leaving the number out.
            wood.StoreStack(wood.StackDescription.CreateStack(test.World, 1));
        });

        play.Open(new WorkshopDialogContext(play.Place, WorkshopTab.Storages)).Frames(3).Picture("nearly_empty_store");

        var counts = play.TopWindow!.Owner.Down<TooltipItemCell>().SelectMany(static cell => cell.Owner.Down<Text>())
            .Select(static text => text.Value);
        Assert.Contains("1", counts);
        Assert.Contains("0", counts);
    }

    [Fact]
    public void WithAllStorageFullNothingIsMadeOrTakenThatWouldBeLost()
    {
        using var play = PlaySession.InMidGame(static test =>
        {
            var field = test.Home.Buildings.Get<WorkbenchBuildingModel>().Select(static at => at.Workbench)
                .OfType<FieldWorkbench>().First();
            test.Give("mur_seed_turnip_2", 5);
            // The order matters: the crop is sown and ripened first and the storage filled last,
            // so that a finished crop meets full stores.
            field.AddToCraftQueue(test.Storage, field.Description.RecipeIds[0]);
            test.Run(field, field.GetTimeToFinishCraftQueue() + 1);
            MidGame.LearnAndFillEverything(test);
        });
        WindowVisit.CloseAll(play);
        var field = (FieldWorkbench)Open(play, "production_field").Workbench;

        play.Click(play.TopWindow!.Owner.Down<FieldTakeResultController>()[0]).Picture("full_field");
        // The click was refused, so the crop must still lie in the field and not have vanished.
        Assert.True(field.HasAvailableToTakeItem());
        Assert.True(play.Shows("ui_farming_field_collect_barn_no_space_notification".ToLocalized()));
        // The windows that show the storage are opened in this state as well, since full stores
        // are a case that they have to stand.
        foreach (var visit in WindowVisit.All(play).Where(static visit => visit.ShowsStorage))
            visit.Open(play);
    }

    private static WorkbenchBuildingModel Open(PlaySession play, string partOfId)
    {
        var building = play.BuildingLike<WorkbenchBuildingModel>(partOfId);
        play.Open(WorkbenchWindows.CreateContext(building, play.Place)).Frames(3);
        return building;
    }

    /// <summary>
    /// The Text has to sit on the named object itself, not on a child.
    /// </summary>
    private static string TextOf(PlaySession play, string name) => play.Find(name).Get<Text>()!.Value;
}
