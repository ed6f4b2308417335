/*
 * Tests how a location is populated: placers spawn loot, characters and landmarks when the cells
 * around the player heat up, and their objects vanish after enough time in the cold. Start enters
 * a location whose single placer manager has the budget, limits and periods that the test counts
 * on, and Explore makes the candidates spawn. The outcome is read from the location's object
 * lists, or through LiveOf from its cells, placer groups and pool. Time passes only through
 * Advance and Reload.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using static Murvel.Model.Tests.Places.ProvingGround;

namespace Murvel.Model.Tests.Places;

public class LivePopulationTests
{
    /// <summary>
    /// Must equal the key that Start writes under placer_managers, since the nodes name their
    /// manager by it.
    /// </summary>
    private const string Manager = "pm";

    private static readonly Vector3 FarAway = new(500, 0, 500);

    /// <summary>Three candidates in one cell, and one in another.</summary>
    private static readonly string Boxes =
        Item(Loot(), 1, 1, Manager) + Item(Loot(), 3, 1, Manager) + Item(Loot(), 5, 1, Manager) + Item(Loot(), 15, 1, Manager);

    /// <summary>
    /// Each row after the first tightens one setting. A budget of 3 leaves the fourth box refused,
    /// and a density of 1 allows one box in each of the two cells. A probability of 0 holds nothing
    /// back here: all four spawn.
    /// </summary>
    [Theory]
    [InlineData(9, "", 4, null)]
    [InlineData(0, "", 0, "failed: available budget limit")]
    [InlineData(3, "", 3, "failed: available budget limit")]
    [InlineData(9, """ "max_active": 2 """, 2, "failed: max_active limit")]
    [InlineData(9, """ "cell_density": 1 """, 2, "failed: cell_density limit")]
    [InlineData(9, """ "probability": 0 """, 4, null)]
    public void LimitsCapWhatSpawns(int budget, string spawn, int expected, string? refusal)
    {
        var test = Start(Boxes, budget, spawn);
        // Entering alone spawns nothing; the cells must be heated first.
        Assert.Equal(0, Count(test));
        test.Explore();
        Assert.Equal(expected, Count(test));
        // Takes the first reason other than "processed", which is null when no candidate was
        // refused.
        var reasons = LiveOf(test).PlacerInstances.PlacerInstancesList.Select(instance => instance.AcquirementReason);
        Assert.Equal(refusal, reasons.FirstOrDefault(reason => reason != "processed"));
    }

    [Fact]
    public void LifeRunsOnlyWhileThePlayerIsAway()
    {
        var test = Start(Boxes);
        test.HeatAround(Vector3.Zero);
        // Five times the life time of 100 seconds, spent close by, costs the boxes no life. Only
        // the 95 + 10 seconds far away count, and they cross the limit in the second step.
        test.Advance(500, step: 5);
        test.HeatAround(FarAway);
        test.Advance(95, step: 5);
        Assert.Equal(4, Count(test));
        test.Advance(10, step: 5);
        Assert.Equal(0, Count(test));
        test.Explore();
        Assert.Equal(4, Count(test));
    }

    [Fact]
    public void NothingVanishesBeforeThePlayersEyes()
    {
        var test = Start(Boxes);
        test.Explore();
        // The locked layer keeps its three boxes though they are 200 seconds in the cold, twice
        // their life time; the box in the other cell goes.
        LiveOf(test).LiveCells.LiveCellList[0].LayerList[0].SetLockedByExecutionLayer(true);
        test.HeatAround(FarAway);
        test.Advance(200, step: 5);
        Assert.Equal(3, Count(test));
    }

    [Fact]
    public void SpentBudgetGrowsBackByWholePeriods()
    {
        var test = Start(Boxes, budget: 4);
        test.Explore();
        foreach (var loot in test.Location.LootObjects.GetValues())
        {
            loot.UnlockModel.Unlock(test.Location);
            // With all four units spent the budget stands at 0 and not below, or the first new
            // unit would come later than the list below expects.
            loot.LocationObjectLivePlacer!.ConsumePlacerBudget();
        }

        List<int> spawned = [];
        for (var visit = 0; visit < 4; visit++)
        {
            // The visits fall at 150, 300, 450 and 600 seconds, so the rest of a period must carry
            // over a load: 300 seconds give one unit and leave 100 towards the next.
            test.Reload(secondsAway: 150);
            test.Explore();
            spawned.Add(Count(test));
        }

        // One unit in 200 seconds.
        Assert.Equal([0, 1, 2, 3], spawned);
    }

    [Fact]
    public void SharedManagerLimitsAndPaysForItsChildren()
    {
        // The $for template makes two managers, "a" and "b", with 5 units each, both under "all"
        // with 2. Of three candidates only two spawn, one for each child, because the shared
        // budget runs out first.
        var test = Enter(Design(Item(Loot(), 1, 1, "a") + Item(Loot(), 3, 1, "b") + Item(Loot(), 5, 1, "b"), ProvingGround.Live(), """
            "placer_managers": {
              "all": { "max_budget": 2 },
              "${id}": { "$for": { "id": ["a", "b"] }, "max_budget": 5, "shared_placer_manager_id": "all" },
            },
            """));
        test.Explore();
        // Opening the box of "a" takes a unit from it and from "all", while "b" keeps its 5. The
        // opened box still counts as active.
        test.Location.LootObjects.GetValue(0).UnlockModel.Unlock(test.Location);
        Assert.Equal([("all", 2, 1), ("a", 1, 4), ("b", 1, 5)], LiveOf(test).PlacerGroups.PlacerGroupList.Select(
            group => (group.PlacerManagerDescription.Id, group.GetCurrentActive(), group.Budget)));
    }

    [Fact]
    public void PointTakesOneOfItsAlternativesByWeight()
    {
        var test = Start(Points(Manager, "[1, 0, 1]", (Loot(), 3), (Loot("mur_loot_object_crate_1"), 1)), random: true);
        var boxes = 0;
        for (var visit = 0; visit < 400; visit++)
        {
            // Empties the point, so that the next visit has to draw an alternative again.
            LocationLive.ClearObjectsInLiveCell(LiveOf(test).LiveCells.LiveCellList[0]);
            test.Explore();
            boxes += Assert.Single(test.Location.LootObjects.GetValues()).Id == Box ? 1 : 0;
        }

        // Weights 3 and 1 give a mean of 300 in 400 draws with a standard deviation of about 8.7,
        // so the bounds lie some 3.5 deviations away.
        Assert.InRange(boxes, 270, 330);
    }

    [Fact]
    public void PooledObjectsServeAgainAndKeepTheirSlotsOverALoad()
    {
        var test = Start(Boxes, spawn: """ "max_active": 4 """);
        test.Explore();
        var ids = Ids(test);
        var used = test.Location.LootObjects.GetValue(0);
        // Opened and emptied, so that traces of its first use would show when the pool hands it
        // out again.
        used.UnlockModel.Unlock(test.Location);
        used.Inventories.ClearCells();
        LiveOf(test).ClearObjectsInPlacerGroup(LiveOf(test).PlacerGroups.PlacerGroupList[0]);
        Assert.True(used.CheckLivePoolDetached());

        test.Explore();
        Assert.Equal(ids, Ids(test));
        // The same instance must come back locked, filled and with its budget unit unspent.
        Assert.False(used.UnlockModel.State || used.Inventories.IsEmpty() || used.LocationObjectLivePlacer!.BudgetUsed);

        // Shorter than the life time of 100 seconds, so the objects are still due after the load.
        test.Reload(secondsAway: 50);
        test.Explore();
        Assert.Equal(ids, Ids(test));
        Assert.All(test.Location.LootObjects.GetValues(), loot => Assert.True(loot.CheckLivePoolAttached()));
        // Clearing, spawning again and loading must all reuse the four items, not add to them.
        Assert.Equal(4, LiveOf(test).Pool.GetAllPoolingItems().Count);
    }

    /// <summary>
    /// The size may exceed the expected number, as 4 * 0.8 = 3.2 gives 5, but maxActive caps it: 10
    /// * 0.5 = 5 gives 2, and a limit of 0 gives no pool.
    /// </summary>
    [Theory]
    [InlineData(4, 0.8, 6, 5)]
    [InlineData(6, 1, 6, 6)]
    [InlineData(10, 0.5, 2, 2)]
    [InlineData(10, 1, 0, 0)]
    public void PoolIsSizedByChanceAndLimit(int candidates, double chance, int maxActive, int expected)
    {
        var info = new PoolingObjectInfo("", new LocationLivePoolTemplateObject());
        for (var i = 0; i < candidates; i++)
            info.RegisterObjectChanceSum(chance, maxActive);
        Assert.Equal(expected, info.ProbableNumberForPool);
    }

    [Fact]
    public void LandmarkStandsAtItsPlacementPaysOnceAndEndsWithItsObjects()
    {
        // A compound group is placed as one landmark. The members' -3 and 3 are offsets from its
        // position at 20, 20.
        var test = Start(Group(Manager, "landmark_cache", 20, 20, Item(Loot(), -3, 0) + Item(Loot(), 3, 0)), compound: true);
        test.Explore();
        test.Reload();
        var landmark = Assert.Single(test.Location.Landmarks.LandmarkList);
        Assert.Equal((new Vector3(20, 0, 20), 2), (landmark.Position, landmark.LocationObjects.Count));

        foreach (var loot in test.Location.LootObjects.GetValues())
            loot.UnlockModel.Unlock(test.Location);
        landmark.Tick();
        // Opening all the boxes is not enough: the landmark must be discovered too.
        Assert.False(landmark.Completed);
        landmark.TryDiscover();
        landmark.Tick();
        Assert.True(landmark.Completed);
        // Two opened boxes cost one unit together: 9 - 1 = 8.
        Assert.Equal(8, LiveOf(test).PlacerGroups.PlacerGroupList[0].Budget);

        // Its two objects lie in different cells.
        LocationLive.ClearObjectsInLiveCell(LiveOf(test).LiveCells.LiveCellList[0]);
        // Clearing the cell of one member takes the other member and the landmark along, or half a
        // landmark would be left.
        Assert.Equal((0, 0), (Count(test), test.Location.Landmarks.Count));
        Assert.DoesNotContain("landmark_cache", test.Save(), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("landmark_den", true)]
    [InlineData("landmark_grove", false)]
    public void LandmarkIsCompletedByItsOwnObjectiveOnly(string kind, bool byKill)
    {
        // Each kind gets the other's objective as well, so completion by the wrong one would show.
        var members = Item(Avatar("mur_spawn_lake_machines"), 0, 0) + Item(Avatar("mur_spawn_field_wild"), 2, 0)
            + Item(Resource("mur_resourse_object_tree_1"), 4, 0);
        var test = Start(Group(Manager, kind, 20, 20, members), compound: true);
        test.Explore();
        var landmark = Assert.Single(test.Location.Landmarks.LandmarkList);
        landmark.TryDiscover();
        landmark.Tick();
        Assert.False(landmark.Completed);

        // The murvel is no enemy, and may live.
        test.Location.Characters.GetValues().Single(one => one.AvatarId.Contains("machine", StringComparison.Ordinal))
            .Hit(new HitParams { Damage = 1_000_000 });
        landmark.Tick();
        // The den is done once its enemy is dead; the grove still waits for its tree.
        Assert.Equal(byKill, landmark.Completed);
        test.Location.ResourceObjects.ToList()[0].ApplyGathering(1_000_000);
        landmark.Tick();
        Assert.True(landmark.Completed);
    }

    [Fact]
    public void HeatingAllocatesNothingUnlessItSpawns()
    {
        // A budget of 0 refuses each candidate, so the path through alternatives and limits runs
        // without a spawn, which would allocate.
        var test = Start(Points(Manager, "[1, 0, 1], [3, 0, 1], [5, 0, 1]", (Loot(), 1), (Loot(), 2)), budget: 0, random: true);
        var (live, cell) = (LiveOf(test), LiveOf(test).LiveCells.LiveCellList[0]);
        long allocated = 0;
        // Only the last round is judged, since allocated is overwritten; the earlier ones take up
        // one-time costs such as compiling.
        for (var round = 0; round < 3; round++)
        {
            LocationLive.ClearObjectsInLiveCell(cell);
            var before = GC.GetAllocatedBytesForCurrentThread();
            live.HeatUpLiveCell(cell);
            // Heats the cell again while it is already hot, which must be free as well.
            live.HeatUpLiveCell(cell);
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Assert.Equal(0, allocated);
    }

    /// <summary>
    /// Two braces mark a value in this raw string and single ones are plain JSON. The flag is
    /// written out because a C# bool would print as "True". The spawn text is a bare list of keys,
    /// and may be empty.
    /// </summary>
    private static TestWorld Start(string nodes, int budget = 9, string spawn = "", bool random = false, bool compound = false) =>
        Enter(Design(nodes, ProvingGround.Live(random), $$"""
            "placer_managers": {
              "pm": {
                "compound": {{(compound ? "true" : "false")}}, "max_budget": {{budget}}, "budget_grow_period": 200,
                "spawn": { {{spawn}} }, "update": { "life_time_period": 100 },
              },
            },
            """));

    private static LocationLive LiveOf(TestWorld test) => test.Location.Live!;

    private static int Count(TestWorld test) => test.Location.LootObjects.GetCount();

    /// <summary>
    /// Sorted, so that only the set of ids is compared and not the order of spawning.
    /// </summary>
    private static List<string> Ids(TestWorld test) => [.. test.Location.LootObjects.GetValues().Select(loot => loot.InstanceId).Order()];
}
