using System.Numerics;

namespace Murvel.Platform.Navigation;

/// <summary>All tiles together: finds floors by cell and looks over the edges of tiles.</summary>
internal sealed partial class NavMeshGrid(Vector2 origin, int columns, int rows, NavMeshSettings settings)
{
    private readonly NavMeshTile?[] _tiles = new NavMeshTile?[columns * rows];

    public Vector2 Origin => origin;

    public int Columns => columns;

    public int Rows => rows;

    public NavMeshSettings Settings => settings;

    public IEnumerable<NavMeshTile> Tiles => _tiles.OfType<NavMeshTile>();

    public NavMeshTile? this[int x, int z] => x >= 0 && z >= 0 && x < columns && z < rows ? _tiles[z * columns + x] : null;

    public void Replace(NavMeshTile tile)
    {
        _tiles[tile.Z * columns + tile.X] = tile;
        _firstValidIsland = _lastIsland + 1;
        ReadOnlySpan<(int X, int Z)> around = [(1, 0), (0, 1), (-1, 0), (0, -1)];
        foreach (var (x, z) in around)
        {
            // Their ways led into the old tile.
            foreach (var region in this[tile.X + x, tile.Z + z]?.Regions ?? [])
                region.Portals = null;
        }
    }

    public int CellOf(float at, float from) => (int)MathF.Floor((at - from) / settings.CellSize);

    public Vector2 CornerOf(int x, int z) => origin + new Vector2(x, z) * settings.CellSize;

    /// <summary>The floor of a cell of the world nearest to a height.</summary>
    public FloorAt Find(int x, int z, float height, float reach, bool onPath)
    {
        if (x < 0 || z < 0 || this[x / NavMeshTile.Width, z / NavMeshTile.Width] is not { } tile)
            return default;
        var floor = tile.Find(z % NavMeshTile.Width * NavMeshTile.Width + x % NavMeshTile.Width, height, reach, onPath);
        return floor < 0 ? default : new FloorAt(tile, floor);
    }

    /// <summary>
    /// The ground and the room around a point near a height, smooth from cell to cell. The room is below zero where there is no
    /// floor.
    /// </summary>
    public GroundAt Probe(Vector2 point, float height)
    {
        var reach = settings.StepHeight;
        var at = (point - origin) / settings.CellSize - new Vector2(0.5f);
        var (x, z) = ((int)MathF.Floor(at.X), (int)MathF.Floor(at.Y));
        var (right, ahead) = (at.X - x, at.Y - z);
        Span<float> room = stackalloc float[4];
        var (sum, weight) = (0f, 0f);
        for (var i = 0; i < 4; i++)
        {
            var floor = Find(x + (i & 1), z + (i >> 1), height, reach, onPath: false);
            room[i] = floor.Exists ? floor.Room : -0.5f * settings.CellSize;
            if (!floor.Exists)
                continue;
            var share = ((i & 1) == 0 ? 1 - right : right) * ((i >> 1) == 0 ? 1 - ahead : ahead) + 1e-5f;
            sum += floor.Height * share;
            weight += share;
        }
        var (low, high) = (float.Lerp(room[0], room[1], right), float.Lerp(room[2], room[3], right));
        var slope = new Vector2(
            float.Lerp(room[1] - room[0], room[3] - room[2], ahead),
            float.Lerp(room[2] - room[0], room[3] - room[1], right));
        return new GroundAt(weight > 0 ? sum / weight : height, weight > 0 ? float.Lerp(low, high, ahead) : -1, slope);
    }

    public List<NavMeshPortal> PortalsOf(NavMeshRegion region)
    {
        if (region.Portals is { } known)
            return known;
        var portals = region.Portals = [];
        AddPortals(region, portals, region.Right, region.Low, 1, 0, region.High - region.Low + 1);
        AddPortals(region, portals, region.Left, region.Low, -1, 0, region.High - region.Low + 1);
        AddPortals(region, portals, region.Left, region.High, 0, 1, region.Right - region.Left + 1);
        AddPortals(region, portals, region.Left, region.Low, 0, -1, region.Right - region.Left + 1);
        return portals;
    }

    /// <summary>The floor of a region in one of its cells.</summary>
    public FloorAt FloorOf(NavMeshRegion region, int x, int z)
    {
        var cell = Math.Clamp(z, region.Low, region.High) % NavMeshTile.Width * NavMeshTile.Width
            + Math.Clamp(x, region.Left, region.Right) % NavMeshTile.Width;
        for (var floor = region.Tile.Start[cell]; floor < region.Tile.Start[cell + 1]; floor++)
        {
            if (region.Tile.RegionOf[floor] == region.Number)
                return new FloorAt(region.Tile, floor);
        }
        return default;
    }

    /// <summary>Walks along one side and joins the cells that lead into the same region.</summary>
    private void AddPortals(NavMeshRegion region, List<NavMeshPortal> portals, int x, int z, int wayX, int wayZ, int length)
    {
        NavMeshRegion? current = null;
        var start = 0;
        for (var i = 0; i <= length; i++)
        {
            var next = i < length ? Across(x + i * Math.Abs(wayZ), z + i * Math.Abs(wayX)) : null;
            if (next == current)
                continue;
            if (current is not null)
                portals.Add(Portal(current, start, i));
            (current, start) = (next, i);
        }

        NavMeshRegion? Across(int cellX, int cellZ)
        {
            var floor = FloorOf(region, cellX, cellZ);
            return Find(cellX + wayX, cellZ + wayZ, floor.Height, settings.StepHeight, onPath: true).Region;
        }

        NavMeshPortal Portal(NavMeshRegion to, int from, int until)
        {
            var edge = CornerOf(wayX > 0 ? x + 1 : x, wayZ > 0 ? z + 1 : z);
            var along = new Vector2(Math.Abs(wayZ), Math.Abs(wayX)) * settings.CellSize;
            var (first, last) = (edge + along * from, edge + along * until);
            // Going along x, higher z is on the left; going along z, lower x is.
            return wayX > 0 || wayZ < 0 ? new NavMeshPortal(to, last, first) : new NavMeshPortal(to, first, last);
        }
    }
}

/// <summary>One floor; the default value is none.</summary>
internal readonly record struct FloorAt(NavMeshTile? Tile, int Number)
{
    public bool Exists => Tile is not null;

    public float Height => Tile!.Height[Number];

    public float Room => Tile!.Room[Number];

    public NavMeshRegion? Region =>
        Tile is not null && Tile.RegionOf[Number] is var region and not NavMeshTile.NoRegion ? Tile.Regions[region] : null;
}

/// <param name="Room">Metres to the nearest wall or drop.</param>
/// <param name="Away">The way to where there is more room.</param>
internal readonly record struct GroundAt(float Height, float Room, Vector2 Away);
