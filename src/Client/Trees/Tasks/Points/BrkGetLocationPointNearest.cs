/*
 * Scans the set for the point nearest to the character, keeping the best so far in storeResult;
 * without a character it fails and leaves storeResult as it was.
 */
using Murvel.Client.Trees.Variables;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Points;

/// <summary>Stores the point of a set that is nearest to a character.</summary>
public sealed class BrkGetLocationPointNearest : PointSetTask
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedVector3 storeResult = new();

    protected override bool Try(List<Vector3> points)
    {
        if (owner.Unwrap is not { } character)
            return false;
        // Seeds the search, so the list must hold at least one point.
        storeResult.Value = points[0];
        foreach (var point in points)
        {
            if (character.Position.IsNearest(point, storeResult.Value))
                storeResult.Value = point;
        }

        return true;
    }
}
