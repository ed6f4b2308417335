/*
 * Checks which thing the use key means from a given spot, and what becomes of a use from the press
 * to its end. The tests put the player somewhere in a PlaySession and read Targets.UseTarget, or
 * work the key and wait for progress bars, windows and loot. The wide sweeps go through many spots
 * and angles, gather what comes out wrong as text and assert at the end, so that one failure names
 * the bad spots together. Several also count the cases they tried, because a sweep that finds
 * nothing to try would otherwise pass.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Tests.Characters;
using Murvel.Client.Tests.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Places;

/// <summary>What the use key does, and how it ends when something comes between.</summary>
public class UseTests
{
    /// <summary>
    /// A constant, since attribute arguments must be constants. The theory below also compares with
    /// it to choose between a chest and a tree.
    /// </summary>
    private const string Tutor = "chest_tutor";

    [Fact]
    public void ATagWithoutABehaviourIsLoggedOnceAndDoesNothing()
    {
        using var play = PlaySession.AtHome();
        var (target, place) = (new TaggedTarget("summoning_stone"), play.Character.Position);

        // The same target is used twice on purpose: the second use must add no further line to the
        // log.
        play.Battle.PlayerController.Interact(target);
        play.Battle.PlayerController.Interact(target);

        Assert.Single(play.Pass(0.5).Log, line => line.Contains("summoning_stone", StringComparison.Ordinal));
        Assert.True(play.Character.Position.IsInRangeXZ(place, 0.01f));
    }

    [Fact]
    public void WhoeverHacksAtABeaconDoesNotSearchTheWreckBesideIt()
    {
        using var play = PlaySession.InMidGame().Travel("forest_to_foothill");
        var beacon = play.All<LocationResourceController>().First(static one => one.ResourceModel.Description.CursedNexus);
        play.StandAt(beacon).Character.Immortal.SetImmortalBehavior(true);
        var targets = play.Battle.PlayerController.TargetDetection;
        // Checked before the wreck is there as well, so that the same check afterwards shows that
        // the target was kept and not just come by.
        Assert.Same(beacon, targets.UseTarget);

        // The machine is killed a metre away, and its remains are the rival target. After 1.5
        // seconds the beacon must still be what the key means.
        play.Spawn("mur_avatar_machine_hailer", new Vector3(1, 0, 0)).Model.Stats.Health.Kill();
        play.Pass(1.5).Picture("use_beacon");
        Assert.Same(beacon, targets.UseTarget);
    }

    [Fact]
    public void AChestTakesItsTimeAndAStepStartsItAnew()
    {
        using var play = PlaySession.AtHome();
        var chest = Chest(play, Tutor);

        // The bar has run for half a second when the step to the side breaks it off. The 1.5
        // seconds after it show that the opening does not go on by itself.
        play.StandAt(chest).Press(Key.E).Until(() => Bars(play) == 1).Pass(0.5).Picture("use_chest").Hold(Key.S, 0.2).Pass(1.5);
        Assert.Equal((false, 0), (chest.IsUnlocked, Bars(play)));

        play.StandAt(chest).Press(Key.E).Until(() => chest.IsUnlocked, 3);
        Assert.Equal(0, Bars(play.Frames(2)));
        // Counted while the loot is still in the chest, so that any rise afterwards comes from
        // taking it.
        var carried = play.Bag.OccupiedCellsCount();
        play.Until(() => play.TopWindow is not null).Pass(0.5).Picture("use_loot").Click("takeAllButton")
            .Until(() => play.TopWindow is null);
        Assert.True(play.Bag.OccupiedCellsCount() > carried);
        // Once emptied, the chest must no longer be the target, although the player has not moved
        // away from it.
        Assert.NotSame(chest, play.Frames(2).Targets.UseTarget);
    }

    [Fact]
    public void ACrateBurstsIntoTheBag()
    {
        // The bag starts empty, so the first occupied cell must come from the crate.
        using var play = PlaySession.AtHome(test => test.Bag.ClearCells());
        play.Travel("home_to_field");
        var crate = play.Battle.Location.LootObjects.GetValues().First(loot => loot.Description.Drop is not null);
        play.Character.Immortal.SetImmortalConversation(true);
        // The player goes to the crate first, because Chest picks the nearest match, and its
        // argument is evaluated only after PutAt and Pass have run.
        play.PutAt(crate.Position).Pass(1).StandAt(Chest(play, crate.Description.Id));

        play.Press(Key.E).Until(() => play.Character.Inventories.OccupiedCellsCount() > 0, 5).Pass(0.4).Picture("use_crate");
    }

    [Theory]
    [InlineData(Tutor)]
    [InlineData("object_tree_1")]
    public void ATargetThatVanishesInTheMiddleLeavesThePlayerFree(string id)
    {
        using var play = PlaySession.AtHome(test => test.Give("mur_tools_axe_1"));
        IUseTargetController target = id == Tutor ? Chest(play, id) : play.Resource(id);
        // Down and not Press: the key must still be held when the target vanishes.
        play.StandAt(target).Down(Key.E).Pass(0.4);
        var place = play.Character.Position;

        // Removes the target while the use is running. The key is let go only two frames later, so
        // the battle has to cope with a held key and no target.
        play.Battle.AddLocationObjectToRemoveList(target.GetLocationObject()!);
        play.Frames(2).Up(Key.E).Pass(1.5);

        Assert.NotSame(target, play.Targets.UseTarget);
        Assert.Equal(0, Bars(play));
        Assert.Null(play.TopWindow);
        // One free direction out of four is enough, since something may stand in the way of the
        // others. More than a metre from the old place proves that the player is not stuck in the
        // use.
        Assert.Contains([Key.S, Key.W, Key.A, Key.D], way => !play.Hold(way, 0.6).Character.Position.IsInRangeXZ(place, 1));
    }

    [Fact]
    public void AHeldButtonWithoutATargetEndsWhatThePlayerDoesAndWaitsForOne()
    {
        using var play = PlaySession.AtHome();
        var command = play.Battle.PlayerCharacter.Command;
        // Gives the player both a command under way and an action, so that the update below has
        // two things to end.
        command.Teleport(play.Character.Position + 5 * Vector3.UnitX, isPlayer: true, ownerLock: null);
        var dance = new EmotionAction(play.Character, "emotion_dance", 0, play.Game.RunningWorld);
        play.Character.Actions.Add(dance);

        // With no target the press must end both but not be used up, so that it can still count
        // for a target that turns up while the key is held.
        play.Battle.PlayerController.UseBehaviors.Update(null, pressed: true, out var isPressUsedUp);

        Assert.Equal((false, false), (command.IsActive, isPressUsedUp));
        Assert.NotSame(dance, play.Character.Actions.Peek());
    }

    [Fact]
    public void TheWallComesBeforeTheChestBehindIt()
    {
        using var play = PlaySession.AtHome();
        // The quest is created and one of its subjects pinned before the chest is looked up.
        var quest = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_brotherspod", replaceExisting: true)!;
        play.World.BattlepassSystem.PinnedTask.Pin(quest, quest.GetSubject("mur_quest_story_t1_brotherspod_subject_pod")!);
        var chest = Chest(play, "brotherspod").Transform.Position;

        // Starts five metres from the chest and walks towards it for a second, so that whatever
        // stands between them stops the player. Steer(default) is the zero vector and ends the
        // walk.
        play.PutAt(chest + new Vector3(0, 0, 5)).Pass(0.5).Steer(-Vector3.UnitZ).Pass(1).Steer(default).Pass(0.3).Picture("pod");

        // Kinds derived from the resource controller count too, hence exactMatch is false.
        Assert.IsType<LocationResourceController>(play.Targets.UseTarget, exactMatch: false);
    }

    /// <summary>Metres from the player, and which of the two is used.</summary>
    [Theory]
    [InlineData("stone_1", 0.9f, "stone_1", -1, 0)]
    [InlineData("stone_1", 1, "stone_1", -0.9f, 1)]
    [InlineData("stone_1", 9, "stone_1", -9, -1)]
    public void TheNearestThingIsUsedWhicheverWayThePlayerLooks(string first, float firstAt, string second, float secondAt, int used)
    {
        using var play = PlaySession.AtHome(static test => test.Wear("mur_tools_axe_1")).InTheOpen().ClearPlot();
        var middle = play.PutAt(new Vector3(7, 0, -11)).Character.Position;
        // ToList creates the two objects once. Left lazy, the query would create new ones each
        // time it was gone through, and finds[used] would not be the object that lies there.
        var finds = new[] { (Id: first, At: firstAt), (Id: second, At: secondAt) }.Select(find => play.Battle.Location.CreateResourceObject(
            new ResourceObjectSettingsProvider
            {
                World = play.World,
                Location = play.Battle.Location,
                ResourceObjectDescription = play.References.ResourceObjects["mur_resourse_object_" + find.Id],
                Position = middle + find.At * Vector3.UnitX,
            })!).ToList();

        foreach (var find in finds)
        {
            // The player is turned to each of the two in turn, and the answer must stay the same.
            // With one at 0.9 and the other at -1 metres the first wins both times, and at 9 and
            // -9 both are out of reach, which -1 stands for.
            play.Character.SetDirectionTo(find.Position);
            Assert.Same(used < 0 ? null : finds[used], play.Frames(3).Targets.UseTarget?.GetLocationObject());
        }
    }

    /// <summary>Whoever stands where it leads them has it in reach of the key.</summary>
    [Fact]
    public void WhateverCanBeUsedIsInReachFromWhereOneStandsForIt()
    {
        using var play = PlaySession.InMidGame();
        var reach = play.Player.Description.UseTargetDetectionRadius;
        // A set drops repeats of the same line, and the sorting keeps the failure message in a
        // steady order.
        var far = new SortedSet<string>();
        // Several routes can lead to one location. Grouping by its id and taking the first route
        // visits each location once.
        foreach (var place in play.References.NavigationMapRoutes.Values.GroupBy(static way => way.GetTargetLocation().Id).Select(static ways => ways.First()))
        {
            play.Travel(place.Id);
            foreach (var thing in play.All<Component>().OfType<IUseTargetController>())
            {
                // Things that are not present, or that have no entry points, offer no spot to
                // stand at and are passed over.
                if (!thing.IsPresent() || thing.EntryPointContainer is not { } entry)
                    continue;
                var origin = entry.Origin.Position;
                // Asks from eight points 20 metres out, 45 degrees apart, where one would stand to
                // use the thing, and keeps the largest distance. The point is brought to the
                // origin's height first, so that a slope does not add to it.
                var furthest = Enumerable.Range(0, 8).Select(way => origin + Vector3.Transform(20 * Vector3.UnitZ, Angles.FromEuler(0, 45 * way, 0)))
                    .Max(from => Vector3.Distance(entry.GetInteractionPoint(from) with { Y = origin.Y }, origin));
                if (furthest > reach)
                    far.Add($"{place.Id}: {thing.UseTargetId} ({furthest:0.0})");
            }
        }

        Assert.True(far.Count == 0, string.Join('\n', far));
    }

    /// <summary>Whoever walks up to something along the line that leads there has it as what the key uses, whatever else lies around.</summary>
    [Theory]
    [InlineData("clan_to_home")]
    [InlineData("home_to_field")]
    [InlineData("home_to_fair")]
    [InlineData("field_to_forest")]
    [InlineData("forest_to_foothill")]
    public void TheLineEndsWhereTheKeyMeansWhatItLeadsTo(string route)
    {
        using var play = PlaySession.AtHome();
        play.Travel(route).Character.Immortal.SetImmortalConversation(true);
        if (play.Place.Description.BuilderEnabled)
        {
            // Where the lessons have them built.
            foreach (var (id, x, z) in new[] { ("workshop_equipworkbench", 8, 2), ("functional_incubator", -10, 6), ("house_earth", 0, 8), ("workshop_feeder", 6, 8) })
                play.Place.BuilderWriter.SetBuilding(play.CellAt(x, z), 0, play.References.Buildings[$"mur_building_{id}_1"]);
        }

        // The arrival is noted before the sweep moves the player about. Later it serves to tell
        // whether a starting point can be reached at all.
        var (paths, arrival) = (play.Game.PathfindingManager, play.Character.Position);
        var (seen, wrong) = (0, new List<string>());
        foreach (var place in PlacesOfTasks(play))
        {
            var near = new List<IUseTargetController>();
            play.PutAt(place).Pass(0.2).Targets.GetUseTargetsInUseRange(near);
            // Resources and things that cannot be used now are left out, and the nearest of the
            // rest becomes the goal. A place with none is skipped.
            if (near.Where(static thing => thing is not LocationResourceController && thing.CheckUse())
                .MinBy(thing => Vector3.Distance(thing.GetOrigin().Position, place)) is not { } goal)
                continue;
            for (var yaw = 0; yaw < 360; yaw += 90)
            {
                var origin = goal.GetOrigin().Position;
                var from = paths.SnapOnNavMesh(origin + Vector3.Transform(6 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
                // Skips a start that cannot be reached from the arrival, a path of fewer than two
                // points, and one that ends more than 2.5 metres from the goal. In those cases no
                // line leads to the thing, so the key has nothing to prove.
                if (paths.MeasureWay(arrival, from, 1) is null
                    || paths.CalculatePathNoAllocExpensive(from, paths.SnapOnNavMesh(origin)) is not [.., var last, var end] || !end.IsInRangeXZ(origin, 2.5f))
                    continue;
                seen++;
                // Stands half a metre short of the end, back towards the last corner. For an end
                // at (10, 0, 0) and a corner at (4, 0, 0) that is (9.5, 0, 0).
                if (play.PutAt(end.MoveTowards(last, 0.5f)).Targets.UseTarget != goal)
                    wrong.Add($"{goal.UseTargetId} at {origin}, but {play.Targets.UseTarget?.UseTargetId}");
            }
        }

        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
        // Fails if too many ways were skipped above, in which case an empty list of errors would
        // mean little.
        Assert.True(seen > 30, $"Only {seen} ways were walked.");
    }

    /// <summary>One of each kind that the menu has, with a lane around it.</summary>
    [Fact]
    public void TheLineToABuildingEndsWhereTheKeyMeansIt()
    {
        using var play = PlaySession.AtHome(static test =>
        {
            test.SetStoryLevel(60);
            // Prefab names that differ only after "look=" count as one kind, and a name without it
            // is compared whole. Construction and collection buildings are left out, as are those
            // whose first stage the menu does not show.
            foreach (var kind in test.References.Buildings.Values
                .Where(static row => row is not (ConstructionBuildingDescription or CollectionBuildingDescription) && row.UpgradeList[0].ShowInMenu)
                .DistinctBy(static row => row.View.Prefab.Split("look=")[0]))
                test.PlaceNearNexus(kind.Id);
        });
        // Copied to a list first, as the collection changes while things are removed from it. With
        // the resources gone they cannot compete with the buildings for the key.
        play.Battle.Location.ResourceObjects.ToList().ForEach(play.Battle.Location.RemoveLocationObject);
        // Pass(1) runs while the tuple is being built, so a second goes by after the removal
        // before any path is asked for.
        var (paths, seen, wrong) = (play.Pass(1).Game.PathfindingManager, 0, new List<string>());
        // Beside the barge stands its locker, which is meant by whoever comes from there.
        foreach (var building in play.All<BuildingController>()
            .Where(static building => building.CheckUse() && !building.UseTargetId!.Contains("spaceship", StringComparison.Ordinal)).ToList())
        {
            var origin = building.Origin.Position;
            for (var yaw = 0; yaw < 360; yaw += 90)
            {
                var from = paths.SnapOnNavMesh(origin + Vector3.Transform(6 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)));
                // The path leads to the point of the navigation mesh that belongs to this start,
                // and a path of one point is enough here. One that ends more than three metres
                // from the building is not counted.
                if (paths.CalculatePathNoAllocExpensive(from, paths.PointOnNavMesh(from, origin)) is not [.., var end] || !end.IsInRangeXZ(origin, 3))
                    continue;
                seen++;
                if (play.PutAt(end).Targets.UseTarget != building)
                    wrong.Add($"{building.UseTargetId} at {origin} from {yaw}, but {play.Targets.UseTarget?.UseTargetId} at {end}");
            }
        }

        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
        Assert.True(seen > 80, $"Only {seen} ways were walked.");
    }

    /// <summary>Though the next one turns its front to the lane between them.</summary>
    [Fact]
    public void WhoeverStandsAtTheBackOfABuildingMeansIt()
    {
        using var play = PlaySession.AtHome().ClearPlot();
        // The three stand in a row along Z, at cells 2, 8 and 14, so behind each of the first two
        // lies a lane and then the next building.
        foreach (var (id, z) in new[] { ("workshop_equipworkbench", 2), ("house_earth", 8), ("production_woodworkbench", 14) })
            play.Place.BuilderWriter.SetBuilding(play.CellAt(10, z), 0, play.References.Buildings[$"mur_building_{id}_1"]);
        // Picks the row out by where it stands, since other buildings may be left on the plot. The
        // count below fails if the window catches more or fewer than the three.
        var row = play.Frames(5).All<BuildingController>().Where(static one => one.Transform.Position is { X: > 9 and < 13, Z: > 1 and < 17 }).ToList();

        Assert.Equal(3, row.Count);
        // Stands 2.2 metres behind the middle of each building in turn. Behind the first two the
        // next building in the row is the rival.
        Assert.All(row, building => Assert.Same(building, play.PutAt(building.Transform.Position + 2.2f * Vector3.UnitZ).Targets.UseTarget));
    }

    /// <summary>From every side, also where its neighbours turn their fronts to it, and nobody sits down beside it by mistake.</summary>
    [Theory]
    [InlineData(4, "workshop_feeder 0 8", "house_earth 6 6", "workshop_universalworkbench 4 -10")]
    [InlineData(3.7f, "decor_blanket -8 0", "decor_bench 0 -8")]
    public void WhoeverStandsAtTheNexusMeansIt(float away, params string[] neighbours)
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(9)).ClearPlot();
        // A neighbour is written as id, x and z with spaces between, so "house_earth 6 6" is put
        // at cell (6, 6).
        foreach (var neighbour in neighbours.Select(static each => each.Split(' ')))
            play.Place.BuilderWriter.SetBuilding(play.CellAt(int.Parse(neighbour[1]), int.Parse(neighbour[2])), 0, play.References.Buildings[$"mur_building_{neighbour[0]}_1"]);
        var nexus = play.Frames(5).All<NexusBuildingController>().Single();

        // Goes round the nexus in 24 steps of 15 degrees at the given distance, and keeps the
        // angles at which the key means something else.
        var others = Enumerable.Range(0, 24).Select(step => 15 * step)
            .Select(yaw => (yaw, play.PutAt(nexus.Transform.Position + Vector3.Transform(away * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0))).Targets.UseTarget))
            .Where(row => row.UseTarget != nexus).Select(row => $"{row.yaw}: {row.UseTarget?.UseTargetId}");

        // The query above is lazy: the player is moved round the nexus only while this line goes
        // through it.
        Assert.Empty(others);
    }

    /// <summary>Wherever else one walks up to the nexus, the key opens that.</summary>
    [Fact]
    public void TheWaystoneIsMeantOnlyFromBeforeIt()
    {
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(9)).ClearPlot();
        // With an entrance unlocked there is a teleport target to be used. The Single below fails
        // unless there is exactly one.
        play.Player.NavigationMap.SetTeleportationUnlocked(play.References.NavigationMapEntrances.Values.First(static entrance => entrance.RequireUnlock));
        var nexus = play.All<NexusBuildingController>().Single();
        var stone = play.All<TeleportTargetController>().Single(static stone => stone.CheckUse());

        // The direction from the nexus to the stone, one long. Angles in the sweep are counted
        // from it, so 0 degrees is straight towards the stone.
        var toStone = Vector3.Normalize(stone.Transform.Position - nexus.Transform.Position);
        // Range(3, 31) runs from 3 to 33, which gives 30 to 330 degrees. The sector within less
        // than 30 degrees on either side of the stone is left out, as there the key may mean the
        // stone.
        var others = Enumerable.Range(3, 31).Select(step => 10 * step)
            .Select(yaw => (yaw, play.PutAt(nexus.Transform.Position + Vector3.Transform(3.5f * toStone, Angles.FromEuler(0, yaw, 0))).Targets.UseTarget))
            .Where(row => row.UseTarget != nexus).Select(row => $"{row.yaw}: {row.UseTarget?.UseTargetId}");
        // Goes through the lazy query, and so walks the player round the nexus, before they are
        // put at the stone below.
        Assert.Empty(others);

        // Stands 0.3 metres past the middle of the stone, on the side away from the nexus.
        Assert.Same(stone, play.PutAt(stone.Transform.Position + 0.3f * toStone).Targets.UseTarget);

        // Nor from a building on the way there.
        var house = play.Battle.FindBuildingView(
            play.Place.BuilderWriter.SetBuilding(play.CellAt(-7, 7), 0, play.References.Buildings["mur_building_house_earth_1"]))!;
        // The new house must be the target beside it, and the stone must still be the target at
        // the same spot as before, now that the house is there.
        Assert.Same(house, play.PutAt(house.Transform.Position + new Vector3(2, 0, -1.5f)).Targets.UseTarget);
        Assert.Same(stone, play.PutAt(stone.Transform.Position + 0.3f * toStone).Targets.UseTarget);
        play.Press(Key.E).Until(() => play.TopWindow is NavigationMapDialog, 5);
    }

    /// <summary>Players come to them from all sides.</summary>
    [Fact]
    public void WhoeverStandsAtADepositAtHomeGathersNothingBesideIt()
    {
        using var play = PlaySession.InMidGame();
        // A target id can be null, so the comparison with true turns a missing id into a no. Only
        // deposits within 26 metres of the middle that can be used now are taken.
        var deposits = play.Pass(2).All<BuildingController>().Where(static one => one.UseTargetId?.Contains("idle_", StringComparison.Ordinal) == true
            && one.Transform.Position.IsInRangeXZ(default, 26) && one.CheckUse()).ToList();

        // Stands at eight points round each deposit, 2.7 metres out. Only a resource as the target
        // counts as wrong here; another building or no target at all is let through. ToList runs
        // the sweep once, although the result is read twice below.
        var finds = deposits.SelectMany(deposit => Enumerable.Range(0, 8).Select(way => (deposit, Yaw: 45 * way,
                play.PutAt(deposit.Transform.Position + Vector3.Transform(2.7f * Vector3.UnitZ, Angles.FromEuler(0, 45 * way, 0))).Targets.UseTarget)))
            .Where(static row => row.UseTarget is LocationResourceController)
            .Select(static row => $"{row.deposit.UseTargetId} from {row.Yaw}: {(row.UseTarget as LocationResourceController)?.ResourceModel.Description.Id}").ToList();

        // Makes sure that there were deposits to try, since no deposits would also give no finds.
        Assert.True(deposits.Count >= 4, $"Only {deposits.Count} deposits can be used.");
        Assert.True(finds.Count == 0, string.Join('\n', finds));
    }

    /// <summary>Whatever else lies around; only now and then is something nearer still.</summary>
    [Fact]
    public void WhoeverStandsAStepFromABoulderMeansIt()
    {
        using var play = PlaySession.AtHome();
        // Lists six spots round each big boulder, 60 degrees apart and 2.2 metres from its middle,
        // before the player is moved.
        var places = play.All<LocationResourceController>().Where(static one => one.CheckUse() && one.ResourceModel.Description.Id.Contains("stone_1_big", StringComparison.Ordinal))
            .SelectMany(static boulder => Enumerable.Range(0, 6).Select(way => (boulder, boulder.Transform.Position + Vector3.Transform(2.2f * Vector3.UnitZ, Angles.FromEuler(0, 60 * way, 0)))))
            .ToList();

        var others = places.Count(row => play.PutAt(row.Item2).Targets.UseTarget != row.boulder);

        Assert.True(places.Count > 100, $"Only {places.Count} places.");
        // Fewer than a tenth of the spots may mean something else. Of 120 spots 11 may, but 12 may
        // not.
        Assert.True(others < 0.1 * places.Count, $"{others} of {places.Count}");
    }

    /// <summary>Whoever arrives has nothing to open it with, and is on the way to somebody who stands behind it.</summary>
    [Fact]
    public void AStrongboxIsPassedByUntilThereHasBeenSomethingToOpenItWith()
    {
        const string Quest = "mur_quest_story_t1_firststep";
        using var play = PlaySession.AtHome();
        play.Travel("home_to_field").Character.Immortal.SetImmortalConversation(true);
        var box = play.All<BuildingController>().Single(static one => one.UseTargetId!.Contains("strongbox", StringComparison.Ordinal));
        // The player stays at this spot to the end of the test, so the later change of target
        // comes from the quest and not from a step.
        play.PutAt(box.Origin.Position + 1.5f * Vector3.UnitX);
        Assert.NotSame(box, play.Targets.UseTarget);
        play.Until(() => play.Shows("strongbox_shut".ToLocalized()), 5).Pass(0.5).Picture("use_strongbox_shut");

        var quest = play.World.QuestSystem.TryCreateAndAddQuest(Quest, replaceExisting: true)!;
        // Completing all the steps of the quest stands in for having played it, and that must make
        // the strongbox a target within five seconds.
        quest.Subjects.ToList().ForEach(static step => step.SetComplete());

        play.Until(() => play.Targets.UseTarget == box, 5);
    }

    /// <summary>The key reaches through walls.</summary>
    [Fact]
    public void TheCrateInTheHutIsMeantOnlyInThere()
    {
        using var play = PlaySession.AtHome();
        play.Travel("home_to_field").Character.Immortal.SetImmortalConversation(true);
        var crate = Chest(play, "crate_hut");
        var hut = play.Battle.LocationController.Owner.Find("fixture_hut")!.Transform;

        // The places are in the hut's own space, so they turn and move with it. These four lie
        // outside and the two below inside, and after each move a second goes by before the target
        // is read.
        foreach (var place in new[] { new Vector3(1, 0, 3.5f), new(4, 0, 0.5f), new(-4, 0, 0), new(1, 0, -3.6f) })
            Assert.NotSame(crate, play.PutAt(hut.ToWorld(place)).Pass(1).Targets.UseTarget);
        foreach (var place in new[] { new Vector3(0, 0, -1.6f), new(-0.2f, 0, 2) })
            Assert.Same(crate, play.PutAt(hut.ToWorld(place)).Pass(1).Targets.UseTarget);
    }

    [Fact]
    public void TheCrateInThePenIsNotMeantThroughTheFence()
    {
        using var play = PlaySession.InMidGame().Travel("forest_to_foothill");
        play.Character.Immortal.SetImmortalBehavior(true);
        var crate = Chest(play, "crate_pen");

        // Tries three sides from 4.7 metres, where the fence must keep the crate from being meant.
        // From the fourth, two metres along negative Z, it must be the target, which shows that it
        // can be used at all.
        foreach (var way in new[] { Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitX })
            Assert.NotSame(crate, play.PutAt(crate.Transform.Position + 4.7f * way).Pass(1).Targets.UseTarget);
        Assert.Same(crate, play.PutAt(crate.Transform.Position + -2 * Vector3.UnitZ).Pass(1).Targets.UseTarget);
    }

    [Theory]
    [InlineData("forest_to_lake", "npc_barber")]
    [InlineData("home_to_fair", "npc_banker")]
    public void AKeyThatIsHeldOnDoesntOpenTheWindowAgain(string route, string person)
    {
        using var play = PlaySession.InMidGame();
        play.Travel(route).StandAt(play.Nearest<GameCharacterController>(body => body.UseTargetId.Contains(person, StringComparison.Ordinal)));

        // The key goes down and is not let go while the window opens, is closed with Escape and
        // two more seconds pass. The held key must not count as a new press.
        play.Down(Key.E).Until(() => play.TopWindow is not null).Pass(1).Press(Key.Escape).Until(() => play.TopWindow is null).Pass(2);
        Assert.Null(play.TopWindow);
        // Letting go and pressing again does open a window, so the person could still be talked to
        // and it was the held key that was ignored.
        Assert.NotNull(play.Up(Key.E).Press(Key.E).Pass(2).TopWindow);
    }

    [Fact]
    public void AFullBagTakesNothing()
    {
        using var play = PlaySession.AtHome(test =>
        {
            // Fills the cells one by one until none is empty, whatever the bag held before.
            while (test.Bag.EmptyCellsCount() > 0)
                test.Give("mur_tools_pickaxe_1");
        });
        var bush = play.Resource("object_fiber_1");

        play.StandAt(bush).Hold(Key.E, 1.5);

        Assert.True(play.Shows("ui_notify_inventory_is_full".ToLocalized()));
        // The refusal must not use up the bush: it can still be gathered afterwards.
        Assert.True(bush.CheckUse());
    }

    [Fact]
    public void TheStorysFirstTalkIsStartedAndFinishedByKeys()
    {
        using var play = new PlaySession(new() { Tutorial = true });
        var conversations = play.Pass(2).Picture("use_tutorial").BattleUi.ConversationController;
        var fairly = play.All<GameCharacterController>().Single(body => body.Model.AvatarId.Contains("fairly"));

        // The talk may have started by itself within the first two seconds. Only otherwise is the
        // key needed.
        if (!conversations.IsActive)
            play.StandAt(fairly).Press(Key.E).Until(() => conversations.IsActive);
        var first = play.Pass(2).Picture("use_talk").BattleUi.ConversationController.Current;
        // Enter leads from line to line until another conversation, or none, is current. The limit
        // of 40 ends the loop if the talk does not move on.
        for (var line = 0; line < 40 && conversations.Current == first; line++)
            play.Press(Key.Enter).Pass(0.7);

        Assert.NotSame(first, conversations.Current);
        // Once finished, the first talk must not be on offer again when the same person is spoken
        // to.
        Assert.NotSame(first, play.World.Conversations.GetAvailableForAvatarView(fairly.AvatarView, play.Player));
    }

    [Fact]
    public void ABrokenWeaponIsReportedAndTheFistsGoOn()
    {
        using var play = PlaySession.AtHome(test => test.Wear(Bodies.Sword));
        var sword = play.Character.Equip.GetAllStacks().OfType<DurabilityInventoryStack>()
            .Single(stack => stack.GetDescription().Id == Bodies.Sword);
        // Brings the sword down to a durability of 1: at 40, for instance, the change is -39. A
        // little more wear is then enough to break it.
        sword.ChangeDurability(1 - sword.Durability);
        var victim = play.Spawn("mur_avatar_machine_crawler", new Vector3(1.5f, 0, 0), level: 30);
        // The victim's behaviour is switched off so that it does not act while it is being hit.
        victim.BehaviorTrees?.SetBehaviourEnabled(false);

        play.Down(Key.F).Until(() => sword.IsBroken).Pass(0.5).Picture("use_broken");
        Assert.NotEmpty(play.All<NotifyHudItemController>());

        // Counting starts only now that the sword is broken, so a blow that is counted cannot have
        // come from it while it was whole.
        var blows = 0;
        victim.Model.OnHit += _ => blows++;
        // The key was held since before the break. It is let go and pressed anew, and a blow must
        // land within five seconds.
        play.Up(Key.F).HoldUntil(Key.F, () => blows > 0, 5);
    }

    [Fact]
    public void NobodyLeavesTheHomeDuringARaid()
    {
        using var play = PlaySession.InMidGame();
        var (exit, home) = (play.Exit("home_to_field"), play.Battle);
        play.Character.Immortal.SetImmortalBehavior(true);
        play.Player.Invasion.TutorialSetMaxFury();
        play.Window<InvasionStartDialog>();
        // The start dialog goes away without a key within 13 seconds. The attempts to leave begin
        // after that, as they check that no window is open.
        play.Until(() => play.TopWindow is null, 13);
        TryToLeave();

        play.Invade();
        TryToLeave();

        // The same exit works once the raid is over, which shows that the raid was what held the
        // player back.
        play.Player.Invasion.EndInvasionResults();
        play.StandAt(exit).UntilArrived(static hands => hands.Press(Key.E));

        void TryToLeave()
        {
            // Tries the use key at the exit, then walking into it for two seconds, then the M key.
            // After all three no window may be open and the same Battle must still be playing.
            play.PutAt(exit.EntryPointContainer!.GetInteractionPoint(play.Character.Position)).Press(Key.E).Pass(1);
            play.Steer(exit.Transform.Position - play.Character.Position).Pass(2).Steer(Vector3.Zero).Press(Key.M).Pass(1);
            Assert.Null(play.TopWindow);
            Assert.Same(home, play.Game.BattleController);
            Assert.True(home.IsPlaying);
        }
    }

    /// <summary>The buildings, chests, people and things that the story sends players to.</summary>
    private static List<Vector3> PlacesOfTasks(PlaySession play) =>
    [
        .. play.Place.Buildings.Values.Select(static building => building.Position),
        .. play.Place.LootObjects.GetValues().Select(static loot => loot.Position),
        .. play.All<GameCharacterController>().Where(static body => body.CheckUse()).Select(static body => body.Model.Position),
        .. play.All<BehaviourObjectController>().Where(static thing => thing.CheckUse()).Select(static thing => thing.Transform.Position),
    ];

    /// <summary>
    /// Nearest goes by where the player is at the moment of the call. A part of the id is enough,
    /// and of several matches the closest is taken.
    /// </summary>
    private static LocationChestController Chest(PlaySession play, string partOfId) =>
        play.Nearest<LocationChestController>(chest => chest.LootModel.Description.Id.Contains(partOfId, StringComparison.Ordinal));

    /// <summary>
    /// Counts only bars that are playing, so one that is still in the scene but has ended does not
    /// count.
    /// </summary>
    private static int Bars(PlaySession play) => play.All<LootChestProgressBarController>().Count(bar => bar.IsPlaying);

    /// <summary>
    /// A bare target that can be used but has neither an id nor entry points, so that its tag is
    /// what the player controller has to go by.
    /// </summary>
    private sealed record TaggedTarget(string ControllerTag) : IUseTargetController
    {
        public string? UseTargetId => null;
        public EntryPointContainer? EntryPointContainer => null;

        public bool CheckUse() => true;
    }
}
