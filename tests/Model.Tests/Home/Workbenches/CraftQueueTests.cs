/*
 * Checks the crafting queue of workbenches: payment, progress, parallel slots, cancelling, output,
 * auto-repeat and saving, along with a pet feeder and an incubator. A typical test places a bench
 * in a bare base, supplies the ingredients with GivePriceOf, queues recipes and lets time pass.
 * Run makes the given bench work, whereas Advance only moves the clock, which is enough for
 * benches that need no worker. Finished goods go to a fitting store if there is one and otherwise
 * wait in the bench's output cells. After Reload the bench must be fetched again with Again,
 * because the old object belongs to the state before the save.
 */
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Home.BaseFixture;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Home;

public class CraftQueueTests
{
    private const string Boots = "mur_armor_boots_1_common";
    private const string Hat = "mur_armor_hat_1_common";
    private const string Coat = "mur_armor_body_1_common";
    private const string Block = "mur_resourse_secondary_block_1";

    /// <summary>The sawhorse runs by the clock, and has a slow second recipe.</summary>
    private const string Automatic = """
        { "workbenches": { "mur_building_production_woodworkbench_1": { "work_task": "$remove", "recipes": [
          { "recipe_id": "mur_resourse_secondary_plank_1", "craft_time": 170 },
          { "recipe_id": "mur_resourse_secondary_block_1", "craft_time": 333 }] } } }
        """;

    /// <summary>The armoury makes a hat sooner than anything else.</summary>
    private const string QuickHat = """
        { "workbenches": { "mur_building_workshop_equipworkbench_1": { "recipes": [
          { "recipe_id": "mur_armor_hat_1_common", "craft_time": 6 },
          { "recipe_id": "mur_armor_boots_1_common", "craft_time": 8 },
          { "recipe_id": "mur_weapon_melee_sword_1_common", "craft_time": 10 },
          { "recipe_id": "mur_armor_body_1_common", "craft_time": 12 }] } } }
        """;

    /// <summary>Boots are made of a sword, among other things.</summary>
    private const string Stashed = """
        { "recipes": { "mur_armor_boots_1_common": { "ingredients": { "mur_weapon_melee_sword_1_common": 1 } },
                       "mur_resourse_secondary_plank_1": { "ingredients": { "mur_tools_axe_1": 1 } } } }
        """;

    /// <summary>
    /// The sawhorse needs a worker, so 60 seconds of clock alone leave all three planks to do.
    /// Running it for two recipe times plus 2 seconds finishes two planks, and the spare 2 seconds
    /// show up as progress on the third.
    /// </summary>
    [Fact]
    public void TimeThatAUnitLeavesGoesToTheNext()
    {
        var test = BareBase();
        test.Place(TimberShed);
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        float time = saw.GetRecipeTime(Plank);
        test.GivePriceOf(Plank, 3);
        test.Queue(saw, Plank, 3);
        test.Advance(60, step: 1);
        Assert.Equal(3 * time, saw.GetTimeToFinishCraftQueue());

        test.Run(saw, (2 * time) + 2);

        Assert.Equal((2, 1, 2f), (test.Storage.StackAmount(Plank), saw.CraftQueue[0].Amount, saw.CraftQueue[0].Progress));
    }

    /// <summary>
    /// The timber shed is the only store here, yet it must accept planks, blocks, cloth and scrap.
    /// The run lasts exactly two recipe times, so a unit that ends on the last second has to count
    /// as finished and be stored.
    /// </summary>
    [Theory]
    [InlineData("woodworkbench", "plank")]
    [InlineData("stoneworkbench", "block")]
    [InlineData("clothworkbench", "cloth")]
    [InlineData("furnace", "scrap")]
    public void TheFirstStoreClearsEachOfTheFirstWorkshops(string workshop, string made)
    {
        var test = BareBase();
        test.Place(TimberShed);
        var bench = test.PlaceWorkbench<RegularWorkbench>($"mur_building_production_{workshop}_1");
        string product = $"mur_resourse_secondary_{made}_1";
        test.GivePriceOf(product, 2);
        test.Queue(bench, product, 2);

        test.Run(bench, 2 * bench.GetRecipeTime(product));

        Assert.Equal((2, false, 0), (test.Storage.StackAmount(product), bench.GotOutput(), bench.CraftQueue.Count));
    }

