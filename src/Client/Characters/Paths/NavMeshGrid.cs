using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Navigation;
using Murvel.Shared.Collections;

namespace Murvel.Client.Characters;

/// <summary>Keeps the shapes of all placed objects of a location, and has the walkable ground built from them.</summary>
public sealed class NavMeshGrid
{
    private const float Bottom = -50;
    private const float Top = 100;

    private readonly NavigationWorld _ground;
    private readonly SpaceTransform _space;
    private readonly FixedIndexList<List<NavMeshSource>> _placed = new(1000, 0.2f);
    private readonly List<NavMeshSource> _all = new(1000);

    public NavMeshGrid(NavigationWorld ground, SpaceTransform space)
    {
        (_ground, _space) = (ground, space);
        ground.Clear();
        ground.SetArea(new Bounds(new Vector3(space.Min.X, Bottom, space.Min.Y), new Vector3(space.Max.X, Top, space.Max.Y)));
    }

    /// <summary>Holds on to an object's list until it is removed. Gives its slot, or -1 for an object outside the grid.</summary>
    public int AddCompositeGridSources(Vector3 position, List<NavMeshSource> sources) =>
        _space.IsSpaceInGrid(position.X, position.Z, out _) ? _placed.Add(sources) : -1;

    /// <summary>Gives -1, the slot of nothing.</summary>
    public int RemoveCompositeGridSources(int slot) => _placed.Remove(slot);

    public NavMeshBuild UpdateNavMesh() => _ground.Rebuild(Collect());

    public void UpdateNavMeshNow() => _ground.RebuildNow(Collect());

    public void Dispose() => _ground.Clear();

    private List<NavMeshSource> Collect()
    {
        _all.Clear();
        foreach (var sources in _placed.AsSpan())
        {
            if (sources is not null)
                _all.AddRange(sources);
        }
        return _all;
    }
}
