/*
 * Follows buildings through their lives: paid for, built, upgraded, broken, emptied, saved and
 * demolished. The tests act through the Console, the Builder and BuilderWriter, let time pass with
 * the Clock or manual work, and then compare stocks, cells and models. Two conditions return
 * throughout: goods must neither vanish nor double, and a reload must not alter what was there.
 * After a reload or an upgrade the model has to be fetched with Again, since the old one no longer
 * belongs to the home.
 */
using Murvel.Model.Home;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Home.BaseFixture;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Home;

public class BuildingLifeTests
{
    private const string Scaffold = "mur_construction_storage_chest_2";
    /// <summary>
    /// Takes the work task out of the scaffold's design, so that its construction advances with the
    /// clock instead of by manual work.
    /// </summary>
    private const string ByTheClock =
        """{ "buildings": { "mur_construction_production_woodworkbench_1_2": { "construction": { "work_task": "$remove" } } } }""";

    [Fact]
    public void AWorkbenchIsBuiltUsedUpgradedAndDemolishedForAllThatItCost()
    {
        var test = BareBase();
        foreach ((string stackId, int amount) in test.References.Recipes[Sawhorse].Ingredients.Append(new(Wood, test.WoodPerPlank())))
            GatherByHand(test, stackId, amount);
        // From here on, paid is the stock that demolition must bring back, and it is adjusted at
        // each step: less wood for the plank, plus the plank itself, plus all that the collection
        // takes.
        var paid = test.Stock();
        var bench = (WorkbenchBuildingModel)test.BuildAndPay(Sawhorse);
        // The first bench used up the materials, so a second can't be paid.
        Assert.Equal(CheckBuilding.Price, test.Builder.CheckBuildBuildingPrice(bench.Description));

        test.Queue(bench.Workbench, Plank);
        test.Run(bench.Workbench, bench.Workbench.GetFirstItemRecipeTime());
        // The finished plank still lies in the workbench, and it would be lost with it.
        Assert.Equal(CheckBuilding.SomethingInside, test.Builder.CheckRemoveBuilding(bench, checkRecipe: true));
        Assert.Equal(TakeCraftResultReason.Ok, ((RegularWorkbench)bench.Workbench).TryTakeCraftResult(out _, out _, out _));
        (paid[Wood], paid[Plank]) = (paid[Wood] - test.WoodPerPlank(), 1);

        // The upgrade is refused until the collection has been filled.
        Assert.Equal(CheckBuilding.Error, test.Builder.CheckUpgradeBuilding(bench));
        foreach ((string stackId, int amount) in bench.Collection!.Description.Collections)
        {
            test.Give(stackId, amount);
            paid[stackId] = paid.GetValueOrDefault(stackId) + amount;
        }

        var scaffold = test.CompleteCollection(bench);
        Assert.False(test.Builder.CheckConstructionAutoUpgrade(scaffold));
        // Adds the whole construction time as manual work, but the scaffold becomes the next tier
        // only when the world advances.
        scaffold.AddManualConstructionTime(scaffold.GetConstructionTime());
        test.Advance(1);
        var upgraded = test.Again<WorkbenchBuildingModel>(bench);
        Assert.Equal(Sawhorse + "_2", upgraded.Description.Id);

        Assert.Equal(CheckBuilding.Ok, test.Builder.CheckRemoveBuilding(upgraded, checkRecipe: true));
        var cell = test.CellOf(upgraded);
        test.Console.RemoveBuilding(cell);
        // Stock leaves out items with an amount of zero, so they are filtered from the expected
        // side too; wood, for one, may have been used up.
        Assert.Equal(paid.Where(each => each.Value > 0), test.Stock());
        Assert.True(test.Builder.Grid.IsEmpty(cell));
    }

    /// <summary>An error between the two had left it so, and nothing could be done about it.</summary>
    [Fact]
    public void ASiteThatWasCompletedButNotBuiltIsCompletedAgain()
    {
        var test = BareBase();
        var site = test.Place("mur_collection_dovecote_0");
        foreach ((string stackId, int amount) in site.Collection!.Description.Collections)
            site.Collection.Set(stackId, amount);
        // Completing without notice leaves the site as it would be after an interruption: the
        // collection is complete, but no building has followed.
        site.Collection.Complete(notify: false);
        test.Reload();

        site = test.Again<BuildingModel>(site);
        Assert.True(site.Collection!.CheckComplete());
        test.CompleteCollection(site);
        // A changed description shows that the second completion really moved the site on.
        Assert.NotEqual(site.Description, test.Again<BuildingModel>(site).Description);
    }