    /// <summary>
    /// One large update must give the same result as many small ones with saves in between. The
    /// queue holds 100 × 170 + 50 × 333 = 33,650 seconds of work against 28,800 seconds played, so
    /// it cannot run dry and hide a difference.
    /// </summary>
    [Fact]
    public void EightHoursAtOnceEqualEightHoursSecondBySecondWithReloads()
    {
        const int Seconds = 8 * 3600;
        var (atOnce, saw) = Start();
        atOnce.Run(saw, Seconds);
        var expected = Describe(atOnce, saw);

        (var test, saw) = Start();
        // The fixed seed keeps the reload moments the same on every run. A chance of 1 in 2000 per
        // second gives about 14 reloads in 28,800 seconds.
        var random = new Random(1);
        for (int second = 0; second < Seconds; second++)
        {
            test.Clock.Now++;
            if (random.Next(2000) == 0)
            {
                test.Reload();
                // Without this the loop would go on updating the bench from before the reload.
                saw = test.Again(saw);
            }

            if (saw.ShouldUpdateNow())
                saw.UpdateTo(test.Storage);
        }

        // The loop skips seconds in which ShouldUpdateNow is false, so the bench may lag behind
        // the clock. This brings it to the same moment as the single long run.
        saw.UpdateTo(test.Storage);
        Assert.Equal(expected, Describe(test, saw));
        Assert.NotEmpty(saw.CraftQueue);

        static (TestWorld, RegularWorkbench) Start()
        {
            var test = BareBase(Automatic);
            test.Place(TimberShed);
            test.Place("mur_building_storage_stone_1");
            var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
            test.GivePriceOf(Plank, 100);
            test.GivePriceOf(Block, 50);
            // The planks are split around the blocks because neighbouring entries of one recipe
            // would join, and the test needs changes of recipe on the way.
            test.Queue(saw, Plank, 40);
            test.Queue(saw, Block, 50);
            test.Queue(saw, Plank, 60);
            saw.UpdateTo(test.Storage);
            return (test, saw);
        }

        // Progress is part of the text, so a difference of a fraction of a unit fails the
        // comparison even when the stock agrees.
        static string Describe(TestWorld test, RegularWorkbench saw) =>
            string.Join(' ', test.Stock()) + string.Join(' ', saw.CraftQueue.Select(item => (item.RecipeId, item.Amount, item.Progress)));
    }

    /// <summary>
    /// The hat takes 6 seconds and the run lasts 7. In the first row hat and sword start together;
    /// the hat ends at 6, boots take its slot and get the remaining second, so sword stands at 7
    /// and boots at 1. In the second row three entries work at once, and sword and coat both stand
    /// at 7.
    /// </summary>
    [Theory]
    [InlineData(1, Hat, Sword, Boots)]
    [InlineData(2, Sword, Hat, Coat, Boots)]
    public void FurtherSlotsWorkAlongsideAndAnEntryThatMovesUpInheritsTheTimeLeft(int furtherSlots, params string[] recipes)
    {
        var test = BareBase(QuickHat);
        test.Place(GearRack);
        var bench = test.PlaceWorkbench<RegularWorkbench>(Armoury);
        // Each vice opens one more slot beside the bench's own.
        foreach (var cell in bench.AugmentationInventories.Cells.Take(furtherSlots))
            cell.Add(test.NewStack("mur_augmentation_second_vice"));
        foreach (string recipe in recipes)
        {
            test.GivePriceOf(recipe);
            test.Queue(bench, recipe);
        }

        float time = bench.GetRecipeTime(Hat) + 1;
        test.Run(bench, time);

        Assert.Equal(
            recipes.Where(recipe => recipe != Hat).Select(recipe => (recipe, recipe == recipes[^1] ? 1 : time)),
            bench.CraftQueue.Select(item => (item.RecipeId!, item.Progress)));
        Assert.Equal(1, test.Storage.StackAmount(Hat));
    }

