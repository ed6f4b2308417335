/*
 * Runs the cave generator on small JSON trees and checks the graph of chunks, the map of tiles and
 * the items that come out. Cave builds such a tree: it digs the paths of Drift, adds the given
 * keys to the cave component and lets further tile rules follow. Run turns the tree into a
 * context, which holds the graph, the cell map and the placed items. The expected counts rest on
 * the eight chunks that Drift digs, on chunks of five tiles a side and on tiles two units wide.
 */
using System.Numerics;
using Murvel.Model.Places;
using static Murvel.Model.Tests.Places.Trees;

namespace Murvel.Model.Tests.Places;

public sealed class CaveTests
{
    /// <summary>
    /// The first path digs two chunks, an entrance and a hall. Each of the three that follow has a
    /// length of 3 but starts in a chunk already dug, a hall or a fork, and so adds two. That makes
    /// 2 + 3 * 2 = 8 chunks.
    /// </summary>
    private const string Drift = """
        { "End_DistToBorder": 1, "MinPathLength": 2, "MaxPathLength": 2, "StartVertexMarker": "entr", "EndVertexMarker": "hall" },
        { "$for": { "n": "1..3" }, "Start_DistToBorder": -1, "Start_VertexMarker": ["hall", "fork"], "End_DistToBorder": -1,
          "MinDistToBorder": 1,
          "MinPathLength": 3, "MaxPathLength": 3, "CorridorMarker": "fork" }
        """;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EveryDugChunkCanBeWalkedToAndRailsRunToTheDeepest(int seed)
    {
        // The wall chances put obstacles inside the chunks, so that being reachable is more than a
        // matter of joined chunks.
        var ctx = Run(
            Cave(""" "Rails": true, "CrossWallChance": 1, "CorridorWallChance": 0.6, "DeadEndWallChance": 0.6 """), seed, chunks: 8);
        var (cells, dug) = (ctx.CaveCellAutomate!, ctx.CaveGraph!.VerticesEnumerable.FindAll(vertex => vertex.IsDug));
        var entrance = Assert.Single(dug, vertex => vertex.HardLevel == 0);

        // Spreads from the middle of the entrance to the four neighbours of each tile, through
        // whatever isn't wall. A chunk counts as reachable when its middle is among the tiles
        // found.
        var open = Graphs.Spread([Middle(entrance)], cell =>
            new (int X, int Y)[] { (cell.X + 1, cell.Y), (cell.X - 1, cell.Y), (cell.X, cell.Y + 1), (cell.X, cell.Y - 1) }
                .Where(next => !cells.IsWall(next.X, next.Y)));

        Assert.Equal(8, dug.Count);
        Assert.Empty(dug.Select(Middle).Except(open.Select(cell => cell.Node)));
        var depth = dug.Max(vertex => vertex.DistToEntr);
        // Exactly one chunk with rails at each distance from 0 to the greatest means a single line
        // without branches.
        Assert.Equal(Enumerable.Range(0, depth + 1), dug.Where(vertex => vertex.Rails).Select(vertex => vertex.DistToEntr).Order());
        // The middles of neighbouring chunks lie five tiles apart, and the line includes both its
        // ends: a depth of 3 gives 5 * 3 + 1 = 16 tiles.
        Assert.Equal(5 * depth + 1, cells.Tiles.Cast<int>().Count(tile => (tile & CaveGenLayer.RailsBit) != 0));
        // A tile has a wall colour if and only if it is a wall.
        Assert.All(
            cells.Tiles.Cast<int>(), tile => Assert.Equal((tile & CaveGenLayer.WallBit) != 0, (tile & CaveGenLayer.WallColorBits) != 0));

        static (int X, int Y) Middle(CaveVertex vertex) => CaveCellAutomate.CaveGraph2TileMap(vertex.X, vertex.Y);
    }