    [Fact]
    public void AWarehouseDoesNotTakeItsOwnRefund()
    {
        var test = BareBase();
        test.GivePriceOf(TimberShed);
        var paid = test.Stock();
        // The shed stores wood and costs wood. If the refund went into the shed while it was being
        // removed, the wood would vanish with it.
        test.Console.RemoveBuilding(test.CellOf(test.BuildAndPay(TimberShed)));

        // Without wood in the price the comparison below would say nothing about this case.
        Assert.Contains(Wood, paid.Keys);
        Assert.Equal(paid, test.Stock());
    }

    [Fact]
    public void TheClockBuildsAChestsNextTierAroundItsContents()
    {
        var test = BareBase();
        var chest = test.Place<ContainerBuildingModel>(Chest);
        chest.Inventories.Add(test.NewStack(Scrap, 30));
        Assert.Equal(CheckBuilding.Price, test.Builder.CheckUpgradeBuilding(chest));

        // Replaces the last character of the id, so "..._chest_1" becomes "..._chest_2".
        test.GivePriceOf(Chest[..^1] + 2);
        var bigger = (ContainerBuildingModel)test.Console.UpgradeBuilding(chest, allowPayFromInbox: false, skipConstructionTime: false);
        Assert.True(bigger.IsUnderConstruction());
        // Setting the clock is enough here: nothing is ticked, and the same model reports that it
        // is finished, with 25 cells and all 30 scrap.
        test.Clock.Now += bigger.GetConstructionTime();
        Assert.Equal((false, 25, 30), (bigger.IsUnderConstruction(), bigger.Inventories.CellsCount(), test.Storage.StackAmount(Scrap)));
    }

    /// <summary>The clock builds them now.</summary>
    [Fact]
    public void AChestInAScaffoldOfAnOlderSaveKeepsItsContentsAndPaysNothingMeanwhile()
    {
        var test = BareBase();
        var chest = test.Place<ContainerBuildingModel>(Chest);
        chest.Inventories.Add(test.NewStack(Scrap, 30));
        Assert.Equal(30, test.Storage.StackAmount(Scrap));

        // Puts the scaffold in directly, past the upgrade, to get the state of such a save. The
        // chest's InstanceId is passed on.
        var scaffold = test.Home.Buildings.ReplaceItem(chest.InstanceId, test.References.Buildings[Scaffold]);
        Assert.Equal(0, test.Storage.StackAmount(Scrap));
        // Chests are preferred for this refund, yet it lands in the bag, because a chest inside a
        // scaffold neither pays nor receives.
        test.Storage.AddRefund(test.NewStack(Stone, 4), playerInventoryFirst: false);
        Assert.Equal(4, test.Bag.StackAmount(Stone));

        test.Reload();
        var bigger = (ContainerBuildingModel)test.FinishScaffold(test.Again<BuildingModel>(scaffold));
        bigger.StopConstruction();
        Assert.Equal((25, 30), (bigger.Inventories.CellsCount(), test.Storage.StackAmount(Scrap)));
    }

