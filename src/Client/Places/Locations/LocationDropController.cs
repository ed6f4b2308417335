/*
 * Lays out the bags of a drop when the model raises OnDropSettingsPrepared. Place projects the
 * drop's source onto the navmesh, lets FindFreeSpots gather candidates hexagon by hexagon,
 * shuffles them and gives one to each bag. The collections and the wave are fields reused from
 * drop to drop, so a search has to leave them ready for the next one. The subscription lasts until
 * Dispose.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Murvel.Client.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Finds each dropped bag a free spot of walkable ground, so that bags lie neither on each other nor inside a tree.</summary>
public sealed class LocationDropController
{
    /// <summary>Metres, as all lengths here.</summary>
    private const float DropRadius = 0.15f;
    private const float Jitter = 0.05f;
    private const float Lift = 0.01f;
    private const float OccupiedRange = 4;
    private const float SampleRange = 0.8f;

    /// <summary>Rings of hexagons that are searched.</summary>
    private const int WaveLimit = 10;

    private readonly AxialMooreWaveSessionHashTable _wave = new();
    private readonly HashSet<AxialCoord> _occupied = [];
    private readonly List<LocationResourceController> _near = [];
    private readonly List<Vector3> _spots = [];
    private readonly Stage _stage;
    private readonly PathfindingManager _paths;
    private readonly LocationGrid _grid;
    private readonly LocationDrop _drop;

    public LocationDropController(Stage stage, PathfindingManager paths, LocationGrid grid, LocationDrop drop)
    {
        (_stage, _paths, _grid, _drop) = (stage, paths, grid, drop);
        drop.OnDropSettingsPrepared += Place;
    }

    public void Dispose() => _drop.OnDropSettingsPrepared -= Place;

    /// <summary>
    /// The upper bound for the extra spots is at least 3, as a single bag would otherwise give 2,
    /// the same as the lower bound. Five bags ask for five spots plus a number drawn from the range
    /// 2 to 10.
    /// </summary>
    private void Place(LocationDropParams drop)
    {
        var (source, bags, random) = (GroundBelow(drop.SourcePosition, range: 10, start: 0.5f), drop.ResourceObjectParams, _stage.Random);
        // More spots than bags, so that they don't always lie in the same pattern.
        FindFreeSpots(source, bags.Count + random.Range(2, Math.Max(3, 2 * bags.Count)));
        random.Shuffle(CollectionsMarshal.AsSpan(_spots));
        for (var i = 0; i < bags.Count; i++)
        {
            // The search can end with fewer spots than bags; the remaining bags then fall at
            // random points within the requested radius.
            var spot = i < _spots.Count
                ? _spots[i]
                : GroundBelow(source + random.InCircle(drop.RequestedRadius).ToV3(0), range: 5, start: 1.5f);
            bags[i].Position = spot + Vector3.UnitY * Lift;
        }
    }

    private Vector3 GroundBelow(Vector3 position, float range, float start) =>
        _paths.VerticalFallPointOnNavmesh(position, range, start, fallbackSearchAny: true);

    private void FindFreeSpots(Vector3 source, int count)
    {
        // The size is 0.15 * 2.1 = 0.315, slightly more than the 0.30 that two drop radii make.
        var hexagons = new AxialTransformXZ(source, DropRadius * 2.1f, axis: 1);
        _grid.QueryResourceObjects(source, OccupiedRange, _near);
        foreach (var resource in _near)
            _occupied.Add(hexagons.SpaceToAxial(resource.ResourceModel.Position));
        _spots.Clear();
        _wave.Start(default, WaveLimit);
        // The count is tested first, so the wave doesn't advance once there are enough spots.
        while (_spots.Count < count && _wave.Iterate())
        {
            var center = hexagons.AxialToSpace(_wave.CurrentCrd);
            // The nearest walkable point may lie off to the side. One more than 0.15 from the
            // centre in the XZ plane is rejected, as it would drift towards a neighbouring
            // hexagon.
            if (!_occupied.Contains(_wave.CurrentCrd) && _stage.Navigation.Nearest(center, SampleRange) is { } ground
                && ground.IsInRangeXZ(center, DropRadius))
                _spots.Add(ground + _stage.Random.InCircle(Jitter).ToV3(0));
        }
        _wave.Finish();
        _occupied.Clear();
        _near.Clear();
    }
}
