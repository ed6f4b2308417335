using System.Collections.Concurrent;
using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Navigation;

/// <summary>Knows from which sources the tiles were built and builds those anew around which something changed.</summary>
internal sealed class TileWorkshop(Vector2 origin, int columns, int rows, NavMeshSettings settings)
{
    private readonly ConcurrentQueue<TileBuilder> _idleBuilders = new();
    private readonly List<Bounds> _changed = [];

    // In the order of the sources, so that the same world gives the same ground.
    private readonly List<SolidShape> _ordered = [];
    private Dictionary<NavMeshSource, SolidShape> _solids = [];
    private Dictionary<NavMeshSource, SolidShape> _before = [];
    private bool _isNew = true;

    /// <summary>Runs on one worker at a time.</summary>
    public NavMeshTile[] Build(List<NavMeshSource> sources)
    {
        FindChanges(sources);
        var dirty = new List<(int X, int Z)>();
        for (var i = 0; i < columns * rows; i++)
        {
            if (_isNew || HasChanged(TileBuilder.AreaOf(i % columns, i / columns, origin, settings)))
                dirty.Add((i % columns, i / columns));
        }
        _isNew = false;

        var tiles = new NavMeshTile[dirty.Count];
        Parallel.For(0, tiles.Length, i =>
        {
            var builder = _idleBuilders.TryDequeue(out var idle) ? idle : new TileBuilder(origin, settings);
            tiles[i] = builder.Build(dirty[i].X, dirty[i].Z, _ordered);
            _idleBuilders.Enqueue(builder);
        });
        while (_idleBuilders.Count > 1)
            _idleBuilders.TryDequeue(out _); // Their buffers are large, and later changes touch a few tiles.
        return tiles;
    }

    private void FindChanges(List<NavMeshSource> sources)
    {
        (_before, _solids) = (_solids, _before);
        _solids.Clear();
        _changed.Clear();
        _ordered.Clear();
        foreach (var source in sources)
        {
            if (_solids.ContainsKey(source))
                continue;
            if (!_before.Remove(source, out var solid))
            {
                solid = new SolidShape(source);
                _changed.Add(solid.Bounds);
            }
            _solids.Add(source, solid);
            _ordered.Add(solid);
        }
        foreach (var gone in _before.Values)
            _changed.Add(gone.Bounds);
        _before.Clear();
    }

    private bool HasChanged(Bounds area)
    {
        foreach (var change in _changed)
        {
            if (area.Overlaps(change))
                return true;
        }
        return false;
    }
}
