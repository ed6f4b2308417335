/*
 * Tests what happens at home while the player is away: workers mine, craft and build, and the
 * result is reported on return. A test sets up a base, mostly with Homestead, lets time pass with
 * Reload or the clock, and calls SimulateAway, which runs the steps and returns their number. The
 * outcome is then read from the storage, from the simulation state, or through Report, which hands
 * that state to the welcome-back model.
 */
using Murvel.Model.Home;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Home.BaseFixture;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Home;

public class AwaySimulationTests
{
    private const int Hour = 3600;

    /// <summary>Yields a wood in 20 seconds.</summary>
    private const string Coppice = "mur_building_idle_wood_1";

    [Fact]
    public void TimePlayedAtHomeAndShortAbsencesAreNotSimulated()
    {
        var test = Homestead();
        test.World.SimulationExecution.EnterExecutionScope(isHome: true);
        test.Advance(100, step: 1);
        // The 100 seconds played at home don't count as absence. 29 seconds are too few, and the
        // one added below makes the 30 that start a simulation.
        test.Reload(secondsAway: 29);
        Assert.Equal(0, test.SimulateAway());

        test.Clock.Now += 1;
        Assert.NotEqual(0, test.SimulateAway());
    }

    [Fact]
    public void WorkersMineAndCraftAndTheReportTellsOfIt()
    {
        var test = Homestead();
        TestWorld.Repeat(test.Employ("cat_1", Sawhorse));
        test.Reload(secondsAway: Hour);
        test.SimulateAway();
        var report = Report(test);

        var (wood, planks) = (Assert.Single(report.MinedItems), Assert.Single(report.CraftedItems));
        Assert.Equal((Wood, Plank), (wood.Stack?.Id, planks.Stack?.Id));
        // An hour has 180 times 20 seconds; the upper bound leaves room for a worker who is
        // somewhat faster.
        Assert.InRange(wood.Amount, 180, 220);
        int price = test.WoodPerPlank();
        // At least half of the planks that the wood could pay for must be made, and at most one
        // beyond that, the free one.
        Assert.InRange(planks.Amount, wood.Amount / price / 2, (wood.Amount / price) + 1);
        Assert.Equal(planks.Amount, test.Storage.StackAmount(Plank));

        // The first plank was for nothing, and one more may be paid for.
        Assert.InRange(wood.Amount - (price * (planks.Amount - 1)) - test.Storage.StackAmount(Wood), 0, price);
        Assert.True(report.IsDialogDisplayRequirementsReached());
        Assert.Contains($"Softwood : {wood.Amount}", report.BuildDebugReportString());
    }

    [Fact]
    public void OnlyThePeriodIsSimulated()
    {
        var test = Homestead();
        test.Reload(secondsAway: 100 * Hour);
        test.SimulateAway();
        var state = test.Away.GetSimulationState()!;

        Assert.Equal(100 * Hour, state.AfkTimeAmount);
        // The whole absence is recorded, but only its first 4 hours are worked through. Once the
        // offline state is finished, nothing is left to simulate.
        Assert.Equal(4 * Hour, state.SimulatedTime, 3);
        test.Away.FinishOfflineState();
        Assert.Equal(0, test.SimulateAway());
    }

    [Fact]
    public void WithoutFoodTheWorkEndsAndTheTipSaysSo()
    {
        // The two bases differ only in the feeder's food, so the difference in wood comes from
        // hunger. The starved worker still has to yield something before it stops.
        var (fed, starved) = (Homestead(), Homestead(food: 0));
        foreach (var test in (TestWorld[])[fed, starved])
        {
            test.Reload(secondsAway: 4 * Hour);
            test.SimulateAway();
            Report(test);
        }

        Assert.InRange(starved.Storage.StackAmount(Wood), 1, fed.Storage.StackAmount(Wood) - 1);
        Assert.True(fed.Away.GetSimulationState()?.FoodConsumedFromFeeder > 0);
        Assert.Equal((false, true), (Applies(fed), Applies(starved)));
        starved.Player.Afk.Wizard.PopulateTips();
        // The tip is chosen only by PopulateTips, which needs the finished simulation to judge by.
        Assert.True(starved.Player.Afk.Wizard.ChosenTip?.IsActivated());

        static bool Applies(TestWorld test) => test.References.AfkWizardTips["feeder_empty"].Activation!.IsActivated(test.World);
    }

