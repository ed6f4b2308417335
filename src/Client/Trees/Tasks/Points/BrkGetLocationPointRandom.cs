/*
 * Picks one point of the set with the context's random source, stores it and succeeds.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Points;

/// <summary>Stores any point of a set.</summary>
public sealed class BrkGetLocationPointRandom : PointSetTask
{
    public SharedVector3 storeResult = new();

    protected override bool Try(List<Vector3> points)
    {
        storeResult.Value = Context.Random.Choice(points);
        return true;
    }
}
