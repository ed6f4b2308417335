/*
 * Takes a circular marker from the cache and sets it up at the point with the given radius and
 * period.
 */
using System.Numerics;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Marks the ground where a blow will land in some seconds.</summary>
public sealed class BrkShowAttackRadius : InstantAction
{
    public SharedVector3 position = new();
    public SharedFloat period = new();
    public SharedFloat radius = new();

    protected override bool Try()
    {
        // An unset position fails here, before a marker is taken.
        if (position.IsNone)
            return false;
        var marker = Context.GameManager.CacheManager.TakeByPath<CircleAreaFieldController>(CircleAreaFieldController.Address, null);
        // With selfDestructible set, the task keeps no hold on the marker.
        marker?.Init(Context.GameManager, selfDestructible: true, position.Value, Vector3.Zero, period.Value, radius.Value, angle: 360);
        return marker is not null;
    }
}