    [Fact]
    public void AGeneratorKeepsAMillRunning()
    {
        var test = Homestead();
        test.PopulatePoweredMill();
        test.Reload(secondsAway: Hour);
        test.SimulateAway();

        // The mill turns the mine's whole yield into rods, and lacks only what was mined in the last step.
        int price = test.References.Recipes["mur_resourse_secondary_rod_4"].Ingredients["mur_resourse_primary_rod_4"];
        // Rods mined according to the state. Those milled, turned back into their price, must
        // account for 85 percent of them or more, and together with the unmilled rest for all but
        // two prices' worth.
        int mined = test.Away.GetSimulationState()!.MinedRecipes["mur_resourse_primary_rod_4_idle"];
        int milled = price * test.Storage.StackAmount("mur_resourse_secondary_rod_4");
        Assert.InRange(milled, Math.Max(mined * 0.85, 100), mined + price);
        Assert.InRange(milled + test.Storage.StackAmount("mur_resourse_primary_rod_4"), mined - (2 * price), mined + price);
    }

    [Fact]
    public void AWorkerInAnotherLocationNeedsNeitherBedNorFood()
    {
        // The design lets workbenches in the field work from afar.
        var test = BareBase("""
            { "locations": {
              "mur_loc_farm_region_1_field__v11": { "has_remote_workbenches": true, "serializable_reset_cooldown": 0 } } }
            """);
        test.SetStoryLevel(10);
        test.Place("mur_building_storage_wood_3");
        // The coppice is added while the player stands in the field. The worker is bound to it
        // only after the way back, so the two are in different locations from the start.
        var coppice = (WorkbenchBuildingModel)test.Travel("home_to_field").Buildings.AddItem(
            test.References.Buildings[Coppice], null, false, default, 0, default, default, onInit: true);
        test.Travel("field_to_home");
        test.Workers.SetWorkerBoundWorkbench(test.GivePet("lizard_1"), coppice);

        test.Reload(secondsAway: Hour);
        test.SimulateAway();

        // The wood arrives in the storage at home, as much as a coppice there would yield in an
        // hour.
        Assert.InRange(test.Storage.StackAmount(Wood), 180, 220);
        Assert.True(Assert.Single(test.Workers.WorkersList) is { IsBoundWithHouse: false, Hunger.Amount: 0 });
    }

    [Fact]
    public void WorkersFinishAScaffold()
    {
        var test = Homestead();
        var saw = test.Employ("cat_1", Sawhorse);
        // Construction time isn't skipped, so this leaves a scaffold that needs work. The worker
        // of the saw has to finish it and must then be free of it.
        var scaffold = test.Home.BuilderWriter.UpgradeBuilding(saw.Building, skipConstructionTime: false);
        test.Reload(secondsAway: Hour);
        test.SimulateAway();

        // The reload has replaced the models, so the building is looked up again before its
        // description is read.
        Assert.Equal(Sawhorse + "_2", test.Again<BuildingModel>(scaffold).Description.Id);
        Assert.Equal(new AfkItemInfo(null, scaffold.Description, 1), Assert.Single(Report(test).Finished));
        Assert.All(test.Workers.WorkersList, pet => Assert.Null(pet.CharacterModel.ActionApi.ManualConstructionActionApi.CurrentBuilding));
    }