    /// <summary>
    /// Each design is cancelled once as a whole stack and once unit by unit. The stashed design
    /// also makes a plank cost an axe, so a particular worn item has to come back and not just an
    /// equal amount.
    /// </summary>
    [Theory]
    [InlineData(null, true)]
    [InlineData(null, false)]
    [InlineData(Stashed, true)]
    [InlineData(Stashed, false)]
    public void CancellingRestoresTheStorageExactly(string? design, bool wholeStack)
    {
        // The second plank is paid from both the chest and the bag.
        var test = BareBase(design);
        // Chest and bag together hold (price + 2) + (2 × price - 1) = 3 × price + 1 wood, which
        // pays for three planks and leaves one piece.
        int price = test.WoodPerPlank();
        test.Place<ContainerBuildingModel>(Chest).Inventories.Add(test.NewStack(Wood, price + 2));
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        test.Give(Wood, (2 * price) - 1);
        // Three different wear values make the axes distinguishable, so a refund that returned a
        // fresh or a wrong axe would be noticed.
        for (int wear = 1; wear <= 3; wear++)
        {
            var axe = test.NewWorn(Axe);
            axe.ChangeDurability(-wear);
            test.Bag.Add(axe);
        }

        var (stock, wears) = (test.Stock(), Wears());
        test.Queue(saw, Plank, 3);
        // Two seconds of work and a reload come before cancelling, so the refund must survive both
        // a started unit and a save.
        test.Run(saw, 2);
        test.Reload();
        saw = test.Again(saw);
        for (int i = 0; i < (wholeStack ? 1 : 3); i++)
            saw.RemoveFromCraftQueue(test.Storage, 0, wholeStack);

        Assert.Equal(stock, test.Stock());
        Assert.Equal(wears, Wears());
        Assert.Equal(WorkbenchStopReason.NoRecipe, saw.StopReason);

        // Stock compares only ids and amounts, so durability is collected separately from chests,
        // bag and equipment. Sorting it lets an axe return to a different place.
        int[] Wears() => [.. test.Home.Buildings.Get<ContainerBuildingModel>().SelectMany(chest => chest.Inventories.GetAllStacks())
            .Concat(test.Bag.GetAllStacks()).Concat(test.Character.Equip.GetAllStacks())
            .OfType<DurabilityInventoryStack>().Select(axe => axe.Durability).Order()];
    }

    /// <summary>
    /// There is no gear store, so the finished boots stay in entry 0 while entry 1 still holds its
    /// payment. Cancelling entry 0 must return nothing and keep the entry, which is why the second
    /// cancel still uses index 1. That one gives back the price of a single pair, sword included.
    /// </summary>
    [Fact]
    public void CancellingAFinishedEntryTakesNothingFromTheStashOfAnother()
    {
        var test = BareBase(Stashed);
        var bench = test.PlaceWorkbench<RegularWorkbench>(Armoury);
        test.GivePriceOf(Boots);
        test.GivePriceOf(Boots);
        test.Queue(bench, Boots, 2);
        test.Run(bench, bench.GetRecipeTime(Boots));

        bench.RemoveFromCraftQueue(test.Storage, 0, wholeStack: true);
        Assert.Empty(test.Stock());
        bench.RemoveFromCraftQueue(test.Storage, 1, wholeStack: true);
        Assert.Equal(test.References.Recipes[Boots].Ingredients.OrderBy(each => each.Key), test.Stock());
    }

    /// <summary>
    /// With the block gone, the entries of 2 and 3 planks become neighbours and must merge into one
    /// of 5.
    /// </summary>
    [Fact]
    public void CancellingBetweenTwoEntriesOfOneRecipeJoinsThem()
    {
        var test = BareBase(Automatic);
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        test.GivePriceOf(Plank, 5);
        test.GivePriceOf(Block);
        test.Queue(saw, Plank, 2);
        test.Queue(saw, Block);
        test.Queue(saw, Plank, 3);

        saw.RemoveFromCraftQueue(test.Storage, 1, wholeStack: true);

        Assert.Equal(5, Assert.Single(saw.CraftQueue).Amount);
    }

    [Fact]
    public void AFullQueueTakesNoPayment()
    {
        var test = BareBase();
        var bench = test.PlaceWorkbench<RegularWorkbench>(Armoury);
        // Five hats are paid for but only four fit in the queue. The price of the fifth stays in
        // the bag, so the refusal can only come from the full queue.
        for (int i = 0; i < 5; i++)
            test.GivePriceOf(Hat);
        test.Queue(bench, Hat, 4);
        var stock = test.Stock();

        Assert.False(bench.CanAddToQueue(Hat));
        bench.AddToCraftQueue(test.Storage, Hat);
        Assert.Equal(stock, test.Stock());
    }

