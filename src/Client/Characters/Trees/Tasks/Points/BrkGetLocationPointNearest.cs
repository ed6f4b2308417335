/*
 * Walks through the set that the base class has looked up, with storeResult holding the nearest
 * point so far.
 */
using System.Numerics;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Stores the point of a set that is nearest to a character.</summary>
public sealed class BrkGetLocationPointNearest : PointSetTask
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedVector3 storeResult = new();

    protected override bool Try(List<Vector3> points)
    {
        if (owner.Unwrap is not { } character)
            return false;
        // The base class lets only sets with at least one point through, so index 0 exists.
        storeResult.Value = points[0];
        foreach (var point in points)
        {
            if (character.Position.IsNearest(point, storeResult.Value))
                storeResult.Value = point;
        }

        return true;
    }
}