    [Fact]
    public void ATileIsTurnedSoThatItsPatternMeetsTheRock()
    {
        // Rock on its left, open ground on its right; only the chunks with the landmark get one.
        var ctx = Run(chunks: 8, tree: Cave(
            """
            "landmark_groups": [{ "min_amount": 2, "max_amount": 2, "landmarks": [
              { "landmark_id": "nook", "hard_level": -1, "dead_end": 1, "MinAmount": 5, "MaxAmount": 5 }] }]
            """,
            $$"""
            { "components": [{ "type": "place_ch" }, { "type": "tiles", "max": -1, "landmarks": ["nook"] }], "items": [
              { "rotations": 15, "tiles_match_width": 2, "tiles_match": [1, 0], "tiles_match_mask": [1, 3], "tiles_replace": [0, 2],
                "TilesReplaceMask": [0, 2],
                "components": [{ "type": "tiles_ch", "avoid_repetition_radius": 1 }, {{Item("torch")}}] }] }
            """));
        var (cells, nooks) = (ctx.CaveCellAutomate!, ctx.CaveGraph!.VerticesEnumerable.FindAll(vertex => vertex.LandMark == "nook"));

        // The landmark asks for five places, but its group allows only two, and both must be dead
        // ends.
        Assert.Equal([true, true], nooks.Select(vertex => vertex.DeadEnd));
        Assert.InRange(ctx.Items().DistinctBy(item => item.Rotation).Count(), 3, 4);
        Assert.All(ctx.Items(), torch =>
        {
            // The pattern is two tiles wide and the torch sits on the line between them. One unit
            // along its turned X axis, half a tile, therefore leads to the middle of either tile.
            var axis = Vector3.Transform(Vector3.UnitX, torch.Rotation);
            // The rock keeps its 1. The open tile matched as 0 and was then given the 2 by the
            // replacement.
            Assert.Equal((1, 2), (TileAt(torch.Postion - axis) & 3, TileAt(torch.Postion + axis) & 3));
            Assert.Contains(nooks, vertex => Vector3.Distance(vertex.WorldPos, torch.Postion) < 6);
            // Neighbouring tiles are 2 units apart, or about 2.83 across a corner. Finding just
            // the torch itself within 3 thus shows that no neighbouring tile has one, as the
            // radius of 1 demands.
            Assert.Single(ctx.Items(), other => Vector3.Distance(Spot(other), Spot(torch)) < 3);
        });

        // Tiles are two units wide and the world's origin lies at tile 20, the middle of 8 * 5 =
        // 40. Rounding takes up the small errors that the rotation leaves.
        int TileAt(Vector3 position) => cells.Tiles[(int)MathF.Round(position.X / 2 + 20), (int)MathF.Round(position.Z / 2 + 20)];

        // The open tile in front of the torch.
        static Vector3 Spot(ItemGenResult torch) => torch.Postion + Vector3.Transform(Vector3.UnitX, torch.Rotation);
    }

    [Fact]
    public void SpecialPlacesWhoseConditionsDoNotHoldAreNowhere()
    {
        // The -1 values lift the limits on where a place may lie, so that only the requirements
        // and properties decide.
        const string Anywhere =
            """ "MinAmount": 2, "MaxAmount": 2, "hard_level": -1, "cross": -1, "dead_end": -1, "Corridor": -1, "rails": -1 """;
        // There would be room for all four kinds with two places each. Two kinds expect the
        // opposite of what Thawed sets, so 4 of the 8 places stay unused.
        var ctx = Run(chunks: 8, set: Thawed, tree: Cave($$"""
            "landmark_groups": [{ "min_amount": 8, "max_amount": 8, "landmarks": [
              { "landmark_id": "spring", "Requirements": [{ "requirement_id": "thaw", "ExceptedRequirementResult": true }], {{Anywhere}} },
              { "landmark_id": "icicle", "Requirements": [{ "requirement_id": "thaw", "ExceptedRequirementResult": false }], {{Anywhere}} },
              { "landmark_id": "beach", "ConstProperties": [{ "Key": "isle", "Value": "yes", "ExceptedPropertyResult": true }], {{Anywhere}} },
              { "landmark_id": "burrow", "ConstProperties": [{ "Key": "isle", "Value": "yes", "ExceptedPropertyResult": false }], {{Anywhere}} }] }]
            """));

        Assert.Equal(
            ["beach", "beach", "spring", "spring"],
            ctx.CaveGraph!.VerticesEnumerable.Select(vertex => vertex.LandMark).Where(id => !string.IsNullOrEmpty(id)).Order());

        static void Thawed(GenConditionValues conditions)
        {
            conditions.SetRequirements(["thaw"]);
            conditions.SetLocationConstProperties([new("isle", "yes")]);
        }
    }