    /// <summary>
    /// The shed has room for 5 more planks. Of the 150 ordered, 5 fill it to 100, 95 wait in the
    /// output cell and 50 stay queued behind them, so every unit is accounted for. A second shed
    /// raises the room to 200; the total is 95 + 150 = 245, which leaves 45 to be taken by hand.
    /// </summary>
    [Fact]
    public void FullStorageStallsProductionAndLosesNothing()
    {
        var test = BareBase();
        test.Place(TimberShed);
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        test.Storage.AddOutput(test.NewStack(Plank, 95));
        test.GivePriceOf(Plank, 150);
        test.Queue(saw, Plank, 150);

        test.Run(saw, 10_000);
        Assert.Equal(WorkbenchStopReason.NoFreeSpace, saw.StopReason);
        Assert.Equal((100, 95, 50), (test.Storage.StackAmount(Plank), saw.GetItemStack(0)?.GetAmount(), saw.CraftQueue[1].Amount));

        test.Place(TimberShed);
        test.Run(saw, 10_000);
        Assert.Equal(TakeCraftResultReason.Ok, saw.TryTakeCraftResult(out _, out int taken, out _));
        Assert.Equal((45, 95 + 150), (taken, test.Storage.StackAmount(Plank)));
        Assert.Empty(saw.CraftQueue);
    }

    /// <summary>
    /// The cell holds 100 and 90 units are paid for, so only 10 places are free for bonus planks.
    /// After 20 units it contains 20 + 10 = 30, and the remaining 70 still fit exactly.
    /// </summary>
    [Fact]
    public void ABonusNeverCrowdsOutUnitsThatArePaidFor()
    {
        var test = BareBase("""{ "inventory_stack_stats": { "mur_augmentation_jig": { "amount_increment_chance": { "default": 2 } } } }""");
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        saw.AugmentationInventories.Cells.First().Add(test.NewStack("mur_augmentation_jig"));
        test.GivePriceOf(Plank, 90);
        test.Queue(saw, Plank, 90);

        test.Run(saw, saw.GetRecipeTime(Plank) * 20);

        Assert.Equal((30, 70), (saw.GetItemStack(0)?.GetAmount(), saw.CraftQueue[0].Amount));
    }

    /// <summary>
    /// The first plank is queued by hand and paid from the bag, which drops from 5 to 4 prices.
    /// Repeats draw on the shed only: one piece short of 4 prices buys 3 more planks, giving 4 in
    /// total. The bag's wood is left alone although it could pay for more.
    /// </summary>
    [Fact]
    public void AutoRepeatPaysFromWarehousesOnlyAndCountsOnlyWhatItMakes()
    {
        var test = BareBase();
        test.Place(TimberShed);
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        int price = test.WoodPerPlank();
        test.Storage.AddOutput(test.NewStack(Wood, (4 * price) - 1));
        test.Give(Wood, 5 * price);
        int completed = 0;
        test.World.WorldEventBus.OnCraftCompleted += (_, amount) => completed += amount;
        test.Queue(saw, Plank);
        saw.SetAutoRepeat(true);

        test.Run(saw, 500);
        test.Run(saw, 500);
        Assert.Equal((4, 4, 4 * price), (completed, test.Storage.StackAmount(Plank), test.Bag.StackAmount(Wood)));
        Assert.False(saw.ShouldAssignWorkers());

        // The shed was left with one piece less than a full price. This completes it, and
        // PingAutoRepeat makes the bench look again and ask for workers.
        test.Storage.AddOutput(test.NewStack(Wood, 1));
        saw.PingAutoRepeat(test.Storage);
        Assert.True(saw.ShouldAssignWorkers());
    }

    [Fact]
    public void ARepeatingWorkbenchLeavesTheChestsAloneWhileAnotherStoreIsMissing()
    {
        const string Stone = "mur_resourse_primary_stone_1";
        var test = BareBase($$"""{ "recipes": { "{{Plank}}": { "ingredients": { "{{Stone}}": 1 } } } }""");
        test.Place(TimberShed);
        var chest = (ContainerBuildingModel)test.Place("mur_building_storage_chest_1");
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        test.GivePriceOf(Plank);
        test.Queue(saw, Plank);
        saw.SetAutoRepeat(true);
        // The chest is filled only after the first plank has been paid for, so any loss from it
        // could only come from a repeat. There is a store for wood but none for stone, so
        // repeating must stop at one plank without touching the chest.
        chest.Inventories.Add(test.NewStack(Wood, 20));
        chest.Inventories.Add(test.NewStack(Stone, 20));

        test.Run(saw, 500);

        Assert.Equal((20, 20, 1), (chest.Inventories.StackAmount(Wood), chest.Inventories.StackAmount(Stone), test.Storage.StackAmount(Plank)));
    }

