/*
 * Generates the real locations over many seeds and lists what would make a layout unplayable.
 * EveryLayoutIsPlayable drives the sweep: FindMissing compares the items with the routes, tags and
 * essentials a location must have, and FindOutOfReach walks the ground from the first entrance
 * slot to see what a player can get to. Both yield texts instead of asserting, so that one run
 * reports all faults with their seeds. The remaining tests pin down places in the home that saves
 * depend on, and what a pulled pin may add.
 */
using System.Numerics;
using Murvel.Model.Places;

namespace Murvel.Model.Tests.Places;

/// <summary>
/// Every location has 100 layouts, and each must be playable. ./test tries all, with MURVEL_ALL_LAYOUTS=1; other runs a spread.
/// </summary>
public sealed class LayoutTests
{
    private const int LeastOfAResource = 8;

    /// <summary>What no layout may lack beside its exits, by a part of the id.</summary>
    private static readonly Dictionary<string, string[]> Essentials = new()
    {
        ["home"] = ["mur_npc_fairly", "chest_tutor", "chest_fallenship", "chest_bombparts_1", "chest_bombparts_2", "chest_brotherspod_1"],
        ["field"] = ["mur_npc_tolliver", "mur_npc_trader", "mur_npc_gunsmith", "boss_1"],
        ["lake"] = ["mur_npc_ring_maker", "mur_npc_amulet_maker", "boss_2", "cursed_nexus"],
        ["forest"] = ["mur_npc_courier", "cupboard_1", "cupboard_2", "cupboard_3"],
        ["foothill"] = ["survey_safe", "mist_1", "mist_2", "mist_3"],
        ["plateau"] = ["boss_3"],
        ["cave"] = ["cave_vault"],
        ["island"] = ["mur_npc_odo", "boss_4"],
        ["arena"] = ["arena_altar"],
        ["fair"] = ["mur_npc_quill", "mur_npc_safecracker", "cracked_safe"],
    };

    /// <summary>The buildings whose places saves leave to the locations, by their tags.</summary>
    private static readonly Dictionary<string, string[]> Tags = new()
    {
        ["home"] =
        [
            "home_field_geoblocker",
            .. "abrasive acid basaltite berry chrome fiber hardwood iron polymer scrap stone wax wood".Split()
                .Select(name => "home_idle_" + name),
        ],
        ["field"] = ["field_bridge", "field_strongbox_1", "field_teleport", "field_to_forest_go"],
        ["forest"] = ["forest_teleport", "forest_to_foothill_go"],
        ["lake"] = ["lake_hut", "lake_strongbox_1", "lake_strongbox_2", "lake_strongbox_3", "lake_strongbox_4", "lake_strongbox_5"],
        ["foothill"] = ["foothill_barricade", "foothill_bridge", "foothill_teleport", "foothill_wagon"],
        ["fair"] = ["fair_bench", "fair_wagon"],
        ["plateau"] = ["plateau_chrome", "plateau_teleport"],
        ["canyon"] = ["canyon_boat", "canyon_teleport"],
        ["coastline"] = ["coastline_bridge", "coastline_teleport"],
        ["isle"] = ["island_teleport", "isle_strongbox_1", "isle_strongbox_2"],
        ["island"] = ["observatory_teleport"],
    };

    /// <summary>The exits that a building bars until it is finished.</summary>
    private static readonly string[] BarredRoutes =
        ["home_to_field", "field_to_forest", "forest_to_foothill", "foothill_to_canyon", "canyon_to_coastline", "coastline_to_isle"];

    /// <summary>
    /// Every version is a case of its own, named after its root node.
    /// </summary>
    public static TheoryData<string> Names => [.. Layout.Locations.Select(Layout.NameOf)];