    [Fact]
    public void SquaresThatOneTileHasMarkedDecideWhereTheNextFits()
    {
        // A bench of two squares marks its head and its foot; a pillow of one square asks for a head. Neither looks at the cells.
        var ctx = Run(chunks: 8, tree: Cave(""" "Rails": false """, $$"""
            { "components": [{ "type": "place_ch" }, { "type": "tiles", "max": 1 }], "items": [
              { "rotations": 15, {{AnyCells(3, 2)}},
                "TilesMatchMC": [0, 0], "TilesMatchMaskMC": [3, 3], "TilesReplaceMC": [1, 2], "TilesReplaceMaskMC": [3, 3],
                "components": [{ "type": "tiles_ch", "min": 3, "max": 3, "chance": 1 }, {{Item("bench")}}] }] },
            { "components": [{ "type": "place_ch" }, { "type": "tiles", "max": -1, "black_space": true }], "items": [
              { "rotations": 1, {{AnyCells(2, 2)}},
                "TilesMatchMC": [1], "TilesMatchMaskMC": [7], "TilesReplaceMC": [4], "TilesReplaceMaskMC": [4],
                "components": [{ "type": "tiles_ch" }, {{Item("pillow")}}] }] }
            """));
        var (benches, pillows) = (ctx.Items("bench"), ctx.Items("pillow"));

        // Three benches in each of the eight chunks make 24. The pillows have no upper limit and
        // still come to 24, because each needs a head of its own.
        Assert.Equal((24, 24, 4), (benches.Count, pillows.Count, benches.DistinctBy(bench => bench.Rotation).Count()));
        // A foot keeps its 2. A head starts as 1 and gets the 4 from its pillow, which makes 5;
        // the mask of 7 sees that 4, so a second pillow no longer fits there.
        Assert.Equal(
            [(2, 24), (5, 24)],
            ctx.CaveCellAutomate!.TilesMarchingCubes.Cast<int>().Where(bits => bits != 0).Order().CountBy(bits => bits)
                .Select(count => (count.Key, count.Value)));
        // The bench's position is its middle, and its head lies one unit back along its own X
        // axis.
        var heads = benches.Select(bench => bench.Postion - Vector3.Transform(Vector3.UnitX, bench.Rotation));
        Assert.All(heads, head => Assert.Single(pillows, pillow => ItemGenResult.Approximately(pillow.Postion, head)));

        // Masks of zeros accept any cell and change none, which leaves the decision to the
        // squares. Squares lie between cells, so there is one fewer each way: 3 by 2 cells have
        // two squares, and 2 by 2 cells have one.
        static string AnyCells(int width, int height) =>
            $""" "IsMC": true, "tiles_match_width": {width}, """ + string.Join(
                ", ",
                new[] { "tiles_match", "tiles_match_mask", "tiles_replace", "TilesReplaceMask" }
                    .Select(key => $"\"{key}\": [{string.Join(", ", new int[width * height])}]"));
    }

    [Fact]
    public void APathThatCannotBeDugIsLeftOutWithAWarning()
    {
        // Drift's first path has the same length and ends at a distance of 1 from the border; this
        // one asks for 2, which can't be met.
        var ctx = Run("""
            { "components": [{ "type": "cave",
              "CreatePathArgses": [{ "Comment": "far", "End_DistToBorder": 2, "MinPathLength": 2, "MaxPathLength": 2 }] }] }
            """);

        // The failure doesn't stop the run: the graph is there with nothing dug, and the warning
        // carries the path's Comment to tell which one it was.
        Assert.DoesNotContain(ctx.CaveGraph!.VerticesEnumerable, vertex => vertex.IsDug);
        Assert.Contains(ExpectedLog.Lines, line => line.StartsWith("CreatePath: failed! Comment:far"));
    }

    /// <summary>
    /// The keys are bare JSON properties without braces, as they go straight into the cave
    /// component. The tile rules come after the cave because they match the cells it has dug.
    /// Without any, the list ends in a comma, which the reader of the tree has to accept.
    /// </summary>
    private static string Cave(string keys, string tiles = "") => $$"""
        { "components": [{ "type": "place" }], "items": [
          { "components": [{ "type": "place_ch" }, { "type": "cave", "CreatePathArgses": [{{Drift}}], {{keys}} }] }, {{tiles}} ] }
        """;
}
