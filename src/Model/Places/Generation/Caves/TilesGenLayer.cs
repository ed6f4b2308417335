/*
 * Goes through the cave graph's vertices and stamps tiles around each one that passes the landmark
 * and rock filters. For each such vertex GetTiles settles the kinds and their counts, and
 * TryPlaceItem tries a kind at shuffled rotations and anchors until its count is used up or no
 * place is left. The graph and the cells come from the context, so a cave layer has to run first.
 * A stamp changes the cells at once, so earlier tiles decide where later ones fit.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Selection;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Dresses a cave vertex by vertex with tiles, wherever their patterns fit.</summary>
[TypeKey<GenNodeComponent>("tiles")]
public sealed class TilesGenLayer(RawNode descrNode, GenNode node) : GenLayer<TilesGenLayerChild>(descrNode, node)
{
    /// <summary>
    /// Counting down from -1 never meets the test for 0 in TryPlaceItem, so the kind is tried at
    /// all its anchors.
    /// </summary>
    private const int Unlimited = -1;

    /// <summary>Also dresses solid rock.</summary>
    public bool BlackSpace { get; } = descrNode.GetBool("black_space");

    /// <summary>When not empty, only vertices with one of these landmarks are dressed.</summary>
    public IReadOnlyList<string> LandMarks { get; } = descrNode.GetStringList("landmarks");

    public IReadOnlyList<string> AvoidLandMarks { get; } = descrNode.GetStringList("avoid_landmarks");

    /// <summary>How many kinds a vertex draws; when negative, every kind is stamped wherever it fits.</summary>
    public int Max { get; } = descrNode.GetInt("max");

    protected override void InnerPopulate(LocationGenContext ctx, LayerPose pose)
    {
        var graph = ctx.CaveGraph ?? throw new LocationGenerationException("tiles need a cave layer before them");
        List<Rotations> rotations = [.. Enum.GetValues<Rotations>()];
        foreach (var vertex in graph.VerticesEnumerable.Where(CheckCaveVertex))
        {
            ctx.CurrentCaveVertice = vertex;
            foreach (var (kind, count) in GetTiles(ctx))
                TryPlaceItem(ctx, vertex, kind, count, ctx.Random.Shuffle(rotations));
            ctx.CurrentCaveVertice = null;
        }
    }

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        if (LandMarks.Intersect(AvoidLandMarks).Any())
            ctx.LogWarning("`LandMarks` and `AvoidLandMarks` contain the same landmarks");
        if (ctx.CaveGenLayer is not { } cave)
        {
            ctx.LogError("no `CaveGenLayer` comes before this layer");
            return;
        }

        foreach (var (name, ids) in new[] { (nameof(LandMarks), LandMarks), (nameof(AvoidLandMarks), AvoidLandMarks) })
            foreach (var id in ids.Where(id => cave.FindLmById(id) == null))
                ctx.LogError($"`{name}` has a not-declared landmark `{id}`");
    }

    private static void TryPlaceItem(LocationGenContext ctx, CaveVertex v, TilesGenLayerChild kind, int count, List<Rotations> rotations)
    {
        // Anchors are computed anew for each rotation, because a quarter turn swaps the tile's
        // width and height.
        foreach (var r in rotations.Where(r => kind.Node.Rotations.HasFlag(r)))
            foreach (var (x, y) in ctx.Random.Shuffle(GetAnchors(ctx.RequireCaveCells(), v, CaveCellAutomate.GetSize(kind.Node, r))))
            {
                if (!kind.Node.CanPlaceAsTile(ctx, r, x, y, kind.AvoidRepetitionRadius))
                    continue;

                kind.Node.PlaceAsTile(ctx, r, x, y);
                // The count runs on across rotations; it is a total for the vertex, not one for
                // each turn.
                if (--count == 0)
                    return;
            }
    }

    /// <summary>The places at which a tile overlaps the inside of the vertex's block and stays within the grid.</summary>
    private static List<(int X, int Y)> GetAnchors(CaveCellAutomate cave, CaveVertex v, (int X, int Y) size)
    {
        const int block = CaveCellAutomate.CellsPerVertex;
        List<(int X, int Y)> anchors = [];
        // The lowest anchor puts the tile's last cell on the block's second cell, the highest puts
        // its first cell on the block's last. A tile 3 wide at vertex 1 thus starts at block - 1
        // and reaches block + 1; at vertex 0 the -1 is raised to 0. The list is empty when the
        // tile is larger than the grid.
        for (var x = Math.Max(0, block * v.X + 2 - size.X); x <= Math.Min(cave.CellSizeX - size.X, block * (v.X + 1) - 1); x++)
            for (var y = Math.Max(0, block * v.Y + 2 - size.Y); y <= Math.Min(cave.CellSizeY - size.Y, block * (v.Y + 1) - 1); y++)
                anchors.Add((x, y));
        return anchors;
    }

    private bool CheckCaveVertex(CaveVertex v) =>
        (BlackSpace || v.IsDug) && (LandMarks.Count == 0 || LandMarks.Contains(v.LandMark)) && !AvoidLandMarks.Contains(v.LandMark);

    private List<(TilesGenLayerChild Kind, int Count)> GetTiles(LocationGenContext ctx)
    {
        // This branch takes the kinds in their listed order and ignores their Chance, Min and Max.
        if (Max < 0)
            return [.. Children.Select(kind => (kind, Unlimited))];

        List<(TilesGenLayerChild Kind, int Count)> pool = [];
        var kinds = ctx.Shuffled(Children);
        while (pool.Count < Max && kinds.Count > 0)
        {
            // Weighted draw: with chances 1 and 3 and a random value of 0.5 the target is 2, which
            // the running sum passes at the second kind.
            var (target, sum) = (ctx.Random.value * kinds.Sum(kind => kind.Chance), 0f);
            // A target of 0 would otherwise pick a kind without weight. When just such kinds are
            // left, nothing is found and the pool stays short of Max.
            if (kinds.Find(kind => kind.Chance > 0 && target <= (sum += kind.Chance)) is not { } drawn)
                break;

            // Removed even if its count comes out as 0, so no kind is drawn twice and the loop
            // must end. A count of 0 takes up none of the Max places.
            kinds.Remove(drawn);
            if (ctx.Random.Range(drawn.Min, drawn.Max + 1) is >= 1 and var count)
                pool.Add((drawn, count));
        }

        // Heavy kinds tend to be drawn early; without this shuffle they would also get the first
        // choice of free cells.
        return ctx.Random.Shuffle(pool);
    }
}
