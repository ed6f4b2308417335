/*
 * Feeds small JSON trees to the generator and checks where each kind of layer puts its items. Run,
 * Build, Item and the run modes come from Trees; a test either runs its tree at once or builds it
 * first to run the same root twice. The two runs differ in kind: a normal run decides conditions
 * and picks by itself, while one in PlacerMode gives the items under a placer manager, each with
 * the instructions recorded in its PlacingGenResult. Several tests hold these two outcomes against
 * each other.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using static Murvel.Model.Tests.Places.Trees;

namespace Murvel.Model.Tests.Places;

public sealed class LayerTests
{
    [Fact]
    public void APlaceLayerTurnsItsChildrenWithItAndSkipsThoseWithoutRoom()
    {
        var ctx = Run($$"""
            { "components": [{ "type": "place" }], "items": [{
              "position": [10, 0],
                "components": [{ "type": "place_ch", "rotation": [0, 90, 0] }, { "type": "place", "check_free_space": true }],
              "items": [
                { "$for": { "n": "1..2" }, "position": [3, 0], "size": [2, 2, 2], "write_in_object_grid": true,
                  "components": [{ "type": "place_ch" }, {{Item("a")}}] },
                { "position": [0, 5],
                  "components": [{ "type": "place_ch", "rotation": [0, 30, 0], "generation_id": "fixed" }, {{Item("b")}}] },
                { "position": [0, -5], "components": [{ "type": "place_ch" }, {{Item("c")}}] }] }] }
            """);

        // The second copy of "a" wants the cells that the first wrote into the object grid, so
        // check_free_space drops it. Neither that copy nor the item with a fixed id uses up a
        // number, hence 2 for "c".
        Assert.Equal(["1", "fixed", "2"], ctx.Items().Select(item => item.GenerationId));
        // The parent stands at (10, 0, 0) and is turned 90 degrees about Y, which takes the
        // child's offset (3, 0, 0) to (0, 0, -3). Angles add up in the same way: 90 + 30 = 120 for
        // "b".
        AssertNear(new Vector3(10, 0, -3), ctx.Items("a")[0].Postion);
        AssertNear(new Vector3(0, 120, 0), Euler.ToAngles(ctx.Result.Items["fixed"].Rotation));
    }

    [Fact]
    public void AReferenceCopiesItsTargetButNotItsRole()
    {
        var node = Build(
            """
            { "type": "reference", "target_node": "rock", "name": "mine", "landmark_id": "other", "components": [{ "type": "place_ch" }] }
            """,
            $$"""
            { "any key": { "name": "rock", "size": [3, 1, 4], "position": [1, 1], "is_river": true, "placer_manager_id": "pm",
              "landmark_id": "lm",
              "components": [{{Item("a")}}] } }
            """);

        // The target is found by its name, not by its key. MaxSize is the diagonal over X and Z of
        // the copied size, the root of 3 * 3 + 4 * 4 = 5; the target's position and river flag
        // stay behind.
        Assert.Equal(("mine", 5f, Vector3.Zero, false), (node.Name, node.MaxSize, node.Position, node.IsRiver));
        // What the reference sets itself wins, as with "other" over "lm"; what it leaves out comes
        // from the target.
        Assert.Equal(("pm", "other"), (node.PlacerManagerId, node.LandmarkId));
        // The target's components come first and the reference's own are appended.
        Assert.Equal([typeof(GenItem), typeof(PlaceGenLayerChild)], node.Components.Select(component => component.GetType()));
    }

    [Fact]
    public void AReferenceLayerPlacesTheNamedNodeWhereItStands()
    {
        var ctx = Run($$"""
            { "components": [{ "type": "place" }], "items": [
              { "name": "shared", "components": [{{Item("a")}}] },
              { "$for": { "x": [-4, 9] }, "position": ["${x}", 2],
                "components": [{ "type": "place_ch" }, { "type": "ref", "layer_name": "shared" }] }] }
            """);

        // "shared" has no place_ch and so yields nothing where it is declared; the two items come
        // from the nodes that refer to it, each at its own position.
        Assert.Equal([new(-4, 0, 2), new(9, 0, 2)], ctx.Items().Select(item => item.Postion));
    }

    /// <summary>
    /// A condition holds when the outcome equals the expected one, and a requirement without an
    /// expected result expects false. That is why "met" alone fails and "unmet" alone holds.
    /// </summary>
    [Theory]
    [InlineData(""" "requirement_id": "met", "excepted_requirement_result": true """, true)]
    [InlineData(""" "requirement_id": "met" """, false)]
    [InlineData(""" "requirement_id": "unmet" """, true)]
    [InlineData(""" "ConstProperties": [{ "Key": "k", "Value": "of the weather", "ExceptedPropertyResult": true }] """, true)]
    [InlineData(""" "ConstProperties": [{ "Key": "k", "Value": "of the place" }] """, false)]
    public void ALayerObeysItsConditionsOrLeavesThemToTheLivePopulation(string condition, bool holds)
    {
        var tree = $$"""
            { "placer_manager_id": "pm", "components": [{ "type": "place", {{condition}} }],
              "items": [{ "components": [{ "type": "place_ch" }, {{Item("a")}}] }] }
            """;

        var normal = Run(tree, set: Circumstances);
        var recorded = Assert.Single(Run(tree, set: PlacerMode).Items());

        Assert.Equal(holds ? 1 : 0, normal.Items().Count);
        // The placer run gives the item whether or not the condition holds and records the
        // condition with it. Checking that record against the values of the normal run must lead
        // to the same answer as the normal run did.
        Assert.Equal(holds, normal.Conditions.Check(recorded.PlacingGenResult!));

        static void Circumstances(GenConditionValues conditions)
        {
            conditions.SetRequirements(new Dictionary<string, bool> { ["met"] = true, ["unmet"] = false });
            conditions.SetLocationConstProperties([new("k", "of the place")]);
            conditions.SetWeatherConstProperties([new("k", "of the weather")]);
        }
    }

    [Fact]
    public void TheTwoRunsOfALiveLocationShareItsItemsOut()
    {
        var root = Build($$"""
            { "components": [{ "type": "place" }], "items": [
              { "position": [-5, 0], "components": [{ "type": "place_ch" }, {{Item("fixed")}}] },
              { "size": [4, 1, 4], "write_in_object_grid": true, "placer_manager_id": "pm", "landmark_id": "lm",
                "components": [{ "type": "place_ch" }, {{Item("live")}}] }] }
            """);

        var normal = Run(root, set: conditions => conditions.SetGeneratePlacers(false, true));
        var live = Assert.Single(Run(root, set: PlacerMode).Items());

        Assert.Equal(("fixed", "live"), (Assert.Single(normal.Items()).GenItem.ItemId, live.GenItem.ItemId));
        // The normal run leaves the live item out but keeps its 4 by 4 cells taken, so nothing
        // else can be placed at the origin where it will stand.
        Assert.False(root.CanPlace(normal, Vector3.One, Vector3.Zero, Quaternion.Identity, ObjectSimpleGrid.Occupied));
        // The list pattern fixes both the number of instructions and their order: grid, placer
        // manager, landmark.
        Assert.True(live.PlacingGenResult!.Instructions is
            [{ ObjectGridPlaceItem.Size.X: 4 }, { PlacerManagerItem.PlacerManagerId: "pm" }, { LandmarkItem.LandmarkId: "lm" }]);
    }

    [Theory]
    [InlineData(true, "PlacingInstructions not found")]
    [InlineData(false, null)]
    public void OnlyTheToolsMindAnInstructionThatIsRemovedTwice(bool isStrict, string? error)
    {
        var path = new PlacingPath(isStrict);
        var point = path.AddInstruction(new UniquePointItem());
        path.RemoveInstruction(point);

        Assert.Equal(error, Record.Exception(() => path.RemoveInstruction(point))?.Message);
    }

    [Fact]
    public void AnInnerPlacerManagerIsAnErrorAndEndsTheOuterOne()
    {
        ExpectedLog.Error("recursive PushPlacerManagerItem 'inner' over current 'outer' in test/root:PlaceGenLayer/nested");
        var ctx = Run(set: PlacerMode, tree: $$"""
            { "name": "root", "placer_manager_id": "outer", "components": [{ "type": "place" }], "items": [
              { "name": "nested", "placer_manager_id": "inner", "components": [{ "type": "place_ch" }, {{Item("a")}}] },
              { "components": [{ "type": "place_ch" }, {{Item("b")}}] }] }
            """);

        // Leaving "nested" ends the outer manager as well, so "b", which comes after it, no longer
        // counts as live and is missing from this run. Only "a" remains, under the inner manager.
        Assert.Equal("inner", Assert.Single(ctx.Items()).PlacingGenResult!.PlacerManagerItem!.PlacerManagerId);
    }

    /// <summary>
    /// The spots are given outright or gathered from the "marks" group. The group is filled by the
    /// children listed first, so they must stay ahead of the points layer.
    /// </summary>
    [Theory]
    [InlineData(""" "points": [[3, 90, 4], [6, 0, 4], [9, 0, 4], [99, 0, 0]] """)]
    [InlineData(""" "points_group": "marks" """)]
    public void APointsLayerFillsSpotsOnceOrRecordsEveryKindOnEach(string spots)
    {
        var root = Build($$"""
            { "components": [{ "type": "place" }], "items": [
              { "$for": { "x": [3, 6, 9, 99] }, "position": ["${x}", 4],
                "components": [{ "type": "place_ch" }, { "type": "tmp_point", "group": "marks" }] },
              { "placer_manager_id": "pm",
                "components": [{ "type": "place_ch" },
                  { "type": "points", {{spots}}, "max_items_min": 9, "max_items_max": 9, "skip_points_out_obj_grid": true }],
                "items": [
                  { "components": [{ "type": "points_ch", "weight": 1 }, {{Item("common")}}] },
                  { "components": [{ "type": "points_ch", "weight": 50, "unique_item": true }, {{Item("unique")}}] },
                  { "components": [{ "type": "points_ch" }, {{Item("never")}}] }] }] }
            """);

        // Nine items are asked for, but the spot at 99 is outside the object grid, which leaves
        // three. "never" has no weight and can't be drawn; "unique" is likely at 50 to 1, yet may
        // appear once at most.
        var normal = Run(root, seed: 4);
        var byPoint = Run(root, set: PlacerMode).Items()
            .GroupBy(item => item.PlacingGenResult!.Instructions.Single(step => step.UniquePointItem != null).UniquePointItem);

        Assert.Equal([3, 6, 9], normal.Items().Select(item => item.Postion.X).Order());
        Assert.InRange(normal.Items("unique").Count, 0, 1);
        // The placer run makes no draw: each spot lists every kind that has a weight, and the
        // shared UniquePointItem marks them as rivals for that one spot.
        Assert.Equal(
            ["common unique", "common unique", "common unique"],
            byPoint.Select(at => string.Join(" ", at.Select(item => item.GenItem.ItemId))));
    }

    [Fact]
    public void AScatterKeepsToItsZonesAndFillsThemWithoutOverlap()
    {
        // The two zones share a strip, whose cells must not be handed out twice.
        var items = Run($$"""
            { "components": [{ "type": "noise", "max_items_min": 900, "max_items_max": 900,
                "include_zones": [[0, 0, 10, 10], [6, 0, 10, 10]], "exclude_zones": [[0, 0, 4, 4]] }],
              "items": [{ "size": [1, 1, 1], "is_sphere": true, "write_in_object_grid": true,
                "components": [{ "type": "noise_ch", "weight": 1, "min_max_scale": [0.9, 0.9] }, {{Item("a")}}] }] }
            """).Items();

        var cells = items.ConvertAll(item => (X: MathF.Floor(item.Postion.X), Z: MathF.Floor(item.Postion.Z)));
        // The zones are given by centre and size, so they span X from -5 to 5 and from 1 to 11,
        // together 16 by 10 cells. The excluded square takes 16 of these 160, leaving 144; the 900
        // items asked for are more than enough to fill them all.
        Assert.Equal(16 * 10 - 4 * 4, cells.Count);
        Assert.Distinct(cells);
        Assert.All(
            cells, cell => Assert.True(cell is { X: >= -5 and < 11, Z: >= -5 and < 5 } and not { X: >= -2 and < 2, Z: >= -2 and < 2 }));
    }

    [Fact]
    public void CellsThatAnEarlierScatterListedDoNotDisturbTheNext()
    {
        // The second layer's pieces reach over the edge of its zone, into cells that still hold their numbers from the first.
        var ctx = Run($$"""
            { "components": [{ "type": "place" }], "items": [
              { "components": [{ "type": "place_ch" },
                { "type": "noise", "max_items_min": 1, "max_items_max": 1, "include_zones": [[0, 0, 12, 12]] }],
                "items": [{ "components": [{ "type": "noise_ch", "weight": 1 }] }] },
              { "components": [{ "type": "place_ch" },
                { "type": "noise", "max_items_min": 400, "max_items_max": 400, "include_zones": [[0, 0, 8, 8]] }],
                "items": [
                  { "size": [3, 1, 3], "write_in_object_grid": true, "components": [{ "type": "noise_ch", "weight": 1 }] },
                  { "size": [0.9, 1, 1], "is_sphere": true, "write_in_object_grid": true,
                    "components": [{ "type": "noise_ch", "weight": 1 }] }] }] }
            """);

        // The second zone runs from -4 to 4, which is cells 16 to 23 with the middle of the grid
        // at index 20. The 400 tries include small pieces that fit into any gap the large ones
        // leave, so a free cell here means that the list of cells went wrong.
        Assert.All(
            from x in Enumerable.Range(16, 8) from y in Enumerable.Range(16, 8) select ctx.ObjectGrid.FreeSpace[x, y],
            value => Assert.Equal(ObjectSimpleGrid.Occupied, value));
    }

    [Theory]
    [InlineData(false, 0.7f)]
    [InlineData(true, 0.8f)]
    public void ARowFollowsItsLine(bool isCentred, float first)
    {
        var row = Line("[2, 1, 2]", $"\"center\": {(isCentred ? "true" : "false")}", length: 10).Items();

        // Each piece takes 0.7 of its size, 2 * 0.7 = 1.4, so seven fit into 10 and 0.2 is left
        // over. The first centre lies half a step in, at 0.7; centring adds half of the rest and
        // makes it 0.8.
        Assert.Equal(7, row.Count);
        foreach (var (index, item) in row.Index())
        {
            AssertNear(new Vector3(0, 0, first + 1.4f * index), item.Postion);
            AssertNear(Vector3.UnitZ, Vector3.Transform(Vector3.UnitX, item.Rotation));
        }
    }

    [Fact]
    public void ATurnedPieceTakesTheLengthOfItsAngleInDegrees()
    {
        var row = Line("[4, 1, 1]", "\"random_angle\": true", length: 60).Items();

        var start = 0f;
        foreach (var item in row.SkipLast(1))
        {
            var axis = Vector3.Transform(Vector3.UnitX, item.Rotation);
            // The expected step is worked out again from the item's final rotation: 2.8 if its X
            // axis lies across the line, 0.7 if it lies along it. Reading the drawn angle in the
            // wrong unit would shift the centres checked below.
            var step = 0.7f * Math.Max(4 * Math.Abs(axis.X), Math.Abs(axis.Z));
            Assert.Equal(start + step / 2, item.Postion.Z, 0.01f);
            start += step;
        }

        // By now start is where the last piece begins. No step exceeds 2.8, so a row that is used
        // up, but not overrun, must have come this far.
        Assert.InRange(start, 54, 60);
    }

    /// <summary>
    /// A step taken from a depth of zero would never reach the end of the line. At most 200 pieces
    /// over a length of 10 demands an average step of about 0.05 or more.
    /// </summary>
    [Fact]
    public void APieceWithoutDepthStillUsesItsLineUp() =>
        Assert.InRange(Line("[1, 1, 0]", "\"center\": false", length: 10).Items().Count, 1, 200);

    [Fact]
    public void ALakeGivesPointsOnItsShoreThatFaceItsMiddle()
    {
        // The shore has a radius of 4.5 and a point every 22.5 degrees, while the deep disc lies 6
        // to the side with a radius of 5. The squared distance between them, 56.25 - 54 *
        // cos(angle), is below 25 up to about 54 degrees, which drops the points at 0, 22.5 and 45
        // on both sides.
        var groups = Run("""
            { "components": [{ "type": "place" }], "items": [
              { "$for": { "x": [0, 6] }, "position": ["${x}", 0],
                "components": [{ "type": "place_ch", "scale": [10, 10, 10] },
                  { "type": "tmp_point", "group": "${x == 0 ? 'lakeSegmentNormal' : 'lakeSegmentDeep'}" }] },
              { "components": [{ "type": "place_ch" }, { "type": "lake_tmp_points" }] }] }
            """).TempGenPoint;

        // Five of the sixteen lie in the deep disc.
        Assert.Equal(11, groups["lakeEdgeDecor"].Count);
        Assert.All(
            groups["lakeEdgeDecor"], point => AssertNear(Vector3.Zero, point.Pos + Vector3.Transform(4.5f * Vector3.UnitZ, point.Rot)));
        // The three groups share out the 11 shore points by direction: 4 + 2 + 5.
        Assert.Equal(
            (4, 2, 5), (groups["lakeEdgeDecorBefore"].Count, groups["lakeEdgeDecorAfter"].Count, groups["lakeEdgeDecorLeftRight"].Count));
        Assert.Equal(Vector3.Zero, Assert.Single(groups["lakeInsideDecorBig"]).Pos);
    }

    /// <summary>
    /// The first point is doubled on purpose of the check: a segment without length must neither
    /// add a piece nor spoil the direction.
    /// </summary>
    private static LocationGenContext Line(string size, string option, int length) => Run($$"""
        { "components": [{ "type": "along_line", "points": [[0, 0, 0], [0, 0, 0], [0, 0, {{length}}]], {{option}} }],
          "items": [{ "size": {{size}}, "components": [{ "type": "along_line_ch" }, {{Item("a")}}] }] }
        """);
}
