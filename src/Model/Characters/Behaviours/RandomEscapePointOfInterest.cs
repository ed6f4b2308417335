using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>The edge of the map in any direction. The point need not be walkable.</summary>
public static class RandomEscapePointOfInterest
{
    public static Vector3 Generate(LocationModel location, CharacterModel owner, World world)
    {
        var direction = Vector3.Transform(-Vector3.UnitX, Euler.Yaw(world.Randoms.EngineRange(0, 360)));
        return owner.Position + direction * MapEdges.DistanceToEdge(location, owner.Position, direction);
    }
}