    /// <summary>
    /// This bench works without a queue and refuses its own recipe as an order. The long run stops
    /// at 100, and after the cell is emptied 45 seconds bring just 2 pieces, so time spent standing
    /// full is not made up later.
    /// </summary>
    [Fact]
    public void AnIdleWorkbenchRunsUntilItsCellIsFull()
    {
        var test = BareBase();
        var coppice = test.PlaceWorkbench<RegularWorkbench>("mur_building_idle_wood_1");
        Assert.False(coppice.CanAddToQueue(Wood + "_idle"));

        test.Run(coppice, 100_000);
        Assert.Equal((100, WorkbenchStopReason.NoFreeSpace, false),
            (coppice.GetItemStack(0)?.GetAmount(), coppice.StopReason, coppice.IsProducing()));

        coppice.TryTakeCraftResult(out _, out _, out _);
        test.Run(coppice, 45);
        Assert.Equal((100, 2), (test.Bag.StackAmount(Wood), coppice.GetItemStack(0)?.GetAmount()));
    }

    /// <summary>
    /// A plank takes 170 seconds. The 101 before the break are too few and so are the 75 after the
    /// repair, but together they make 176. This shows that progress is kept while the broken time
    /// adds nothing.
    /// </summary>
    [Fact]
    public void ABrokenWorkbenchMakesNothingUntilItIsRepaired()
    {
        var test = BareBase(Automatic);
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        test.GivePriceOf(Plank);
        test.Queue(saw, Plank);
        test.Advance(101, step: 1);
        saw.Building.SetBroken(true);
        test.Advance(1000, step: 1);
        Assert.Equal((WorkbenchStopReason.Broken, false), (saw.StopReason, saw.HasOutput()));

        saw.Building.SetBroken(false);
        test.Advance(75, step: 1);
        Assert.True(saw.HasOutput());
    }

    /// <summary>
    /// Without the quest the first hat goes straight onto the character; with it, the hat goes into
    /// the bag. The vice lets both hats be made side by side as separate entries, so after the
    /// first take one is left. A full bag then blocks the second take, and its entry must stay in
    /// the queue.
    /// </summary>
    [Theory]
    [InlineData(null, 1)]
    [InlineData("mur_quest_tutorial_t1_armor", 0)]
    public void TakenGearIsWornFirstUnlessThePlayerLearnsThatAndEachTakeEmptiesOneEntry(string? quest, int worn)
    {
        var test = BareBase();
        test.World.Providers.Tutorial = new TutorialOn();
        if (quest is not null)
            test.World.QuestSystem.TryCreateAndAddQuest(quest, replaceExisting: false);
        var bench = test.PlaceWorkbench<RegularWorkbench>(Armoury);
        bench.AugmentationInventories.Cells.First().Add(test.NewStack("mur_augmentation_second_vice"));
        test.GivePriceOf(Hat);
        test.GivePriceOf(Hat);
        test.Queue(bench, Hat, 2);
        test.Run(bench, 100);

        Assert.Equal(TakeCraftResultReason.Ok, bench.TryTakeCraftResult(out _, out _, out _));
        Assert.Equal((worn, 1 - worn), (test.Character.Equip.StackAmount(Hat), test.Bag.StackAmount(Hat)));
        test.FillBag();
        Assert.Equal(TakeCraftResultReason.NoFreeSpace, bench.TryTakeCraftResult(out _, out _, out _));
        Assert.Single(bench.CraftQueue);
    }

