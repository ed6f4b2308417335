using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Navigation;

/// <summary>Knows from which sources the tiles were built and builds those anew around which something changed.</summary>
internal sealed class TileWorkshop(Vector2 origin, int columns, int rows, NavMeshSettings settings)
{
    private Dictionary<NavMeshSource, SolidShape> _solids = [];
    private bool _isNew = true;

    /// <summary>Runs on one worker at a time.</summary>
    public NavMeshTile[] Build(NavMeshSource[] sources)
    {
        var changed = new List<Bounds>();
        var solids = new Dictionary<NavMeshSource, SolidShape>(sources.Length);
        foreach (var source in sources)
        {
            if (solids.ContainsKey(source))
                continue;
            if (!_solids.Remove(source, out var solid))
            {
                solid = new SolidShape(source);
                changed.Add(solid.Bounds);
            }
            solids.Add(source, solid);
        }
        changed.AddRange(_solids.Values.Select(static gone => gone.Bounds));
        _solids = solids;

        var dirty = new List<(int X, int Z, Bounds Area)>();
        for (var i = 0; i < columns * rows; i++)
        {
            var area = TileBuilder.AreaOf(i % columns, i / columns, origin, settings);
            if (_isNew || changed.Exists(area.Overlaps))
                dirty.Add((i % columns, i / columns, area));
        }
        _isNew = false;
        // In the order of the sources, so that the same world gives the same ground.
        var ordered = sources.Distinct().Select(source => solids[source]).ToArray();
        return dirty.AsParallel().AsOrdered()
            .Select(tile => TileBuilder.Build(tile.X, tile.Z, origin, settings, ordered.Where(solid => solid.Bounds.Overlaps(tile.Area))))
            .ToArray();
    }
}
