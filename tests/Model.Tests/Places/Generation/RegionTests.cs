/*
 * Checks what a Voronoi layer generates by placing whole trees and reading the context they leave
 * behind. Valley writes a tree with 20 sites, a test adds its own keys to the layer, and Run
 * returns the diagram, items and point groups to be compared with one another. The seeded theories
 * expect counts and geometry that hold for each of their seeds, so no layout is stored here. One
 * test feeds hand-picked sites straight to the converter, and the last goes through a TestWorld to
 * see what a failed layout means for a player.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;
using static Murvel.Model.Tests.Places.Trees;

namespace Murvel.Model.Tests.Places;

public sealed class RegionTests
{
    public static TheoryData<int> Seeds => [1, 2, 3, 4];

    /// <summary>A Voronoi layer with every kind of child, each an item of its own name.</summary>
    internal static string Valley(string keys) => $$"""
        { "components": [{ "type": "voronoi", "min_sites": 20, "max_sites": 20, "lloyd_relaxation": 2, "MaxRockSize": 6,
          "max_river_size": 4,
            "CenterRocksPointsGroup": "walls", "roads_chance": 1, {{keys}} }],
          "items": [
            { "components": [{ "type": "voronoi_ch", "voronoi_type": 1 }, {{Item("entrance")}}] },
            { "components": [{ "type": "voronoi_ch", "voronoi_type": 2 }] },
            { "size": [2, 1, 2], "write_in_object_grid": true,
              "components": [{ "type": "voronoi_ch", "voronoi_type": 3 }, {{Item("road")}}] },
            { "name": "river", "is_river": true },
            { "name": "rocks", "is_rocks": true },
            { "name": "deep", "items": [{ "components": [{ "type": "noise_ch", "weight": 1 }, {{Item("tree")}}] }], "components": [
              { "type": "voronoi_ch", "voronoi_type": 5, "voronoi_restrictions": { "min_hard_level": 2, "max_hard_level": 3 } },
              { "type": "noise", "max_items_min": 5, "max_items_max": 5 }] }] }
        """;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void TheRegionsTileTheGridAndShareTheirSides(int seed)
    {
        // With 14 chunks, Run makes a grid of 10 * 14 - 20 = 120 cells a side, which is where the
        // 120 below comes from.
        var voronoi = Run(Valley(""), seed, chunks: 14).Voronoi!;

        // An edge and the centre of a region beside it span a triangle, and the triangles of a
        // convex region add up to its area. A gap or an overlap between regions would move the sum
        // away from 14400.
        Assert.Equal(120 * 120, voronoi.Edges.Sum(edge => edge.regions.Sum(region => Area(region.center, edge))), 0.5f);
        Assert.Equal(4 * 120, voronoi.Edges.Where(edge => edge.IsBorder).Sum(edge => edge.Magnitude), 0.01f);
        // Each centre lies in exactly one polygon, its own, which an equal total area alone would
        // not prove.
        Assert.All(voronoi.Regions, region => Assert.Same(
            region, Assert.Single(voronoi.Regions, other => GeometryFunctions.IsPointInConvexPolygon(other.Polygon, region.center))));

        // Half the cross product of two sides is the triangle's area; Abs is needed because the
        // sign depends on which side of the edge the site lies.
        static float Area(Vector2 site, Edge edge) => Math.Abs(Vector2.Cross(edge.p0.p - site, edge.p1.p - site)) / 2;
    }

    [Fact]
    public void TheDiagramKeepsTheOrderOfItsSitesAndDrawsOnceForEach()
    {
        // The twin has the same seed and stays untouched, so it shows later how many numbers the
        // diagram has drawn.
        var (random, twin) = (new Shared.Randomness.Random(7), new Shared.Randomness.Random(7));
        // The third site repeats the first, so five sites make four regions, one in each quarter
        // of the 10 by 10 square.
        Vector2[] sites = [new(8, 8), new(2, 2), new(8, 8), new(2, 8), new(8, 2)];

        var voronoi = VoronoiConverter.Convert(new VoronoiDiagram(sites, new Vector2(10), random), Vector2.Zero);

        // Regions follow the first appearance of their sites, and the repeated one adds nothing.
        // The centre of the quarter around (8, 8) is (7.5, 7.5).
        Assert.Equal([new(7.5f), new(2.5f), new(2.5f, 7.5f), new(7.5f, 2.5f)], voronoi.Regions.Select(region => region.center2));
        // Quarters meet at a 3 by 3 lattice of vertices, with eight half sides on the border and
        // four edges inside.
        Assert.Equal((9, 12), (voronoi.Vertices.Count, voronoi.Edges.Count));
        // The fifth number of the twin is the next one here, so four were drawn: one for each
        // region, none for the duplicate.
        Assert.Equal(Enumerable.Range(0, 5).Select(_ => twin.Next()).ToList()[4], random.Next());
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void RoadsLeadFromTheEntranceIntoEverHarderRegions(int seed)
    {
        var ctx = Run(Valley(""" "is_connect_dead_ends": true """), seed, chunks: 14);
        var voronoi = ctx.Voronoi!;
        var tree = voronoi.Roads.FindAll(road => road.Type == RoadType.Tree);
        // A negative hardLevel marks a region that the tree of roads has not reached; the rest are
        // sorted from the entrance outwards.
        var reached = voronoi.Regions.Where(region => region.hardLevel >= 0)
            .OrderBy(region => (region.distToEntrance, region.hardLevel)).ToList();
        var entrance = Assert.Single(voronoi.Edges, edge => edge.Entrance == 1);

        // A tree that joins n regions has n - 1 roads; one more would close a loop and one fewer
        // would leave a region out.
        Assert.Equal(reached.Count - 1, tree.Count);
        // Each tree road gives two items, and the way in from the entrance gives the one left
        // over.
        Assert.Equal(2 * tree.Count + 1, ctx.Items("road").Count);
        // The nearest region has level 0, the next eight level 1, the seven after them level 2 and
        // the remainder level 3.
        Assert.Equal(reached.Select((_, k) => k == 0 ? 0 : k <= 8 ? 1 : k <= 15 ? 2 : 3), reached.Select(region => region.hardLevel));
        Assert.Same(reached[0], Assert.Single(entrance.regions));
        Assert.All(voronoi.Regions, region => Assert.NotEmpty(region.Roads));

        var (gate, last) = (Assert.Single(ctx.Items("entrance")), ctx.Items("road")[^1]);
        // The gate's X axis points from the middle of the entrance edge into the first region.
        AssertNear(Vector2.Normalize(reached[0].center - entrance.Center).ToV3(), Vector3.Transform(Vector3.UnitX, gate.Rotation));
        // The last road item is the way in: going its length along its own X axis ends at the
        // first region's road centre.
        AssertNear(reached[0].roadCenter.ToV3(), last.Postion + Vector3.Transform(Vector3.UnitX * last.Scale.X, last.Rotation));

        // These are the levels that the "deep" child allows, 2 to 3, and its noise layer places
        // exactly five trees in each such region.
        var deep = voronoi.Regions.FindAll(region => region.hardLevel >= 2);
        Assert.Equal(5 * deep.Count, ctx.Items("tree").Count);
        Assert.All(ctx.Items("tree"), item =>
            Assert.Contains(deep, region => GeometryFunctions.IsPointInConvexPolygon(region.Polygon, item.Postion.xz())));
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void ARiverRunsOutOfSightAndWallsKeepClearOfItAndOfTheRoads(int seed)
    {
        var ctx = Run(Valley(""" "river_chances": [1], "center_rocks_chance": 1 """), seed, chunks: 14);
        var edges = ctx.Voronoi!.Edges;
        var (river, bed) = (ctx.TempGenPoint["river"], edges.FindAll(edge => edge.River == 1));

        // The river follows its bed edges and two more stretches that carry its ends off the grid.
        // Each stretch gives two points, and one point closes the line.
        Assert.Equal(2 * (bed.Count + 2) + 1, river.Count);
        Assert.All([river[0], river[^1]], end => Assert.False(ctx.ObjectGrid.Tr.Contains(end.Pos)));
        // A layout may have no bridge, hence the empty fallback. A zero dot product means that the
        // bridge's X axis is at right angles to a river edge which a road crosses.
        Assert.All(ctx.TempGenPoint.GetValueOrDefault("river_bridges") ?? [], bridge => Assert.Contains(bed, edge =>
            edge.CrossedRoad != null && Math.Abs(
                Vector2.Dot(Vector3.Transform(Vector3.UnitX, bridge.Rot).xz(), edge.p1.p - edge.p0.p)) < 0.01f));

        // The group holds several walls in one list. A pair that starts at a LastPoint would join
        // two separate walls, so it is skipped; the middle of any other pair is the centre of a
        // walled edge.
        var points = ctx.TempGenPoint["walls"];
        var walls = points.Zip(points.Skip(1))
            .Where(pair => !pair.First.LastPoint).Select(pair => (pair.First.Pos + pair.Second.Pos).xz() / 2);
        var walled = edges.FindAll(edge => walls.Contains(edge.Center));
        Assert.NotEmpty(walled);
        // Both lists are filtered from the same edges, so they must agree in order as well as in
        // content.
        Assert.Equal(edges.FindAll(edge => edge.CenterRocks), walled);
        Assert.All(walled, edge => Assert.True(edge is { CrossedRoad: null, p0.AnyRiver: false, p1.AnyRiver: false }));
    }

    [Fact]
    public void LandmarksGoByPriorityAndExcludeEachOther()
    {
        // "late" is listed first but has priority 40, so "early" with 10 goes before it. Both
        // share exclusion group 5, so the first landmark placed bars the other two of its own
        // Count as well as all of "late". "limited" asks for nine and stops at its Limit of two.
        var ctx = Run(chunks: 14, tree: Valley($$"""
            "LandMarksGroups": [
              { "$for": { "group": [{ "priority": 40, "id": "late" }, { "priority": 10, "id": "early" }] },
                "Priority": "${group.priority}", "MinAttempts": 1,
                "LandMarks": [{ "SpawnChance": 1, "Count": 3, "voronoi_landmark_exlude_group": 5, "voronoi_landmark_biom": "deep",
                  "voronoi_restrictions": { "min_hard_level": 1, "max_hard_level": 1 },
                    "Node": { "components": [{{Item("${group.id}")}}] } }] },
              { "Priority": 5, "MinAttempts": 1, "ConstProperties": [{ "Key": "isle", "Value": "yes", "ExceptedPropertyResult": true }],
                "LandMarks": [{ "SpawnChance": 1, "Count": 3, "Node": { "components": [{{Item("on an isle")}}] } }] },
              { "Priority": 50, "MinAttempts": 1, "Limit": 2,
                "LandMarks": [{ "SpawnChance": 1, "Count": 9, "Node": { "components": [{{Item("limited")}}] } }] },
              { "Priority": 50, "MinAttempts": 1, "LandMarks": [{ "SpawnChance": 1, "Node": { "name": "giant", "size": [90, 1, 90] } }] }]
            """));

        Assert.Equal((1, 0, 2), (ctx.Items("early").Count, ctx.Items("late").Count, ctx.Items("limited").Count));
        // This group has the lowest priority number, yet its landmark needs the property "isle" to
        // be "yes", which nothing in the tree provides.
        Assert.Empty(ctx.Items("on an isle"));
        var home = Assert.Single(ctx.Voronoi!.Regions, region => region.Landmark?.VoronoiLandmarkExludeGroup == 5);
        // The landmark brings its biome along: "deep" by itself is restricted to levels 2 and 3,
        // but here it lies in a region of level 1.
        Assert.Equal((1, "deep"), (home.hardLevel, home.Biom?.Node.Name));
        Assert.Contains(ExpectedLog.Lines, line => line.StartsWith("lm isn't placed: lm:giant"));
    }

    [Fact]
    public void ALakeAmongLakesFailsItsLayoutButBarsNoPlayer()
    {
        var root = Valley(""" "lake_chance": 1 """);
        // Finds a seed whose layout really fails, instead of fixing one that a change in
        // generation could turn good. First throws if none of the 99 fails.
        var seed = Enumerable.Range(1, 99)
            .First(seed => Record.Exception(() => Run(root, seed, chunks: 16)) is LocationGenerationException);
        var test = new TestWorld(design: $$"""
            { "locations": { "mur_loc_farm_region_1_field__v11": { "gen_root_item": { "$with": {{root}}, "type": "normal" } } } }
            """);
        // Announced before the travel, because the failed attempt logs the error while the field
        // is being generated.
        ExpectedLog.Error("can't remove closed region");

        var field = test.Travel("home_to_field", seed);
        var layout = field.GenContext!.Result;
        test.Reload();

        // The field was generated with a seed other than the failing one, and the reload must
        // reproduce that same layout.
        Assert.NotEqual(seed, field.Seed);
        Assert.NotEmpty(layout.ItemsList);
        Assert.True(layout.EqualsForTest(test.Location.GenContext!.Result));
    }
}
