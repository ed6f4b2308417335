using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Ui;

namespace Murvel.Client.Company;

/// <summary>Finds where things of a clan base belong on the map of a replay.</summary>
public sealed class ClanPvPReplayPositionCalculator
{
    /// <summary>Cells of the builder's grid that a building's icon covers.</summary>
    private const int Footprint = 3;

    private readonly LocationDescription? _locationDescription;
    private readonly Vector2 _scale;

    public ClanPvPReplayPositionCalculator(GameManager manager, Rect canvas)
    {
        var world = manager.RunningWorld;
        if (!world.References.GlobalMapLocations.TryGetValue(world.GlobalMapMovement.ClanLocationId, out var place))
            return;

        _locationDescription = place.Levels[0].LastVersionLocation;
        if (_locationDescription is { BorderBounds.Extents: var extents })
            _scale = canvas.Size / (2 * new Vector2(extents.X, extents.Z));
    }

    public Vector2 WorldToCanvas(Vector3 world) => new Vector2(world.X, world.Z) * _scale;

    public Vector2 GridToCanvas(BuilderGridPosition gridPosition) => _locationDescription is null
        ? default
        : WorldToCanvas(_locationDescription.GetBuilderWorldPosition(gridPosition, Footprint, Footprint, 0.5f, 0.5f, 0));

    /// <summary>Turns an icon that points up towards a direction in the world.</summary>
    public static Quaternion RotateToDirection(Vector3 direction) => Angles.FromEuler(0, 0, -MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI);
}
