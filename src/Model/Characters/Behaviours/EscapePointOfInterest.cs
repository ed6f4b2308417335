using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>Where a creature flees from its enemies.</summary>
public static class EscapePointOfInterest
{
    /// <summary>Metres within which an enemy is noticed.</summary>
    private const float AlarmRange = 7;

    /// <param name="enemies">Ids of the creature types that it fears.</param>
    /// <param name="safeDistance">0 to run to the edge of the map.</param>
    public static Vector3 Generate(
        World world, LocationModel location, CharacterModel owner, IReadOnlyList<string> enemies, float safeDistance)
    {
        using var query = world.Providers.SpatialPartitioning.TakeQuery();
        var near = query.Characters;
        world.Providers.SpatialPartitioning.QueryCharactersInRange(near, owner.Position, AlarmRange);
        near.RemoveAll(character => character.IsDead || !enemies.Contains(character.AvatarId));
        if (near.Count == 0)
            return owner.Position;

        var away = owner.Position - near[world.Randoms.EngineRange(0, near.Count)].Position;
        var direction = away.LengthSquared() < 0.01f ? Vector3.UnitX : Vector3.Normalize(away);
        float distance = safeDistance > 0 ? safeDistance : MapEdges.DistanceToEdge(location, owner.Position, -direction);
        return world.Providers.Pathfinding.PointOnNavMesh(owner.Position, owner.Position + direction * distance);
    }
}
