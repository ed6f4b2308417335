/*
 * Plays the game's own locations through longer sequences: travel, explore, hunt or loot, save,
 * return. Most tests compare the state before and after such a sequence, and Describe and Contents
 * turn that state into sorted or sortable strings, so that equality goes by value and not by
 * reference. Several also search ExpectedLog for " lost ", which catches links that broke without
 * changing the visible state. Reload and Travel may change what _test.Location returns, so a test
 * has to fetch the location again after them.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Tests.Places;

/// <summary>The game's own locations, played as a player would.</summary>
public class ValleyTests
{
    private readonly TestWorld _test = new();

    /// <summary>A route into each location that has a live population.</summary>
    public static TheoryData<string> LiveRoutes =>
    [
        .. TestContent.References.NavigationMapRoutes.Values
            .Where(route => route.GetTargetLocation().LastVersionLocation?.Live is not null)
            .DistinctBy(route => route.GetTargetLocation())
            .Select(route => route.Id),
    ];

    [Fact]
    public void ChoppedLootedAndReloadedAllIsAsItWasLeft()
    {
        var field = _test.Travel("home_to_field");
        _test.Explore();
        // The four cuts below touch four different trees only if the field has at least four of
        // this kind.
        var trees = field.ResourceObjects.ToList().Where(one => one.Description.Id == "mur_resourse_object_tree_1").ToList();
        trees[0].ApplyGathering(trees[0].Amount / 2);
        trees[1].ApplyGathering(trees[1].Amount);
        trees[^1].ApplyGathering(1);
        trees[^2].ApplyGathering(trees[^2].Amount);
        var chest = field.LootObjects.GetValue(0);
        chest.UnlockModel.Unlock(field);
        chest.TakeAllDropToInventory(_test.Bag);
        // Taken after exploring and before the reload. The second snapshot also follows an
        // Explore, so both describe an explored field.
        var before = Describe(field);

        _test.Reload(secondsAway: 10);
        _test.Explore();
        Assert.Equal(before, Describe(_test.Location));
        Assert.DoesNotContain(ExpectedLog.Lines, line => line.Contains(" lost ", StringComparison.Ordinal));
    }

    [Fact]
    public void HuntedOutValleyStaysEmptyUntilItsBudgetHasGrownBack()
    {
        var live = _test.Travel("home_to_field").Live!;
        var murvels = live.PlacerGroups.GetOrCreatePlacerGroup(_test.References.PlacerManagers["pm_field_murvels"]);
        // The cap of 50 rounds turns a budget that never runs out into a failed assertion instead
        // of an endless loop.
        for (var round = 0; round < 50 && murvels.Budget > 0; round++)
        {
            Refill();
            foreach (var murvel in murvels.LocationObjects.Cast<CharacterModel>())
                murvel.Hit(new HitParams { Damage = 1_000_000 });
        }

        // The tuple is evaluated from left to right, so the budget is read before Refill tries to
        // spawn. With nothing left to spend it must bring back no murvel.
        Assert.Equal((0, 0), (murvels.Budget, Refill()));
        // Three growth periods pay for three murvels, which is the 3 expected below. Only the
        // clock is moved here, so the budget has to be brought up to date by the explicit call
        // that follows.
        _test.Clock.Now += 3 * murvels.PlacerManagerDescription.BudgetGrowPeriod;
        murvels.ActualizeBudgets();
        Assert.Equal(3, Refill());
        Assert.All(murvels.LocationObjects, murvel => Assert.False(((CharacterModel)murvel).IsDead));

        // Clears the group before heating it up, so the count holds only what the present budget
        // could spawn, without survivors or bodies of the last round.
        int Refill()
        {
            live.ClearObjectsInPlacerGroup(murvels);
            live.HeatUpPlacerGroup(murvels);
            return murvels.LocationObjects.Count;
        }
    }

    /// <summary>
    /// Runs once per destination and not per route, since LiveRoutes keeps one route for each
    /// location.
    /// </summary>
    [Theory]
    [MemberData(nameof(LiveRoutes))]
    public void FreshValleyHasBudgetForAllThatGrowsInIt(string routeId)
    {
        var live = _test.Travel(routeId).Live!;
        _test.Explore();
        Assert.All(live.PlacerGroups.PlacerGroupList, group => Assert.NotEmpty(group.PlacerInstances));
        // The filter goes by equality, so these texts must match the reasons given by the placer
        // to the letter.
        var starved = live.PlacerInstances.PlacerInstancesList
            .Where(instance => instance.AcquirementReason is "failed: max_active limit" or "failed: available budget limit")
            .Select(instance => instance.PlacerGroup.PlacerManagerDescription.Id);
        // Being short of budget is accepted only for managers whose id ends in "_rare_murvels".
        Assert.All(starved, id => Assert.Matches("_rare_murvels$", id));
    }

    [Theory]
    [InlineData("field_to_forest", "forest")]
    [InlineData("foothill_to_plateau", "plateau")]
    public void WildValleyHasTreesMachinesAndLandmarksThatComeBack(string routeId, string name)
    {
        var valley = _test.Travel(routeId);
        _test.Explore();
        var living = valley.Live!.PlacerGroups.PlacerGroupList.Where(group => group.GetCurrentActive() > 0);
        // Cutting the prefix, such as "pm_forest_", leaves the kind of the group. The comparison
        // is exact: a missing kind fails, and so does a further active one.
        Assert.Equal(
            ["camp", "machines", "murvels", "plants", "trees"],
            living.Select(group => group.PlacerManagerDescription.Id.Replace($"pm_{name}_", "")).Order());
        Assert.All(valley.Landmarks.LandmarkList, landmark => Assert.NotNull(landmark.Description));
        var before = Describe(valley);

        _test.Reload(secondsAway: 10);
        // There is no Explore between the reload and this snapshot, so it has to match on what the
        // save brings back.
        Assert.Equal(before, Describe(_test.Location));
        Assert.DoesNotContain(ExpectedLog.Lines, line => line.Contains(" lost ", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("home_to_field", "field_to_home")]
    [InlineData("field_to_forest", "forest_to_field")]
    public void WanderingHuntingLeavingAndReloadingLosesNoLink(string wayIn, string wayOut)
    {
        // A fixed seed repeats the same walk and the same victims on each run.
        var random = new Random(5);
        _test.Travel(wayIn);
        for (var round = 1; round <= 24; round++)
        {
            _test.HeatAround(new Vector3(random.Next(-60, 60), 0, random.Next(-60, 60)));
            // About one object in three is picked. ToList finishes the picking, and the random
            // draws with it, before the hits below can change the collections being read.
            foreach (var item in LiveObjects().Where(_ => random.Next(3) == 0).ToList())
            {
                (item as CharacterModel)?.Hit(new HitParams { Damage = 1_000_000 });
                (item as LootObjectModel)?.UnlockModel.Unlock(_test.Location);
                // Exhausted resources are passed over, as there is nothing left to gather.
                if (item is ResourceObjectModel { Amount: > 0 } resource)
                    resource.ApplyGathering(resource.Amount);
            }

            _test.Advance(35);
            // Reloads fall on rounds 5, 10, 15 and 20 and trips on 7, 14 and 21. They never share
            // a round within the 24, so a failure points to one of them.
            if (round % 5 == 0)
                _test.Reload(secondsAway: 15);
            if (round % 7 == 0)
            {
                _test.Travel(wayOut);
                _test.Travel(wayIn);
            }

            var counted = _test.Location.Live!.PlacerGroups.PlacerGroupList.SelectMany(group => group.LocationObjects);
            // Compares two views of the same population: objects in the location that know their
            // placer, and objects that the placer groups count. An orphan, a leftover entry or a
            // double count makes the sorted ids differ.
            Assert.Equal(LiveObjects().Select(item => item.InstanceId).Order(), counted.Select(item => item.InstanceId).Order());
            Assert.All(_test.Location.Landmarks.LandmarkList, landmark => Assert.NotEmpty(landmark.LocationObjects));
        }

        Assert.DoesNotContain(ExpectedLog.Lines, line => line.Contains(" lost ", StringComparison.Ordinal));

        // Reads _test.Location on each call, which matters because the loop reloads and travels.
        // Objects without a live placer are left out, since no group counts them.
        IEnumerable<LocationObjectModel> LiveObjects() => _test.Location.Characters.GetValues()
            .Concat<LocationObjectModel>(_test.Location.ResourceObjects.ToList())
            .Concat(_test.Location.LootObjects.GetValues())
            .Where(item => item.LocationObjectLivePlacer is not null);
    }

    [Fact]
    public void TeleportThatAMigratedSaveHasUnlockedLeadsToTheLastIsland()
    {
        const string island = "mur_loc_farm_region_2_island";
        // Written straight into the profile, past SetTeleportationUnlocked, so the state is one
        // that only a save could have brought.
        _test.Profile.Player.NavigationMap.UnlockedTeleportLocations.Add(island);
        var place = _test.References.GlobalMapLocations[island];
        Assert.True(_test.Player.NavigationMap.IsTeleportationUnlocked(place));

        // Fails on no route as well as on several.
        var route = Assert.Single(place.IncomeTeleportationRoutes);
        LocationEntranceSpawnPosition.Generate(_test.Travel(route.Id), route.Entrance.Id, out var hasSlot, _test.World);
        // The generated position itself is ignored; what counts is that the entrance has a slot in
        // the location.
        Assert.True(hasSlot);
    }

    [Fact]
    public void EveryKindThatSpawnsIsKnownToThePool()
    {
        var live = _test.Travel("field_to_forest").Live!;
        _test.Explore();
        var missed = ExpectedLog.Lines.Where(line => line.Contains("LivePool: failed", StringComparison.Ordinal));
        // Takes the text between the first two quotes of the log line as the kind. A failed
        // request to the pool is tolerated, but only for a kind that its table lists.
        Assert.All(missed, line => Assert.Contains(line.Split('\'')[1], live.Pool.PoolInfo.PoolInfoTable.Keys));
        // Makes sure that the pool is in use at all, as the check above also passes when no line
        // was logged.
        Assert.Contains(_test.Location.Characters.GetValues(), character => character.CheckLivePoolAttached());
    }

    [Fact]
    public void BotsComeOutOfABudgetAndLeaveWhenTheyAreOld()
    {
        var forest = _test.Travel("field_to_forest");
        var bots = forest.AggressiveBot!;
        forest.Roads.AddRoadObject().AddPoints([_test.Character.Position + new Vector3(12, 0, 0)]);
        var before = forest.Characters.GetCount();
        // ActualizeBudget returns true as long as another bot can be paid for, so the loop ends
        // when the budget is spent. The count must then have risen by exactly MaxBudget.
        while (bots.ActualizeBudget())
            bots.SpawnAggressiveBot();
        Assert.Equal(before + bots.Description.MaxBudget, forest.Characters.GetCount());

        // One second beyond the expiry time, so that the bots are gone and the budget allows
        // spawning again.
        _test.Reload(secondsAway: bots.Description.ExpireTime + 1);
        Assert.True(_test.Location.AggressiveBot!.ActualizeBudget());
        Assert.DoesNotContain(_test.Location.Characters.GetValues(), character => character.AggressiveBot);
    }

    [Fact]
    public void CrateSpillsWhatTheBackpackCantTake()
    {
        var home = _test.Location;
        var crate = home.CreateLootObject(new LootObjectSettingsProvider
        {
            World = _test.World,
            LootObjectDescription = _test.References.LootObjects["mur_loot_object_crate_2"],
            Position = new Vector3(5, 0, 5),
            RotationEuler = new Vector3(0, 90, 0),
        });
        // Adds axes until one is refused, so the backpack has no room when the crate is emptied.
        while (_test.Bag.Add(_test.NewStack("mur_tools_axe_1")))
            continue;
        // ToList is needed here: Contents is evaluated lazily and would otherwise read the crate
        // after it was emptied.
        var contents = Contents(crate.Inventories).Order().ToList();
        var before = home.ResourceObjects.ToList();

        Assert.Null(crate.ProcessDropLoot(_test.Character, home));
        var bags = home.ResourceObjects.ToList().Except(before).ToList();
        Assert.Equal(contents, bags.SelectMany(bag => Contents(bag.Loot!)).Order());
        // The crate stands at (5, 0, 5) and is turned by 90 degrees about the vertical axis, so a
        // spot one unit in front of it is (6, 0, 5).
        Assert.All(bags, bag => Assert.True(bag.Position.IsInRange(new Vector3(6, 0, 5), 0.01f)));
        Assert.False(crate.CanUse);
    }

    [Fact]
    public void ResetGrowsTheValleyAnewButKeepsItsBuildings()
    {
        var field = _test.Travel("home_to_field");
        var pin = field.Buildings.FindByGenReferenceTag("field_to_forest_go")!;
        var pulled = field.BuilderWriter.ReplaceBuilding(pin, _test.References.Buildings["mur_building_geoblocker_t1"]);
        // Copied as plain values, because field is assigned anew after the return.
        var (seed, buildings) = (field.Seed, field.Buildings.Count);
        _test.Travel("field_to_home");
        // The player leaves first and then stays away for the whole cooldown, so the reset is due
        // on the next visit.
        _test.Reload(secondsAway: field.Description.SerializableResetCooldown);

        field = _test.Travel("home_to_field");
        Assert.NotEqual(seed, field.Seed);
        // The count alone would also hold if the old pin had grown back, so the building under the
        // tag must be the replacement as well.
        Assert.Equal((buildings, pulled.Description),
            (field.Buildings.Count, field.Buildings.FindByGenReferenceTag("field_to_forest_go")?.Description));
    }

    private static IEnumerable<string> Contents(IInventories inventories) =>
        inventories.InventoryParts
            .SelectMany(part => part.Cells)
            .Where(cell => !cell.IsEmpty())
            .Select(cell => $"{cell.Stack!.GetAmount()} {cell.Stack.Id}");

    /// <summary>
    /// Positions are written with one decimal, which hides tiny float differences after a save, and
    /// the final sort makes the order of the collections irrelevant.
    /// </summary>
    private static List<string> Describe(LocationModel location) =>
    [
        .. location.ResourceObjects.ToList().Select(one => $"{one.InstanceId} {one.Description.Id} {one.Amount} {one.Position:F1}")
            .Concat(location.LootObjects.GetValues().Select(
                one => $"{one.InstanceId} {one.UnlockModel.State} {string.Join(',', Contents(one.Inventories))}"))
            .Concat(location.Characters.GetValues().Select(one => $"{one.InstanceId} {one.AvatarId} {one.Level}"))
            .Concat(location.Landmarks.LandmarkList.Select(one => $"{one.InstanceId} {one.LocationObjects.Count}"))
            .Order(),
    ];
}