    [Theory]
    [MemberData(nameof(Names))]
    public void EveryLayoutIsPlayable(string name)
    {
        var location = Layout.Find(name);
        var place = name.Split("_v")[0]; // An older version holds the same.
        // With 100 variants, a step of 7 tries 15 seeds (0 to 98) and a step of 34 tries three: 0,
        // 34 and 68. The names are matched whole, so an older version of these three places gets
        // the wide step.
        var step = Environment.GetEnvironmentVariable("MURVEL_ALL_LAYOUTS") == "1" ? 1 : name is "forest" or "plateau" or "cave" ? 7 : 34;
        List<string> faults = [];
        for (var seed = 0; seed < LocationDescription.MaxGenerationVariants; seed += step)
        {
            // Going by the seed spreads the difficulties over the sweep: if there were three,
            // seeds 0, 34 and 68 would take the first, second and third.
            var difficulty = location.HasDifficulties ? location.Difficulties[seed % location.Difficulties.Count] : null;
            var layout = new Layout(location, seed, difficulty);
            location.ValidateBuildings(layout.Context);
            var found = FindMissing(place, location, layout).Concat(FindOutOfReach(place, location, layout));
            // Both searches are lazy, and AddRange runs them here. Put off until after the loop,
            // they would show the wrong seed, since all passes share one variable.
            faults.AddRange(found.Select(fault => $"seed {seed}: {fault}"));
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>
    /// Id and position must match on the same item, because the three junk nests have one id and
    /// differ only in where they stand.
    /// </summary>
    [Theory]
    [InlineData("mur_building_funcitonal_nexus_1", 0, 0, 0)]
    [InlineData("mur_building_storage_chest_1", -3.82f, 0, -6.22f)]
    [InlineData("mur_construction_spaceship_1", -34.07f, 0.15f, 12.25f)]
    [InlineData("mur_loot_object_nest_junk_home", -64.5f, 0, -45.5f)]
    [InlineData("mur_loot_object_nest_junk_home", 22.75f, 0, -53.5f)]
    [InlineData("mur_loot_object_nest_junk_home", -55.25f, 0, 55.25f)]
    [InlineData("mur_loot_object_chest_fallenship", -32.18f, 1.22f, 10.42f)]
    [InlineData("mur_loot_object_chest_bombparts_1", -17, 3.93f, 43)]
    [InlineData("mur_loot_object_chest_bombparts_2", -31.11f, 7, 51.03f)]
    [InlineData("mur_loot_object_chest_brotherspod_1", -52.08f, 1.18f, -16.62f)]
    public void HomeHasThePlacesThatSavesKnow(string id, float x, float y, float z) => Assert.Contains(
        new Layout(Layout.Find("home"), seed: 5).Items,
        item => item.GenItem.ItemId == id && ItemGenResult.Approximately(item.Postion, new Vector3(x, y, z)));

    [Fact]
    public void NoSceneryStandsWhereOldSavesMayHaveBuilt()
    {
        var home = new Layout(Layout.Find("home"), seed: 5);
        // Buildings are left out, and of the rest only solid things and water count. A footprint
        // is in the way as soon as it overlaps the area, X from -68 to 71 and Z from -62 to 69:
        // one from X 70 to 75 counts, one from 71 to 75 doesn't.
        var inTheWay = home.Items
            .Where(item => item.GenItem is not BuildingGenItem && GroundMap.KindOf(item.GenItem) is GroundKind.Solid or GroundKind.Water)
            .Where(item => GroundMap.FootprintOf(item) is { Max: { X: > -68, Z: > -62 }, Min: { X: < 71, Z: < 69 } });

        // These two carry quest chests.
        Assert.Equal(["prop_cargo", "prop_pod"], inTheWay.Select(item => item.GenItem.ItemId));
    }

    private static IEnumerable<string> FindMissing(string name, LocationDescription location, Layout layout)
    {
        var references = TestContent.References;
        // Exits are checked both ways: each must take a known route, and each route noted for the
        // location must have an exit.
        var exits = layout.With<RouteGenItem>().Select(exit => exit.Kind.RouteId).ToList();
        foreach (var route in exits.Where(route => !references.NavigationMapRoutes.ContainsKey(route)))
            yield return $"an exit takes the unknown route {route}";
        foreach (var route in location.NotedRoutes.Select(route => route.Id).Except(exits))
            yield return $"no exit for {route}";

        // An arrival needs a real slot, so entrance items of other types don't count. The wanted
        // entrances are those of all routes that lead to this location.
        var slots = layout.With<EntranceGenItem>()
            .Where(slot => slot.Kind.ItemType == ItemType.EntranceSlot).Select(slot => slot.Kind.EntranceId);
        var arrivals = references.NavigationMapRoutes.Values.Where(route => route.GetTargetLocation().Id == location.Id);
        foreach (var entrance in arrivals.Select(route => route.Entrance.Id).Except(slots))
            yield return $"no slot for {entrance}";

        // Both sides are sorted and compared as whole lists, so an extra or doubled tag is a fault
        // as much as a missing one. A place without an entry in Tags must have no tagged
        // buildings.
        var tags = layout.With<BuildingGenItem>()
            .Select(building => building.Kind.GenReferenceTag).Where(tag => tag != "").Order().ToList();
        if (!tags.SequenceEqual(Tags.GetValueOrDefault(name, []).Order()))
            yield return $"the tags are {string.Join(", ", tags)}";

        foreach (var id in Essentials.GetValueOrDefault(name, []))
        {
            // Either run may supply an essential, since some belong to the live population. The
            // entry need only be a part of the item's id.
            if (!layout.Items.Concat(layout.Live.ItemsList).Any(item => item.GenItem.ItemId.Contains(id)))
                yield return $"no {id}";
        }
    }

    /// <summary>Old saves hold what came before, so nothing else may move.</summary>
    [Theory]
    [InlineData("home", "thaw_pin_pulled", "cover_poppies")]
    [InlineData("home", "fall_pin_pulled", "cover_snowdrift")]
    [InlineData("forest", "noon_pin_pulled", "cover_leaves")]
    [InlineData("canyon", "frost_pin_pulled", "cover_flowers")]
    public void APulledPinAddsItsSeasonToTheGround(string place, string pin, string cover)
    {
        var location = Layout.Find(place);
        Assert.Contains(pin, location.PreloadRequirements);
        // The same seed is used for both, so the pin is the only difference between them.
        var (before, after) = (new Layout(location, 7), new Layout(location, 7, met: pin));
        // The season's items must come after all the others in the list. One drawn earlier would
        // push the rest along, and perhaps move them through the changed draws.
        Assert.Equal(before.Items.Select(Describe), after.Items.Take(before.Items.Count).Select(Describe));
        Assert.InRange(after.Items.Skip(before.Items.Count).Count(item => item.GenItem.ItemId == cover), 10, 300);
    }

    private static IEnumerable<string> FindOutOfReach(string name, LocationDescription location, Layout layout)
    {
        var start = layout.OfType(ItemType.EntranceSlot).First().Postion;
        // The first walk takes the ground as it is, the second also clears what tools can remove.
        // Both pass building as true, so a gate that can be built doesn't count as a wall here.
        var onFoot = layout.Ground.Walk(start, clearing: false, building: true);
        var withTools = layout.Ground.Walk(start, clearing: true, building: true);
        // Ground that is open at the edge is a fault only where the location has no LeaveBorder.
        if (withTools.Leaks && location.LeaveBorder is null)
            yield return "one can walk off the terrain";

        foreach (var slot in layout.OfType(ItemType.EntranceSlot).Where(slot => !onFoot.Contains(slot.Postion)))
            yield return $"{Describe(slot)} is walled in";
        // The key that ends what is said on arrival would lead out again.
        var reach = TestContent.References.PlayerDescription.UseTargetDetectionRadius;
        foreach (var (exit, _) in layout.With<RouteGenItem>())
        {
            // The distance is taken to every slot, not just the one where the walk starts, because
            // a player may arrive at any of them.
            if (layout.OfType(ItemType.EntranceSlot).Any(slot => Vector3.Distance(slot.Postion, exit.Postion) < reach))
                yield return $"{Describe(exit)} is at the feet of whoever arrives";
        }

        foreach (var (exit, route) in layout.With<RouteGenItem>())
        {
            if (!onFoot.Touches(exit))
                yield return $"{Describe(exit)} can't be reached without tools";
            // A barred exit has to pass two opposite tests: reachable on foot with building
            // allowed, and out of reach without it even when everything is cleared. The extra walk
            // is made only for the routes in BarredRoutes.
            if (BarredRoutes.Contains(route.RouteId) && layout.Ground.Walk(start, clearing: true, building: false).Touches(exit))
                yield return $"{Describe(exit)} can be reached past its gate";
        }

        // Of the live population, single creatures and plants may fall on a wall now and then; a landmark may not.
        var landmarks = layout.Live.ItemsList.Where(item => item.PlacingGenResult!.Instructions.Exists(step => step.LandmarkItem != null));
        var places = layout.Items.Where(
            item => item.GenItem.ItemType is ItemType.Loot or ItemType.Building or ItemType.Avatar or ItemType.DragBox);
        // Tools are allowed here, unlike for exits and slots, so a chest behind something that can
        // be cleared is no fault.
        foreach (var place in places.Concat(landmarks).Where(place => !withTools.Touches(place)))
            yield return $"{Describe(place)} can't be reached";

        var resources = layout.OfType(ItemType.Resource)
            .Concat(layout.Live.ItemsList.Where(item => item.GenItem.ItemType == ItemType.Resource));
        // Each reachable object counts once for each stack it lists, whatever the amount. An
        // object that is unknown to ResourceObjects adds nothing.
        var sources = resources.Where(item => withTools.Contains(item.Postion))
            .SelectMany(item => TestContent.References.ResourceObjects.GetValueOrDefault(item.GenItem.ItemId)?.Stacks ?? [])
            .CountBy(yield => yield.Stack.Id).ToDictionary();
        // A prize that can be won lies nowhere.
        foreach (var promised in TestContent.References.LocationsHistories[location.Id].Resources.Where(static row => row.StackId.Length > 0))
        {
            // A stack without any source gives 0 and is reported too. Seven sources are a fault,
            // eight are enough; the pattern also binds the number for the message.
            if (sources.GetValueOrDefault(promised.StackId) is < LeastOfAResource and var count)
                yield return $"only {count} sources of {promised.StackId}, which the map promises";
        }
    }

    /// <summary>
    /// F0 rounds to whole units, so the comparison of layouts with and without a pin sees names and
    /// rounded places.
    /// </summary>
    private static string Describe(ItemGenResult item) => $"{item.GenItem.Node.Name} at {item.Postion:F0}";
}