    [Fact]
    public void AugmentationsTuneTheBuildingAndAreInheritedByFittingProducts()
    {
        var test = BareBase();
        var rack = test.Place<ContainerBuildingModel>(GearRack);
        var bench = test.PlaceWorkbench<RegularWorkbench>(Armoury);
        // The time is read before any augmentation is fitted, since it is the base for the
        // expected factor of 0.85.
        float time = bench.GetRecipeTime(Sword);
        foreach (var (cell, id) in bench.AugmentationInventories.Cells.Zip(["bracing", "flywheel", "whetstone"]))
            cell.Add(test.NewStack("mur_augmentation_" + id));
        foreach (string recipe in (string[])[Sword, Hat])
        {
            test.GivePriceOf(recipe);
            test.Queue(bench, recipe);
        }

        test.Run(bench, 100);

        Assert.Equal(time * 0.85f, bench.GetRecipeTime(Sword), 3);
        Assert.Equal(bench.Building.Description.Health + 300, bench.Building.MaxHealth);
        // The sword carries one of the bench's three augmentations and the hat none, so a product
        // takes over only what suits it.
        Assert.Equal([1, 0], rack.Inventories.GetAllStacks().Select(stack => stack.GetAugmentations().Count));
    }

    /// <summary>
    /// The entries are written straight into the list, bypassing the checks of AddToCraftQueue. On
    /// load the unknown recipe disappears and the first plank keeps cell 1. Of the entries with a
    /// repeated index and with index 99, one remains, at cell 0.
    /// </summary>
    [Fact]
    public void ASavedQueueIsRepairedWhenItIsLoaded()
    {
        var test = BareBase();
        var saw = test.PlaceWorkbench<RegularWorkbench>(Sawhorse);
        ((List<CraftQueueItemData>)saw.CraftQueue).AddRange(
            from entry in new[] { ("gone", 0), (Plank, 1), (Plank, 1), (Plank, 99) }
            select new CraftQueueItemData { RecipeId = entry.Item1, OutputCellIndex = entry.Item2, Amount = 1 });

        test.Reload();

        Assert.Equal([1, 0], test.Again(saw).CraftQueue.Select(item => item.OutputCellIndex));
    }

    /// <summary>
    /// Both thresholds are set to 25 percent to test the edge itself. One above a quarter is
    /// normal, exactly a quarter is already a warning, and only an amount below it is critical.
    /// </summary>
    [Theory]
    [InlineData(1, PetFeederStatus.Normal)]
    [InlineData(0, PetFeederStatus.Warning)]
    [InlineData(-1, PetFeederStatus.Critical)]
    public void AFeederWarnsAsItRunsLow(int food, PetFeederStatus status)
    {
        var test = BareBase("""{ "pets_common": { "feeder_warning_percent": 25, "feeder_critical_percent": 25 } }""");
        var feeder = test.PlaceWorkbench<PetFeederWorkbench>("mur_building_workshop_feeder_1");
        test.Pets.FoodAmount = (feeder.GetMaxFoodAmount() / 4) + food;

        Assert.Equal(status, feeder.GetFeederStatus());
        Assert.Same(feeder, test.Pets.GetPetFeederWorkbenchIfExists());
    }

    /// <summary>
    /// Hatching needs only the clock, so it continues through the 60 seconds away. A hatched egg
    /// can no longer be skipped, and it blocks the incubator until it is taken. Only taking it adds
    /// the pet and frees the place for another egg.
    /// </summary>
    [Fact]
    public void AnEggHatchesByTheClockAndOpensWhenItIsTaken()
    {
        const string Recipe = "mur_egg_fire_2_incubate";
        var test = BareBase();
        test.Place("mur_building_storage_murequipment_1");
        var incubator = test.PlaceWorkbench<IncubatorWorkbench>("mur_building_functional_incubator_1");
        int pets = test.Player.Pets.Pets.AllPetsList.Count;
        test.GivePriceOf(Recipe);
        test.Queue(incubator, Recipe);
        test.Advance(10, step: 1);
        Assert.True(incubator.CanSkipHatch());

        test.Reload(secondsAway: 60);
        incubator = test.Again(incubator);
        incubator.UpdateTo(test.Storage);
        Assert.False(incubator.CanSkipHatch() || incubator.CanAddToQueue(Recipe));
        Assert.Equal(TakeCraftResultReason.Ok, incubator.TryTakeCraftResult(out _, out _, out _));

        Assert.Equal(pets + 1, test.Player.Pets.Pets.AllPetsList.Count);
        Assert.True(incubator.CanAddToQueue(Recipe));
        Assert.Empty(test.Stock());
    }
}
