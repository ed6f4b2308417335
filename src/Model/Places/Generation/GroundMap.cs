using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>What a piece of a layout means to somebody on foot.</summary>
public enum GroundKind
{
    /// <summary>Paint, plants and whatever else can be walked over.</summary>
    Open,

    /// <summary>Too deep to wade.</summary>
    Water,

    /// <summary>A bridge or a ford over deep water.</summary>
    Crossing,

    Solid,

    /// <summary>A resource object: in the way until it is gathered.</summary>
    Clearable,

    /// <summary>A building that bars a way until it is finished.</summary>
    Gate,

    /// <summary>A building that is a crossing once it is finished.</summary>
    UnbuiltBridge,
}

/// <summary>
/// Where one can walk in a generated layout, as far as its footprints and the names of its decor tell. It lets authors and tests
/// judge a layout without a scene.
/// </summary>
public sealed class GroundMap
{
    /// <summary>In metres. Finer than the object grid, whose cells would close gaps that one can pass.</summary>
    private const float CellSize = 0.5f;

    private readonly SimpleGrid _grid;

    /// <summary>For each cell, row after row, a bit for each kind that lies on it.</summary>
    private readonly byte[] _kinds;

    public GroundMap(LocationGenResult layout, SimpleGrid chunks)
    {
        _grid = new SimpleGrid(CellSize, (int)(chunks.Size3.X / CellSize), (int)(chunks.Size3.Z / CellSize));
        _kinds = new byte[_grid.SizeX * _grid.SizeY];
        foreach (var item in layout.ItemsList)
        {
            var kind = KindOf(item.GenItem);
            if (kind == GroundKind.Open)
                continue;
            foreach (var cell in CellsUnder(FootprintOf(item)))
                _kinds[cell] |= Bit(kind);
        }
    }

    public static GroundKind KindOf(GenItem item) => item switch
    {
        { ItemType: ItemType.Resource } => GroundKind.Clearable,
        BuildingGenItem when item.ItemId.EndsWith("_bridge", StringComparison.Ordinal) => GroundKind.UnbuiltBridge,
        BuildingGenItem when item.ItemId.Contains("_geoblocker") || item.ItemId.Contains("_boat") => GroundKind.Gate,
        BuildingGenItem => GroundKind.Solid,
        _ when Is(item, "terrain_water") => GroundKind.Water,
        _ when Is(item, "terrain_ford") || Is(item, "bridge_") => GroundKind.Crossing,
        _ when Is(item, "wall_") || Is(item, "prop_") => GroundKind.Solid,
        _ => GroundKind.Open,
    };

    /// <param name="margin">Metres by which it is widened on every side.</param>
    public static Footprint FootprintOf(ItemGenResult item, float margin = 0) => new(
        item.GenItem.Node.Size * item.Scale + new Vector3(2 * margin), item.Postion with { Y = 0 }, item.Rotation,
        item.GenItem.Node.IsSphere);

    /// <summary>All ground that can be reached from a position.</summary>
    /// <param name="clearing">Whether resource objects are gathered on the way.</param>
    /// <param name="building">Whether gates and bridges are finished.</param>
    public Area Walk(Vector3 from, bool clearing, bool building)
    {
        var blocking = Bit(GroundKind.Solid) | (clearing ? 0 : Bit(GroundKind.Clearable)) | (building ? 0 : Bit(GroundKind.Gate));
        var crossing = Bit(GroundKind.Crossing) | (building ? Bit(GroundKind.UnbuiltBridge) : 0);
        var (water, width) = (Bit(GroundKind.Water), _grid.SizeX);
        var (reached, queue, count, leaks) = (new bool[_kinds.Length], new int[_kinds.Length], 0, false);

        Enter(IndexOf(from));
        for (var i = 0; i < count; i++)
        {
            var cell = queue[i];
            if (cell < width || cell >= _kinds.Length - width || cell % width == 0 || cell % width == width - 1)
            {
                leaks = true;
                continue;
            }

            Enter(cell - 1);
            Enter(cell + 1);
            Enter(cell - width);
            Enter(cell + width);
        }

        return new Area(this, reached, leaks);

        void Enter(int cell)
        {
            var kinds = _kinds[cell];
            if (reached[cell] || (kinds & blocking) != 0 || ((kinds & water) != 0 && (kinds & crossing) == 0))
                return;
            reached[cell] = true;
            queue[count++] = cell;
        }
    }

    private static bool Is(GenItem item, string prefix) => item.ItemId.StartsWith(prefix, StringComparison.Ordinal);

    private static byte Bit(GroundKind kind) => (byte)(1 << (int)kind);

    private int IndexOf(Vector3 position)
    {
        var (x, y) = _grid.World2Grid(position, isClamped: true);
        return y * _grid.SizeX + x;
    }

    private IEnumerable<int> CellsUnder(Footprint footprint)
    {
        var (first, last) = (_grid.World2Grid(footprint.Min, isClamped: true), _grid.World2Grid(footprint.Max, isClamped: true));
        for (var y = first.Y; y <= last.Y; y++)
            for (var x = first.X; x <= last.X; x++)
            {
                if (footprint.Contains(_grid.CenterX(x), _grid.CenterZ(y)))
                    yield return y * _grid.SizeX + x;
            }
    }

    /// <summary>A connected piece of walkable ground.</summary>
    public sealed class Area(GroundMap map, bool[] reached, bool leaks)
    {
        /// <summary>In metres: how near one must get to an object to use it.</summary>
        private const float Reach = 1;

        /// <summary>It runs on to the edge of the terrain.</summary>
        public bool Leaks { get; } = leaks;

        public bool Contains(Vector3 position) => reached[map.IndexOf(position)];

        public bool Touches(ItemGenResult item) => map.CellsUnder(FootprintOf(item, Reach)).Any(cell => reached[cell]);
    }
}
