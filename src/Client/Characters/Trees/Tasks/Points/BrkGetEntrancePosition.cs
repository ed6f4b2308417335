/*
 * Resolves the entrance id first in the reference data, then in the current location, and stores
 * the entrance's position and an offset point. Both results keep their old values if either step
 * fails.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores where an entrance is, and a point that is given as seen from it.</summary>
public sealed class BrkGetEntrancePosition : InstantAction
{
    public SharedString entranceId = new();
    public SharedVector3 offsetRelativeDirection = new();

    /// <summary>The tree reckons with its absence, so that is not logged.</summary>
    public bool failIfNotExists;
    /// <summary>
    /// Applies to both stored points.
    /// </summary>
    public bool snapToNavMesh;
    public SharedVector3 retOrigin = new();
    public SharedVector3 retRelativePosition = new();

    protected override bool Try()
    {
        if (Context.References.NavigationMapEntrances.Find(entranceId) is not { } description)
            return this.Reject(
                $"BehaviorDesigner: BrkGetEntrancePosition invalid entrance id '{entranceId.Value}'/navigation_map_entrances.json");
        if (!Context.LocationController.TryGetEntrance(description, out var entrance))
        {
            // With failIfNotExists set, the && stops at false before Reject is called, so the task
            // fails without the message.
            return !failIfNotExists && this.Reject(
                $"BehaviorDesigner: BrkGetEntrancePosition wrong entrance id '{description.Id}' " +
                $"at location '{Context.Location.Id}' is not present");
        }

        retOrigin.Value = Snap(entrance.Position);
        // The offset is in the entrance's own axes, so it is rotated before it is added. It starts
        // from the unsnapped position, and the sum is snapped on its own.
        retRelativePosition.Value =
            Snap(entrance.Position + Vector3.Transform(offsetRelativeDirection.Value, Euler.ToRotation(entrance.Rotation)));
        return true;
    }

    private Vector3 Snap(Vector3 point) => snapToNavMesh ? Context.Paths.SnapOnNavMesh(point) : point;
}
