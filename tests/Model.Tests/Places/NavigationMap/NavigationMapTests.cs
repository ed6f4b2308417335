/*
 * Covers the navigation map: paths between levels, routes gated by story level, arrival at a
 * location, teleport unlocking, fog of war and coordinate conversion. xUnit builds a new instance
 * of the class for each test case, so the world in _test starts afresh and nothing carries over
 * between cases. Map and Home look their objects up through it on each use. A test usually acts
 * through Map, sometimes saves and loads with Reload, and then checks both the events raised and
 * the state that is left.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Tests.Places;

public class NavigationMapTests
{
    private const string Forest = "mur_loc_farm_region_1_forest";

    private readonly TestWorld _test = new();

    /// <summary>
    /// A property and not a stored reference, so that a check after Reload asks the player that the
    /// world then holds.
    /// </summary>
    private NavigationMapModel Map => _test.Player.NavigationMap;

    private GlobalMapLocationDescription Home => _test.References.GlobalMapLocations["home"];

    [Fact]
    public void EveryLevelCanBeWalkedToFromHomeAndBack()
    {
        foreach (var place in _test.References.GlobalMapLocations.Values)
        {
            foreach (var level in place.Levels)
            {
                // The path includes both ends, so even the path from home to its own first level
                // must hold one element, or there[0] would throw.
                var there = Map.Pathfinder.FindPathGlobalCache(Home, Home.Levels[0], level.Id).Path;
                Assert.Equal((Home.Levels[0], level), (there[0], there[^1]));
                // The way back has to pass the same levels in reverse order, not merely arrive.
                // This breaks if two routes of equal cost are resolved differently by direction.
                Assert.Equal(there.Reverse(), Map.Pathfinder.FindPathGlobalCache(place, level, "home").Path);
            }
        }

        // An unknown level id gives an empty path, not an exception or null.
        Assert.Empty(Map.Pathfinder.FindPathGlobalCache(Home, Home.Levels[0], "nowhere").Path);
    }

    [Theory]
    [InlineData("field_to_forest", "mur_building_geoblocker_t1")]
    [InlineData("forest_to_foothill", "mur_building_geoblocker_t2")]
    [InlineData("foothill_to_canyon", "mur_building_geoblocker_t3")]
    public void TheNextSeasonOpensWithTheLevelThatItsPinCanBePulledAt(string routeId, string pinId)
    {
        // The threshold is read from the recipe of the pin, so the test ties two tables together:
        // the route must be closed one level below it and open exactly at it.
        int level = _test.References.Recipes[pinId].RequiredMinBpLevel;
        var route = _test.References.NavigationMapRoutes[routeId];
        _test.SetStoryLevel(level - 1);
        Assert.True(route.GetClosedInfo(_test.World).IsClosedByRequirement);
        _test.SetStoryLevel(level);
        Assert.False(route.GetClosedInfo(_test.World).IsClosedByRequirement);
    }

    [Fact]
    public void RouteSetsPlaceLevelAndEntrance()
    {
        var changes = 0;
        // Subscribed before the change; the count of 1 below means that one route change raises
        // the event exactly once.
        Map.OnLocationChanged += () => changes++;
        Map.ChangeLocation(_test.References.NavigationMapRoutes["foothill_to_cave"]);
        _test.Reload();
        Assert.Equal((1, "cave_from_foothill"), (changes, _test.World.GlobalMapMovement.Entrance?.Id));
        Assert.Equal("mur_loc_farm_region_1_foothill_cave", _test.World.GlobalMap.GetCurrentLocationDescription().Id);
        Assert.False(Map.NavigationMapViewEnabled() || Map.FogOfWar.CheckCurrentLocationWithLocationFogOfWar());
    }

    [Fact]
    public void TeleportIsUnlockedOnceAndOnlyWhereOneLeads()
    {
        var places = _test.References.GlobalMapLocations;
        var (forest, lake) = (places[Forest], places["mur_loc_farm_region_1_lake"]);
        List<string> unlocked = [];
        Map.OnTeleportUnlocked += place => unlocked.Add(place.Id);
        Assert.False(Map.CheckUnlockedAccessToNavigationMapTeleportation() || Map.FogOfWar.CheckLocationRevealed(forest));
        foreach (var place in new[] { Home, forest, forest, lake })
            Map.SetTeleportationUnlocked(place);

        // Four calls give two events: home and the repeated forest raise none. The lake does raise
        // one, yet the next assertion expects it not to count as unlocked.
        Assert.Equal([forest.Id, lake.Id], unlocked);
        Assert.Equal([true, true, false], new[] { Home, forest, lake }.Select(Map.IsTeleportationUnlocked));
        Assert.True(Map.CheckUnlockedAccessToNavigationMapTeleportation() && Map.FogOfWar.CheckLocationRevealed(forest));
    }

    [Fact]
    public void TeleportWithRandomEntrancesNeverUsesItsOwn()
    {
        var test = new TestWorld("""
            { "navigation_map_routes": { "home_teleport": { "random_entrance_id": ["home_from_load", "home_from_death"] } } }
            """);
        HashSet<string?> used = [];
        // If both entrances are equally likely, 30 draws miss one of them about once in 2^29 runs.
        // The route's own entrance, or none, would show up as a third element of the set.
        for (var i = 0; i < 30; i++)
        {
            test.Player.NavigationMap.ChangeLocation(test.References.NavigationMapRoutes["home_teleport"]);
            used.Add(test.World.GlobalMapMovement.Entrance?.Id);
        }

        Assert.Equal(["home_from_death", "home_from_load"], used.Order());
    }

    [Fact]
    public void WalkingLiftsTheFogAroundThePlayerForGood()
    {
        var settings = Map.FogOfWar.Description;
        var spot = new Vector3(30, 0, -20);
        var revealed = 0;
        Map.FogOfWar.OnRevealed += (_, _) => revealed++;
        Map.FogOfWar.RevealAt(Home, settings.ConvertLocationPositionToAxial(spot));
        // The same cell again, which must raise no further OnRevealed.
        Map.FogOfWar.RevealAt(Home, settings.ConvertLocationPositionToAxial(spot));
        _test.Reload();

        List<Vector3> cells = [];
        Map.FogOfWar.ForEachRevealedAllInLocationSpace(Home, cells.Add);
        var reach = settings.LocationRevealVisibleCells;
        // A hexagon of cells with radius r holds 3r(r + 1) + 1 of them, so 19 for r = 2. The
        // events and the cells that outlast the reload must both come to that number.
        Assert.Equal((3 * reach * (reach + 1) + 1, cells.Count), (revealed, revealed));
        Assert.All(cells, cell => Assert.True(cell.IsInRangeXZ(spot, (reach + 1) * settings.LocationRevealHexRange)));
    }

    [Fact]
    public void FogCoversAWholeLocationAlsoWhenItsSavedMapIsTooShort()
    {
        // The saved map has a single entry, so revealing the far corners only works if the short
        // data is extended to the size of the location.
        _test.Profile.Player.NavigationMap.FogOfWar["home"] = new NavigationMapFogOfWarData { RevealedMap = { Bits = [1] } };
        foreach (var corner in new Vector3[] { new(-79, 0, -79), new(79, 0, -79), new(-79, 0, 79), new(79, 0, 79) })
        {
            var cell = Map.FogOfWar.Description.ConvertLocationPositionToAxial(corner);
            Map.FogOfWar.RevealAt(Home, cell);
            Assert.True(Map.FogOfWar.CheckCellRevealedForDebugDraw(Home, cell));
        }
    }

    [Fact]
    public void MapAndWorldCoordinatesAreInverse()
    {
        var point = new Vector3(160, 0, -320);
        // The round trip goes through floating point, hence a tolerance and not equality.
        Assert.True(
            WorldCoordsDescription.NavigationMapToWorld(WorldCoordsDescription.WorldToNavigationMap(point)).IsInRange(point, 0.01f));
    }
}
