using System.Numerics;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Works with a named set of the location's points, and fails if that is missing or empty.</summary>
public abstract class PointSetTask : InstantAction
{
    public SharedString pointSetId = new();

    protected sealed override bool Try() =>
        Context.Location.LocationPointSets.GetValueOrDefault(pointSetId.Text()) is { Count: > 0 } points && Try(points);

    protected abstract bool Try(List<Vector3> points);
}
