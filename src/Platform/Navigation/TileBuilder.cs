/*
 * Turns the solid shapes around one tile into a NavMeshTile that holds the height of each floor
 * and its distance to the nearest edge. Build runs steps that need each other's results: fill the
 * span columns, list the floors, link them, measure and smooth their room, then cut off the
 * margin. The steps share fields: _start says where the floors of a column begin in _floors, while
 * _neighbours, _room and _smooth go by floor number. These numbers hold only within one Build.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Navigation;

/// <summary>Works out the floors of a tile from all that is solid around it, on one thread at a time. It keeps its buffers.</summary>
internal sealed class TileBuilder(Vector2 origin, NavMeshSettings settings)
{
    // Distances to walls are known up to this number of cells; as many are looked at around the tile.
    private const int Margin = 6;
    private const int Width = NavMeshTile.Width + 2 * Margin;
    private const float Diagonal = 1.41421356f;

    private readonly SpanColumns _columns = new(Width, settings);
    private readonly RegionMaker _regions = new(settings);
    private readonly List<SolidShape> _modifiers = [];
    private readonly List<Floor> _floors = [];
    private readonly List<int> _kept = [];
    /// <summary>
    /// One entry more than there are columns, so the last has an end too; an empty column starts
    /// where the next does.
    /// </summary>
    private readonly int[] _start = new int[Width * Width + 1];
    /// <summary>
    /// By way, then by floor, with -1 for none: 0 is +x, 1 is +z, 2 is -x, 3 is -z.
    /// </summary>
    private readonly int[][] _neighbours = [[], [], [], []];
    private int[] _newNumber = [];
    private float[] _room = [];
    private float[] _smooth = [];

    /// <summary>The world around a tile that has a say in it.</summary>
    public static Bounds AreaOf(int x, int z, Vector2 origin, NavMeshSettings settings)
    {
        var size = NavMeshTile.Width * settings.CellSize;
        var margin = Margin * settings.CellSize;
        var corner = origin + new Vector2(x, z) * size;
        // Height keeps no solid out. TileWorkshop picks the tiles to rebuild by these same bounds,
        // so they must cover whatever Build takes in.
        return new Bounds(
            new Vector3(corner.X - margin, float.MinValue, corner.Y - margin),
            new Vector3(corner.X + size + margin, float.MaxValue, corner.Y + size + margin));
    }

    public NavMeshTile Build(int x, int z, List<SolidShape> solids)
    {
        var corner = origin + new Vector2(x, z) * (NavMeshTile.Width * settings.CellSize);
        var area = AreaOf(x, z, origin, settings);
        _columns.Begin(corner - new Vector2(Margin * settings.CellSize));
        _modifiers.Clear();
        _floors.Clear();
        foreach (var solid in solids)
        {
            if (!solid.Bounds.Overlaps(area))
                continue;
            if (solid.Source.Shape == NavMeshShape.ModifierBox)
                _modifiers.Add(solid);
            else
                solid.Fill(_columns, area);
        }
        FindFloors(corner);
        GrowBuffers();
        Connect();
        MeasureRoom();
        SmoothRoom();
        SmoothRoom();
        return Cut(x, z);
    }

    private void GrowBuffers()
    {
        if (_room.Length >= _floors.Count)
            return;
        // Old contents can go, as each buffer is written before it is read; the extra quarter
        // spares some later allocations.
        var size = Math.Max(_floors.Count, Width * Width) * 5 / 4;
        (_room, _smooth, _newNumber) = (new float[size], new float[size], new int[size]);
        for (var way = 0; way < 4; way++)
            _neighbours[way] = new int[size];
    }

    private int AreaAt(Vector3 place, int area)
    {
        foreach (var modifier in _modifiers)
        {
            // The last modifier around a place wins, but NotWalkable is final: no later one opens
            // the floor again.
            if (area != NavMeshAreas.NotWalkable && modifier.Contains(place))
                area = modifier.Source.Area;
        }
        return area;
    }

    private void FindFloors(Vector2 corner)
    {
        for (var column = 0; column < Width * Width; column++)
        {
            _start[column] = _floors.Count;
            for (var at = _columns.First(column); at >= 0; at = _columns[at].Next)
            {
                var span = _columns[at];
                // The next span up is the ceiling: a top at 1 under a bottom at 2.5 leaves 1.5,
                // which must reach AgentHeight.
                var ceiling = span.Next < 0 ? float.MaxValue : _columns[span.Next].Bottom;
                if (span.Area == SpanColumns.Blocked || span.Area == NavMeshAreas.NotWalkable || ceiling - span.Top < settings.AgentHeight)
                    continue;
                // The corner is the tile's but columns count from the margin, so the middle of
                // column 0 lies 5.5 cells before it.
                var place = new Vector3(
                    corner.X + (column % Width - Margin + 0.5f) * settings.CellSize,
                    span.Top,
                    corner.Y + (column / Width - Margin + 0.5f) * settings.CellSize);
                if (AreaAt(place, span.Area) is var area and not NavMeshAreas.NotWalkable)
                    _floors.Add(new Floor(span.Top, ceiling, area));
            }
        }
        _start[^1] = _floors.Count;
    }

    private void Connect()
    {
        ReadOnlySpan<(int X, int Z)> ways = [(1, 0), (0, 1), (-1, 0), (0, -1)];
        for (var way = 0; way < 4; way++)
        {
            var links = _neighbours[way];
            // Links of an earlier tile may still be here, and the rim is skipped below.
            Array.Fill(links, -1);
            for (var column = 0; column < Width * Width; column++)
            {
                var (x, z) = (column % Width + ways[way].X, column / Width + ways[way].Z);
                if (x is < 0 or >= Width || z is < 0 or >= Width)
                    continue;
                for (var floor = _start[column]; floor < _start[column + 1]; floor++)
                    links[floor] = FindStep(_floors[floor], z * Width + x);
            }
        }
    }

    private int FindStep(Floor from, int column)
    {
        for (var floor = _start[column]; floor < _start[column + 1]; floor++)
        {
            var to = _floors[floor];
            // The agent must fit the gap that both floors share: heights 0 and 0.3 under ceilings
            // 2 and 2.5 share 2 - 0.3 = 1.7. The lowest match is taken.
            if (MathF.Abs(to.Height - from.Height) <= settings.StepHeight
                && Math.Min(to.Ceiling, from.Ceiling) - Math.Max(to.Height, from.Height) >= settings.AgentHeight)
                return floor;
        }
        return -1;
    }

    /// <summary>Distances to the nearest edge, found in one pass from each of two opposite corners.</summary>
    private void MeasureRoom()
    {
        for (var floor = 0; floor < _floors.Count; floor++)
        {
            var isEdge = _neighbours[0][floor] < 0 || _neighbours[1][floor] < 0 || _neighbours[2][floor] < 0 || _neighbours[3][floor] < 0;
            // An edge cell's middle is half a cell from its side. The rim of the grid counts as an
            // edge too, but from there the tile's first cell would get 6.5, above the cap of 6.
            _room[floor] = isEdge ? 0.5f : Margin;
        }
        // Going up, the cells at -x and in the row at -z are settled before they are read; the
        // second pass mirrors this.
        for (var column = 0; column < Width * Width; column++)
            Spread(column, 2, 3, 0);
        for (var column = Width * Width - 1; column >= 0; column--)
            Spread(column, 0, 1, 2);
    }

    /// <summary>Walls that run at an angle are stairs of cells; nobody should get caught on a step.</summary>
    private void SmoothRoom()
    {
        for (var floor = 0; floor < _floors.Count; floor++)
        {
            // Weights of 4 for itself, 2 a side and 1 a corner make 16. Beside a straight wall 0.5
            // stays 0.5: (2 + 2 * (0.5 + 0.5 + 1.5 - 0.5) + 1.5 + 1.5 - 0.5 - 0.5) / 16.
            var sum = 4 * _room[floor];
            for (var way = 0; way < 4; way++)
            {
                var next = _neighbours[way][floor];
                var corner = next < 0 ? -1 : _neighbours[(way + 1) % 4][next];
                sum += 2 * RoomOf(next) + RoomOf(corner);
            }
            _smooth[floor] = sum / 16;
        }
        (_room, _smooth) = (_smooth, _room);
    }

    /// <summary>
    /// Past an edge the distance goes on below zero: 0.5 inside, -0.5 one cell further.
    /// </summary>
    private float RoomOf(int floor) => floor < 0 ? -0.5f : _room[floor];

    private void Spread(int column, int along, int across, int back)
    {
        for (var floor = _start[column]; floor < _start[column + 1]; floor++)
        {
            Relax(floor, _neighbours[along][floor], 1);
            var row = _neighbours[across][floor];
            Relax(floor, row, 1);
            // Diagonals are reached through the neighbour in the next row, so without it there are
            // none.
            if (row < 0)
                continue;
            Relax(floor, _neighbours[along][row], Diagonal);
            Relax(floor, _neighbours[back][row], Diagonal);
        }
    }

    private void Relax(int floor, int from, float way)
    {
        if (from >= 0 && _room[from] + way < _room[floor])
            _room[floor] = _room[from] + way;
    }

    /// <summary>Takes the tile out of the middle.</summary>
    private NavMeshTile Cut(int x, int z)
    {
        var start = new ushort[NavMeshTile.Width * NavMeshTile.Width + 1];
        _kept.Clear();
        Array.Fill(_newNumber, -1);
        for (var cell = 0; cell < start.Length - 1; cell++)
        {
            start[cell] = (ushort)_kept.Count;
            var column = (cell / NavMeshTile.Width + Margin) * Width + cell % NavMeshTile.Width + Margin;
            // Starts are ushort, so 65535 floors are the limit; cells after that come out empty.
            for (var floor = _start[column]; floor < _start[column + 1] && _kept.Count < ushort.MaxValue; floor++)
            {
                _newNumber[floor] = _kept.Count;
                _kept.Add(floor);
            }
        }
        var count = start[^1] = (ushort)_kept.Count;

        var tile =
            new NavMeshTile(x, z) { Start = start, Height = new float[count], Room = new float[count], RegionOf = new ushort[count] };
        _regions.Floors.Clear();
        for (var i = 0; i < count; i++)
        {
            var floor = _kept[i];
            (tile.Height[i], tile.Room[i]) = (_floors[floor].Height, _room[floor] * settings.CellSize);
            // Only links to +x and +z are passed on, not those back. One that leaves the tile
            // becomes -1, since _newNumber has no number for its floor.
            _regions.Floors.Add((_floors[floor].Area, Renumber(_neighbours[0][floor]), Renumber(_neighbours[1][floor])));
        }
        _regions.Divide(tile);
        return tile;

        int Renumber(int floor) => floor < 0 ? -1 : _newNumber[floor];
    }

    private readonly record struct Floor(float Height, float Ceiling, int Area);
}
