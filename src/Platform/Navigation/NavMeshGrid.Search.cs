using System.Numerics;

namespace Murvel.Platform.Navigation;

/// <content>Finds the ground near a point, and tells which ground hangs together.</content>
internal sealed partial class NavMeshGrid
{
    // A region's far edges belong to the next cells, so points on it stay this many metres inside.
    private const float Inset = 1e-3f;

    private readonly Stack<NavMeshRegion> _flood = new();
    private int _lastIsland;
    private int _firstValidIsland = 1;

    /// <summary>A number that all regions share between which one can walk. Worked out when first asked for after a rebuild.</summary>
    public int IslandOf(NavMeshRegion region)
    {
        if (region.Island >= _firstValidIsland)
            return region.Island;
        region.Island = ++_lastIsland;
        _flood.Push(region);
        while (_flood.TryPop(out var reached))
        {
            foreach (var portal in PortalsOf(reached))
            {
                if (portal.To.Island == _lastIsland)
                    continue;
                portal.To.Island = _lastIsland;
                _flood.Push(portal.To);
            }
        }
        return _lastIsland;
    }

    /// <summary>The point where paths may go that is nearest to another, if there is one within a distance.</summary>
    /// <param name="island">Looks only at this one, unless it is 0.</param>
    public (NavMeshRegion Region, Vector3 Point)? Nearest(Vector3 point, float distance, int areas, int island = 0)
    {
        var search = new NearestSearch(this, point, distance, areas, island);
        var (cellX, cellZ) = (CellOf(point.X, origin.X), CellOf(point.Z, origin.Y));
        if (Find(cellX, cellZ, point.Y, settings.StepHeight, onPath: true).Region is { } below)
        {
            search.Consider(below);
            if (search.Distance < 0.01f)
                return search.Best;
        }

        // Ring by ring, until a ring is farther away than what was found.
        var (x, z) = (Math.Clamp(cellX / NavMeshTile.Width, 0, columns - 1), Math.Clamp(cellZ / NavMeshTile.Width, 0, rows - 1));
        var size = NavMeshTile.Width * settings.CellSize;
        for (var ring = 0; ring < Math.Max(columns, rows) && (ring - 1) * size <= search.Distance; ring++)
        {
            for (var row = -ring; row <= ring; row++)
            {
                for (var column = -ring; column <= ring; column += Math.Abs(row) == ring ? 1 : 2 * ring)
                    search.Consider(this[x + column, z + row]);
            }
        }
        return search.Best;
    }

    private struct NearestSearch(NavMeshGrid grid, Vector3 point, float distance, int areas, int island)
    {
        private readonly Vector2 _flat = new(point.X, point.Z);

        public float Distance { get; private set; } = distance;

        public (NavMeshRegion, Vector3)? Best { get; private set; }

        public void Consider(NavMeshTile? tile)
        {
            if (tile is null)
                return;
            var (x, z) = (tile.X * NavMeshTile.Width, tile.Z * NavMeshTile.Width);
            if (Vector2.Distance(Inside(x, z, x + NavMeshTile.Width, z + NavMeshTile.Width), _flat) > Distance)
                return;
            foreach (var region in tile.Regions)
                Consider(region);
        }

        public void Consider(NavMeshRegion region)
        {
            if ((areas & (1 << region.Area)) == 0 || (island != 0 && region.Island != island))
                return;
            var near = Inside(region.Left, region.Low, region.Right + 1, region.High + 1);
            if (Vector2.Distance(near, _flat) > Distance)
                return;
            var floor = grid.FloorOf(region, grid.CellOf(near.X, grid.Origin.X), grid.CellOf(near.Y, grid.Origin.Y));
            var candidate = new Vector3(near.X, grid.Probe(near, floor.Height).Height, near.Y);
            var away = Vector3.Distance(candidate, point);
            if (away <= Distance)
                (Distance, Best) = (away, (region, candidate));
        }

        private readonly Vector2 Inside(int left, int low, int right, int high) =>
            Vector2.Clamp(_flat, grid.CornerOf(left, low), grid.CornerOf(right, high) - new Vector2(Inset));
    }
}