    [Fact]
    public void ARunThatAReloadInterruptsGoesOnAndEndsOnce()
    {
        // Two equal worlds: one runs through in one go, the other is cut off twice after a third
        // of the steps. Both must end alike.
        var (whole, test) = (Wounded(), Wounded());
        int steps = whole.SimulateAway();
        // Makes sure that a third is at least one step and the interruptions fall within the run.
        Assert.True(steps > 4);

        int health = test.Character.Stats.Health.Amount;
        for (int i = 0; i < 2; i++)
        {
            test.SimulateAway(maxSteps: steps / 3);
            test.Reload(secondsAway: 5);
            // Healing is applied only when the run ends, so a cut-off run must leave the health as
            // it was.
            Assert.Equal(health, test.Character.Stats.Health.Amount);
        }

        test.SimulateAway();
        Assert.Equal(whole.Character.Stats.Health.Amount, test.Character.Stats.Health.Amount);
        Assert.True(test.Character.Stats.Health.Amount > health);
        // The split may shift the last yield by one piece of wood.
        Assert.InRange(test.Storage.StackAmount(Wood) - whole.Storage.StackAmount(Wood), -1, 1);

        // Once the run has ended, another short reload must neither heal again nor add to the
        // stock.
        var stock = test.Stock();
        test.Reload(secondsAway: 5);
        test.SimulateAway();
        Assert.Equal(whole.Character.Stats.Health.Amount, test.Character.Stats.Health.Amount);
        Assert.Equal(stock, test.Stock());

        static TestWorld Wounded()
        {
            var test = Homestead("""{ "nexus_tree_persists": { "regeneration_2": { "value": 1, "period": 360 } } }""");
            test.Home.BuilderWriter.UpgradeBuilding(test.Home.Buildings.Get<NexusBuildingModel>().Single(), skipConstructionTime: false);
            // Nearly no health, so that the regeneration has room to show.
            test.Character.Stats.Health.Set(1);
            test.Reload(secondsAway: 4 * Hour);
            return test;
        }
    }

    [Fact]
    public void TheDoubleRewardOverflowsIntoTheInbox()
    {
        var test = BareBase();
        test.Place(TimberShed);
        var report = test.Player.Afk.WelcomeBack;
        // "gone" is an id without a recipe, and it must be passed over.
        report.SetState(
            new AfkSimulationStateData { MinedRecipes = { [Wood + "_idle"] = 250, ["gone"] = 3 }, CraftedRecipes = { [Plank] = 9 } });

        report.ApplyDoubleMinedItemsReward();

        // The shed takes 200 of the 250 wood, and the planks aren't doubled.
        Assert.Equal([KeyValuePair.Create(Wood, 200)], test.Stock());
        // The other 50 are in the inbox: of 51 asked for, 1 can't be had.
        Assert.Equal(1, test.Player.ShopInbox.TryTakeStackAmount(Wood, 51));
    }

    [Fact]
    public void ABusyHomeRunsThroughTwelveHours()
    {
        var test = new TestWorld();
        test.PopulateBusyHome();
        test.Clock.Now += 12 * Hour;
        test.SimulateAway();
        var state = test.Away.GetSimulationState()!;

        // Exact counts, so a worker, deposit or recipe that stands idle for the whole time is
        // noticed.
        Assert.Equal((15, 9, 6), (state.WorkerCount, state.MinedRecipes.Count, state.CraftedRecipes.Count));
        Assert.Equal(12 * Hour, state.SimulatedTime, 3);

        // Nobody is kept from the feeder, so every deposit yields at least what the smallest store, the larder, holds.
        Assert.All(state.MinedRecipes, mined => Assert.True(mined.Value >= 2000, mined.Key));
        // What was made lies either in the storage or still in the output of a workbench; nothing
        // may get lost or be counted twice.
        Assert.All(state.CraftedRecipes, made => Assert.Equal(made.Value, test.Storage.StackAmount(made.Key) + Waiting(made.Key)));

        int Waiting(string stackId) =>
            test.Home.Buildings.Get<WorkbenchBuildingModel>().Sum(each => each.Workbench.OutputInventories?.StackAmount(stackId) ?? 0);
    }

    /// <summary>
    /// A base with a house, a wood store and a feeder, and one worker at the coppice. Wood
    /// therefore comes in during each test that uses it, and a food of 0 leaves the feeder empty.
    /// </summary>
    private static TestWorld Homestead(string? design = null, double food = 5000)
    {
        var test = BareBase(design);
        test.SetStoryLevel(10);
        foreach (string building in (string[])["house_earth_1", "storage_wood_3", "workshop_feeder_3"])
            test.Place("mur_building_" + building);
        test.Pets.AddPetFood(food);
        test.Employ("lizard_1", Coppice);
        return test;
    }

    /// <summary>
    /// Only valid after SimulateAway, because before it there may be no state to hand over.
    /// </summary>
    private static AfkWelcomeBack Report(TestWorld test)
    {
        test.Player.Afk.WelcomeBack.SetState(test.Away.GetSimulationState()!);
        return test.Player.Afk.WelcomeBack;
    }
}
