/*
 * Draws with the context's random source; the base class has already failed for a missing or empty
 * set, so there is a point to draw.
 */
using System.Numerics;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Selection;

namespace Murvel.Client.Characters;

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