    [Fact]
    public void TheOrderOfBuildingsSurvivesAReload()
    {
        var test = BareBase();
        var chests = Enumerable.Range(0, 4).Select(_ => test.Place(Chest)).ToList();
        test.Home.BuilderWriter.RemoveBuildingAt(test.CellOf(chests[1]));
        test.Place(Chest);
        // The upgraded chest keeps its InstanceId but goes to the end of the order. A load that
        // sorted by first placement would put it elsewhere, so this step gives the test its point.
        test.Home.BuilderWriter.UpgradeBuilding(chests[0], skipConstructionTime: true);
        var order = test.Home.Buildings.Values.Select(building => building.InstanceId).ToList();

        test.Reload();

        Assert.Equal(chests[0].InstanceId, order[^1]);
        Assert.Equal(order, test.Home.Buildings.Values.Select(building => building.InstanceId));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABrokenConstructionGoesOnWhereItStopped(bool isManual)
    {
        var test = BareBase(isManual ? null : ByTheClock);
        var site = test.Home.BuilderWriter.UpgradeBuilding(test.Place(Sawhorse), skipConstructionTime: false);
        // Only these 7 seconds count. The 100 that pass while the site is broken must not, and
        // breaking it a second time must not disturb the moment at which it stopped.
        Pass(7);
        site.SetBroken(true);
        Pass(100);
        site.SetBroken(true);
        test.Reload();
        site = test.Again<BuildingModel>(site);
        site.SetBroken(false);

        // Compared to 3 decimals, because the times are sums of floating-point numbers.
        Assert.Equal(site.GetConstructionTime() - 7, site.GetConstructionRemainingTime(), 3);
        Assert.Equal(site.MaxHealth, site.Health);

        // The clock moves in both cases, and the manual one adds work as well. The broken site is
        // therefore also offered 100 seconds of work, which it must turn down.
        void Pass(double seconds)
        {
            test.Clock.Now += seconds;
            if (isManual)
                site.AddManualConstructionTime(seconds);
        }
    }

    [Fact]
    public void ACollectionTakesNoMoreThanItNeedsAndIsRefundedWithItsBuilding()
    {
        var test = BareBase();
        var feeder = test.Place("mur_building_workshop_feeder_1");
        var collection = feeder.Collection!;
        int required = collection.GetStackRequiredAmount(Plank);
        List<(int, int)> changes = [];
        collection.CollectionItemChanged += (_, _, before, after) => changes.Add((before, after));

        // One plank of the total over all items is the expected share. Scrap isn't on the list and
        // changes nothing, the 99 planks are cut to what is missing, and the last plank finds no
        // room, so only two changes are reported.
        collection.Add(Plank, 1, []);
        Assert.Equal(1f / collection.Description.Collections.Values.Sum(), collection.GetPercentToComplete());
        collection.Add(Scrap, 2, []);
        collection.Add(Plank, 99, []);
        collection.Add(Plank, 1, []);
        Assert.Equal([(0, 1), (1, required)], changes);

        foreach (string item in collection.Description.Collections.Keys)
            collection.Add(item, 99, []);
        // The feeder can be upgraded once its collection is complete, yet demolishing it still
        // gives the planks back.
        collection.Complete(notify: false);
        Assert.Equal(CheckBuilding.Ok, test.Builder.CheckUpgradeBuilding(feeder));
        test.Console.RemoveBuilding(test.CellOf(feeder));
        Assert.Equal(required, test.Bag.StackAmount(Plank));
    }

    [Fact]
    public void WhatACollectionNoLongerNeedsGoesToTheInbox()
    {
        var test = BareBase();
        var feeder = test.Place("mur_building_workshop_feeder_1");
        int required = feeder.Collection!.GetStackRequiredAmount(Plank);
        // The cast reaches the dictionary behind the read-only view, so the test can write a
        // surplus of 2 planks and an item that isn't asked for.
        var saved = (Dictionary<string, int>)feeder.Collection.Amounts;
        (saved[Plank], saved[Stone]) = (required + 2, 5);

        test.Reload();

        Assert.Equal([KeyValuePair.Create(Plank, required)], test.Again<BuildingModel>(feeder).Collection!.Amounts);
        // Taking 2 planks and 5 stones leaves the inbox empty, so the surplus arrived once and in
        // full.
        Assert.Equal((0, 0), (test.Player.ShopInbox.TryTakeStackAmount(Plank, 2), test.Player.ShopInbox.TryTakeStackAmount(Stone, 5)));
        Assert.Empty(test.Player.ShopInbox.Items);
    }

    /// <summary>A pin has taken materials once, and is now pulled without any. At a clan's base they are everybody's.</summary>
    [Theory]
    [InlineData(false, new[] { 3 })]
    [InlineData(true, new int[0])]
    public void WhatLiesAtASiteThatTakesNothingAnyMoreGoesToItsPlayersInbox(bool isClanBase, int[] given)
    {
        // The words are spelled out because C# writes a bool as "True", which is not valid JSON.
        var test = BareBase($$"""{ "locations": { "home__v4": { "is_clan_base": {{(isClanBase ? "true" : "false")}} } } }""");
        var pin = test.Place("mur_construction_geoblocker_t2");
        var home = test.Home.Description.Id;
        // The pin takes no materials in the present design, so the 3 planks have to be written
        // straight into the save.
        var saved = (BuildingData)test.Profile.GlobalMapLocations[home].Locations[home].Builder.Buildings.Objects[pin.InstanceId].Item!;
        saved.Collection.Amounts[Plank] = 3;

        test.Reload();
        _ = test.Home;
        // It isn't given back twice.
        test.Reload();

        Assert.Null(test.Again<BuildingModel>(pin).Collection);
        // At a player's home the 3 planks arrive as one entry even after two reloads; at a clan's
        // base none do.
        Assert.Equal(given.Select(static count => (Plank, count)), test.Player.ShopInbox.Items.Select(static item => (item.Id, item.Count)));
    }

    [Fact]
    public void TheNexusSetsTheBonusesOfItsLevelAndOfThoseBelow()
    {
        var test = BareBase();
        var tree = test.World.NexusTree;
        var chest = test.References.Buildings[Chest];
        Assert.Equal((2, 0.0), (test.Builder.GetMaxBuildingsCount(chest), tree.AfkSimulationPeriod));
        // At level 1 this cell lies outside the area that may be built on. The same check further
        // down answers Price, so the area has grown by level 7.
        Assert.Equal(CheckBuilding.Place, test.Builder.CheckFinishBuilding(chest, 0, new(20, 34)));

        BuildingModel nexus = test.Home.Buildings.Get<NexusBuildingModel>().Single();
        // Six upgrades lead from level 1 to 7. Each returns a new model, which the next one needs.
        for (int level = 2; level <= 7; level++)
            nexus = test.Home.BuilderWriter.UpgradeBuilding(nexus, skipConstructionTime: false);
        test.Reload();
        tree = test.World.NexusTree;

        // The period is in seconds, 3 * 3600 = 10800. The limit of 5 chests is the bonus
        // "chests_6" and still holds at level 7, so lower levels keep their effect.
        Assert.Equal((7, 5, 3 * 3600.0), (tree.CurrentLevel.Level, test.Builder.GetMaxBuildingsCount(chest), tree.AfkSimulationPeriod));
        Assert.Equal(CheckBuilding.Price, test.Builder.CheckFinishBuilding(chest, 0, new(20, 34)));
        Assert.Equal("Chest: up to 5", tree.GetPersistLocalizedDescription(test.References.NexusTreePersists["chests_6"]));
    }

    [Fact]
    public void ARewardBuildingWaitsForItsCooldown()
    {
        var test = BareBase();
        var gauge = test.Place<RewardBuildingBuildingModel>("mur_building_rain_gauge_1");
        Assert.True(gauge.TakeReward());

        // One second short of the cooldown the reward is refused, and exactly at its end it is
        // given. The time away counts, so the moment of taking must have been saved.
        test.Reload(secondsAway: gauge.Description.RewardCooldown - 1);
        gauge = test.Again<RewardBuildingBuildingModel>(gauge);
        Assert.False(gauge.TakeReward());
        test.Clock.Now += 1;
        Assert.True(gauge.TakeReward());
    }

    [Fact]
    public void ARewardThatDoesNotFitWholeStaysInItsBuilding()
    {
        var test = BareBase($$"""
            { "rewards": { "planks": { "type": "inventory_stack", "inventory_stack_id": "{{Plank}}", "amount": { "type": "single", "amount": 5 } } },
              "buildings": { "mur_building_rain_gauge_1": { "reward_id": "planks" } } }
            """);
        var gauge = test.Place<RewardBuildingBuildingModel>("mur_building_rain_gauge_1");
        int most = test.Item(Plank).MaxAmount;
        // Leaves room for a single plank, and FillBag closes all empty cells. The reward of 5 may
        // not be split, so the amount stays at most - 1.
        test.Give(Plank, most - 1);
        test.FillBag();

        Assert.Equal((RewardBuildingAnswer.NoRoom, most - 1), (gauge.CollectReward(), test.Bag.StackAmount(Plank)));
        // Removing 4 makes room for exactly 5, and the stack ends at its maximum.
        test.Bag.RemoveStackAmount(Plank, 4);
        Assert.Equal((RewardBuildingAnswer.Taken, most), (gauge.CollectReward(), test.Bag.StackAmount(Plank)));
    }

    [Fact]
    public void ATrapIsSavedAndAnUnknownOneIsToldByTheChecker()
    {
        const string Fence = "mur_building_decor_fence_1";
        const string Design = $$"""
            { "traps": { "spikes": { "damage": 7 } }, "buildings": { "{{Fence}}": { "type": "trap", "trap_id": "spikes" } } }
            """;
        var test = BareBase(Design);
        var trap = test.Place(Fence);
        test.Reload();

        Assert.Equal(7, test.Again<TrapBuildingModel>(trap).TrapDescription.Damage);
        // The pattern begins with a colon, so only the value of trap_id is misspelled and the key
        // under traps stays as it is.
        Assert.Contains("no 'spike' in traps", Assert.Single(TestContent.Check(Design.Replace(": \"spikes\"", ": \"spike\""))).Message);
    }

    /// <summary>Goes from one object of the home to the next, until the bag holds enough. Those that need a tool give nothing.</summary>
    private static void GatherByHand(TestWorld test, string stackId, int amount)
    {
        // The amount is the total wanted in the bag, not an addition to it. Nothing is asserted
        // here, so too little found shows up only when the test tries to pay.
        test.Explore();
        // Copies the list first, because harvesting may change the objects of the home during the
        // loop.
        var sources = test.Home.ResourceObjects.ToList().Where(each => each.Description.Stacks.Any(drop => drop.Stack.Id == stackId));
        foreach (var resource in sources)
        {
            // Ten swings at most per object, so one that yields nothing to bare hands can't hold
            // up the loop.
            for (int swing = 0; swing < 10 && resource.Amount > 0 && test.Bag.StackAmount(stackId) < amount; swing++)
            {
                test.Character.HarvestAction(test.Home, resource);
                // An action takes time, so characters are ticked until it has ended and the bag
                // shows its result.
                while (!test.Character.Actions.IsEmpty)
                    test.TickCharacters(0.1);
            }
        }
    }
}
