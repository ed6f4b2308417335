/*
 * Sets, breaks, upgrades and uses buildings in a running game and checks that the home's model and
 * the views a player meets stay in step. Each test opens its own PlaySession, so no state passes
 * between them. Changes go in through the location's BuilderWriter, and the builder controller
 * then gives the view that belongs to a building. UpgradeBuilding returns the building that stands
 * afterwards, so the tests go on with that result and look up its view again. Much of what is
 * checked follows in game time, after Pass or UntilDone.
 */
using System.Numerics;
using Murvel.Client.Home;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Home;

public sealed class BuildingViewTests
{
    [Fact]
    public void EveryRowOfTheDesignGetsAViewThatCanBreakAndGo()
    {
        // Deposits can't be used during the first steps.
        using var play = PlaySession.AtHome(static test => test.SetStoryLevel(8));
        var (home, builder) = (play.Battle.Location, play.Battle.BuilderController);
        play.Picture("start");
        Assert.All(home.Buildings.Values, building => Assert.NotNull(builder.GetBuildingController(building)));
        var cell = home.Description.GetBuilderGridPosition(new Vector3(30, 0, -30));
        foreach (var description in play.References.Buildings.Values.Where(row => row is not NexusBuildingDescription))
        {
            // One cell serves the whole table, so each row must be removed again below before the
            // next is set.
            var building = home.BuilderWriter.SetBuilding(cell, 0, description);
            var view = builder.GetBuildingController(building);
            Assert.NotNull(view);
            builder.SetBuildingBroken(building, broken: true, blast: false, showEffects: false);
            Assert.False(view.Container.UnbrokenObject!.ActiveSelf);
            // A broken building can still be used if it may be repaired: a repairable row gives
            // true, while a wall gives false whatever its row says.
            Assert.Equal(!description.NotRepairable && view is not WallBuildingController, view.CheckUse());
            home.BuilderWriter.RemoveBuildingAt(cell);
            Assert.False(view.CheckUse());
        }

        // Removed views get a second to disappear. One left behind would make the count of views
        // exceed that of buildings.
        play.Pass(1);
        Assert.Equal(home.Buildings.Count, play.All<BuildingController>().Count);
    }

    [Theory]
    [InlineData(null, "mur_construction_geoblocker_home_field_1", 4)]
    [InlineData("home_to_field", "mur_construction_region_1_field_bridge", 8)]
    public void ALandmarkOpensTheWayOnceItIsDone(string? route, string id, float reach)
    {
        using var play = PlaySession.AtHome();
        if (route is not null)
            play.Travel(route);
        var location = play.Battle.Location;
        var building = location.Buildings.Values.Single(each => each.Description.Id == id);
        var place = play.Builder.GetBuildingController(building)!;
        // The two points lie on opposite sides along the landmark's own X axis, so a reach of 4
        // puts them 8 units apart.
        var (first, second) = (place.Transform.ToWorld(reach * Vector3.UnitX), place.Transform.ToWorld(-reach * Vector3.UnitX));
        play.StandAt(place).Pass(1).Picture($"{id} closed");
        Assert.False(IsOpen());

        // Each upgrade yields the building of the next tier, which must replace the variable or
        // the loop would test the same tier for ever.
        while (building.Description.NextTier is not null)
            building = location.BuilderWriter.UpgradeBuilding(building, skipConstructionTime: true);
        play.UntilDone(IsOpen).Pass(1).Picture($"{id} open");
        Assert.NotEqual(building.Description.Id, play.Targets.UseTarget?.UseTargetId);

        bool IsOpen()
        {
            var paths = play.Game.PathfindingManager;
            var corners = paths.CalculatePathNoAllocExpensive(paths.SnapOnNavMesh(first), paths.SnapOnNavMesh(second));
            // A path counts only if it ends within 1 unit of the far point and no corner strays
            // further than three times the reach, 12 units for a reach of 4. A detour around the
            // landmark is thus no open way.
            return corners.Count > 0 && corners[^1].IsInRangeXZ(second, 1) && corners.All(corner => corner.IsInRangeXZ(first, 3 * reach));
        }
    }

    [Fact]
    public void APinBarsTheWayUntilItsFuseHasBurnt()
    {
        using var play = PlaySession.AtHome();
        var home = play.Battle.Location;
        var pin = home.Buildings.Values.Single(static each => each.Description.Id == "mur_construction_geoblocker_home_field_1");
        play.StandAt(play.Builder.GetBuildingController(pin)!);
        while (!pin.IsUnderConstruction())
            pin = home.BuilderWriter.UpgradeBuilding(pin, skipConstructionTime: false);

        // The pin must still stand after 2 seconds, and the blast must have come by 3.2.
        play.Pass(2).Picture("fuse");
        Assert.Contains(pin, home.Buildings.Values);
        play.Pass(1.2).Picture("blast");
        // Whoever stays lies there, singed.
        Assert.NotNull(play.Character.StatusEffects.GetByType<KnockdownStatusEffect>());
        Assert.InRange(play.Character.Stats.Health.Percent, 0.8f, 0.95f);
        play.Pass(1);
        Assert.Contains(home.Buildings.Values, static each => each.Description.Id == "mur_building_geoblocker_home_field");
    }

    [Fact]
    public void OnlyASiteThatIsBuiltByHandAsksForWorkers()
    {
        using var play = PlaySession.InMidGame();
        var home = play.Battle.Location;
        foreach (var byHand in (bool[])[false, true])
        {
            // A next tier without construction data compares as null, which equals neither false
            // nor true, so such buildings are passed over.
            var old = home.Buildings.Values.First(building => building.Description.NextTier?.Construction?.ManualConstruction == byHand);
            var site = home.BuilderWriter.UpgradeBuilding(old, skipConstructionTime: false);
            play.Pass(1);
            Assert.True(site.IsUnderConstruction());
            Assert.Equal(byHand, play.Builder.GetBuildingController(site)!.Owner.Down<ConstructionMiniMapController>().Count == 1);
        }
    }

    [Theory]
    [InlineData(11, true)]
    [InlineData(4, false)]
    public void WhoeverStandsAtASiteBuildsItUnlessAnAngryEnemyIsNear(float distance, bool builds)
    {
        using var play = PlaySession.InMidGame();
        var home = play.Battle.Location;
        var old = home.Buildings.Values.First(static building => building.Description.NextTier?.Construction is { ManualConstruction: true });
        var site = home.BuilderWriter.UpgradeBuilding(old, skipConstructionTime: false);
        play.Pass(0.5).StandAt(play.Builder.GetBuildingController(site)!);
        var enemy = play.Spawn("mur_avatar_machine_tripod", new(distance, 0, 0)).Model;

        // Ten steps of 0.2 seconds put the enemy back at its distance and rouse it anew, so
        // neither its walking nor its calming down can decide the result.
        for (var step = 0; step < 10; step++)
        {
            enemy.Position = play.Character.Position + distance * Vector3.UnitX;
            enemy.States.Agro.Activate();
            play.Pass(0.2);
        }

        // A site without any Work counts as not being built.
        Assert.Equal(builds, site.Work is { PlayerIsInWorkers: true });
    }

    [Fact]
    public void AChestOpensItsWindow()
    {
        using var play = PlaySession.InMidGame();
        var chest = play.Nearest<ContainerBuildingController>(view => view.Loot is not null);
        play.StandAt(chest).Pass(1).Picture("mid").Press(Key.E).Until(() => play.TopWindow is LootDialog);
    }
}
