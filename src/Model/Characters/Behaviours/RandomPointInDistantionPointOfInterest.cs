using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>Any point on the southern border of a location.</summary>
public static class RandomPointInDistantionPointOfInterest
{
    public static Vector3 Generate(LocationModel location, World world)
    {
        var (min, max) = MapEdges.Border(location);
        return new(world.Randoms.EngineRange(min.X, max.X), 0, min.Z);
    }
}
