using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Navigation;

/// <summary>Works out the floors of one tile from all that is solid around it. Runs on any thread.</summary>
internal sealed class TileBuilder
{
    // Distances to walls are known up to this number of cells; as many are looked at around the tile.
    private const int Margin = 6;
    private const int Width = NavMeshTile.Width + 2 * Margin;
    private const float Diagonal = 1.41421356f;

    private readonly NavMeshSettings _settings;
    private readonly SpanColumns _columns;
    private readonly List<Floor> _floors = [];
    private readonly int[] _start = new int[Width * Width + 1];
    private readonly int[][] _neighbours = [[], [], [], []];
    private float[] _room = [];

    private TileBuilder(Vector2 corner, NavMeshSettings settings)
    {
        _settings = settings;
        _columns = new SpanColumns(Width, corner - new Vector2(Margin * settings.CellSize), settings);
    }

    /// <summary>The world around a tile that has a say in it.</summary>
    public static Bounds AreaOf(int x, int z, Vector2 origin, NavMeshSettings settings)
    {
        var size = NavMeshTile.Width * settings.CellSize;
        var margin = Margin * settings.CellSize;
        var corner = origin + new Vector2(x, z) * size;
        return new Bounds(
            new Vector3(corner.X - margin, float.MinValue, corner.Y - margin),
            new Vector3(corner.X + size + margin, float.MaxValue, corner.Y + size + margin));
    }

    public static NavMeshTile Build(int x, int z, Vector2 origin, NavMeshSettings settings, IEnumerable<SolidShape> solids)
    {
        var corner = origin + new Vector2(x, z) * (NavMeshTile.Width * settings.CellSize);
        var builder = new TileBuilder(corner, settings);
        var blocks = new List<SolidShape>();
        var area = AreaOf(x, z, origin, settings);
        foreach (var solid in solids)
        {
            if (solid.Source.Shape == NavMeshShape.ModifierBox)
                blocks.Add(solid);
            else
                solid.Fill(builder._columns, area);
        }
        builder.FindFloors(blocks, corner);
        builder.Connect();
        builder.MeasureRoom();
        builder.SmoothRoom();
        builder.SmoothRoom();
        return builder.Cut(x, z);
    }

    private void FindFloors(List<SolidShape> blocks, Vector2 corner)
    {
        for (var column = 0; column < Width * Width; column++)
        {
            _start[column] = _floors.Count;
            for (var at = _columns.First(column); at >= 0; at = _columns[at].Next)
            {
                var span = _columns[at];
                var ceiling = span.Next < 0 ? float.MaxValue : _columns[span.Next].Bottom;
                if (span.Area == SpanColumns.Blocked || span.Area == NavMeshAreas.NotWalkable || ceiling - span.Top < _settings.AgentHeight)
                    continue;
                var place = new Vector3(
                    corner.X + (column % Width - Margin + 0.5f) * _settings.CellSize,
                    span.Top,
                    corner.Y + (column / Width - Margin + 0.5f) * _settings.CellSize);
                if (!blocks.Exists(block => block.Contains(place)))
                    _floors.Add(new Floor(span.Top, ceiling, span.Area));
            }
        }
        _start[^1] = _floors.Count;
    }

    private void Connect()
    {
        ReadOnlySpan<(int X, int Z)> ways = [(1, 0), (0, 1), (-1, 0), (0, -1)];
        for (var way = 0; way < 4; way++)
        {
            var links = _neighbours[way] = new int[_floors.Count];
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
            if (MathF.Abs(to.Height - from.Height) <= _settings.StepHeight
                && Math.Min(to.Ceiling, from.Ceiling) - Math.Max(to.Height, from.Height) >= _settings.AgentHeight)
                return floor;
        }
        return -1;
    }

    /// <summary>Distances to the nearest edge, found in one pass from each of two opposite corners.</summary>
    private void MeasureRoom()
    {
        _room = new float[_floors.Count];
        for (var floor = 0; floor < _room.Length; floor++)
        {
            var isEdge = _neighbours[0][floor] < 0 || _neighbours[1][floor] < 0 || _neighbours[2][floor] < 0 || _neighbours[3][floor] < 0;
            _room[floor] = isEdge ? 0.5f : Margin;
        }
        for (var column = 0; column < Width * Width; column++)
            Spread(column, 2, 3, 0);
        for (var column = Width * Width - 1; column >= 0; column--)
            Spread(column, 0, 1, 2);
    }

    /// <summary>Walls that run at an angle are stairs of cells; nobody should get caught on a step.</summary>
    private void SmoothRoom()
    {
        var smooth = new float[_room.Length];
        for (var floor = 0; floor < smooth.Length; floor++)
        {
            var sum = 4 * _room[floor];
            for (var way = 0; way < 4; way++)
            {
                var next = _neighbours[way][floor];
                var corner = next < 0 ? -1 : _neighbours[(way + 1) % 4][next];
                sum += 2 * RoomOf(next) + RoomOf(corner);
            }
            smooth[floor] = sum / 16;
        }
        _room = smooth;
    }

    private float RoomOf(int floor) => floor < 0 ? -0.5f : _room[floor];

    private void Spread(int column, int along, int across, int back)
    {
        for (var floor = _start[column]; floor < _start[column + 1]; floor++)
        {
            Relax(floor, _neighbours[along][floor], 1);
            var row = _neighbours[across][floor];
            Relax(floor, row, 1);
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
        var start = new int[NavMeshTile.Width * NavMeshTile.Width + 1];
        var kept = new List<int>(_floors.Count);
        for (var cell = 0; cell < start.Length - 1; cell++)
        {
            start[cell] = kept.Count;
            var column = (cell / NavMeshTile.Width + Margin) * Width + cell % NavMeshTile.Width + Margin;
            for (var floor = _start[column]; floor < _start[column + 1]; floor++)
                kept.Add(floor);
        }
        start[^1] = kept.Count;
        var newNumber = new int[_floors.Count];
        Array.Fill(newNumber, -1);
        for (var i = 0; i < kept.Count; i++)
            newNumber[kept[i]] = i;

        var tile = new NavMeshTile(x, z)
        {
            Start = start,
            Height = kept.ConvertAll(floor => _floors[floor].Height).ToArray(),
            Room = kept.ConvertAll(floor => _room[floor] * _settings.CellSize).ToArray(),
            RegionOf = new ushort[kept.Count],
        };
        RegionMaker.Divide(
            tile,
            kept.ConvertAll(floor => _floors[floor].Area).ToArray(),
            kept.ConvertAll(floor => Renumber(_neighbours[0][floor])).ToArray(),
            kept.ConvertAll(floor => Renumber(_neighbours[1][floor])).ToArray(),
            _settings);
        return tile;

        int Renumber(int floor) => floor < 0 ? -1 : newNumber[floor];
    }

    private readonly record struct Floor(float Height, float Ceiling, int Area);
}
