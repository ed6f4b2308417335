using System.Numerics;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a copy of a set of points.</summary>
public sealed class BrkGetLocationPoints : PointSetTask
{
    public SharedVector3List storeResult = new();

    protected override bool Try(List<Vector3> points)
    {
        storeResult.Value = [.. points];
        return true;
    }
}
