using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Characters;

/// <summary>Points at which a character can leave a location.</summary>
public static class NearestLocationBorderPointOfInterest
{
    /// <summary>Metres.</summary>
    private const float Reach = 10;

    /// <summary>At the western border, about level with the owner.</summary>
    public static Vector3 Generate(CharacterModel owner, LocationModel location, World world)
    {
        var (min, max) = MapEdges.Border(location);
        float x = world.Randoms.EngineRange(min.X - 2, min.X + 1);
        float z = world.Randoms.EngineRange(Math.Max(owner.Position.Z - Reach, min.Z), Math.Min(owner.Position.Z + Reach, max.Z));
        return new(x, 0, z);
    }

    /// <summary>The nearest point of the map's edge.</summary>
    public static Vector3 Generate(Vector3 source, LocationModel location)
    {
        var half = MapEdges.HalfSize(location);
        var onXEdge = source with { X = source.X < 0 ? -half.X : half.X };
        var onZEdge = source with { Z = source.Z < 0 ? -half.Y : half.Y };
        return source.IsNearestXZ(onXEdge, onZEdge) ? onXEdge : onZEdge;
    }

    /// <summary>A walkable point near the edge: the nearest, or else the one by which the player comes in.</summary>
    public static bool TryGenerateAny(World world, LocationModel location, Vector3 source, out Vector3 position)
    {
        var paths = world.Providers.Pathfinding;
        if (TryReach(source, out position) || (paths.TryPlayerSpawnSlotPosition(out var slot) && TryReach(slot, out position)))
            return true;

        position = Vector3.Zero;
        return false;

        bool TryReach(Vector3 near, out Vector3 point) =>
            paths.TryGetPointOnNavMesh(source, Generate(near, location), out point) && IsCloseToBorder(point, location, Reach);
    }

    public static bool IsCloseToBorder(Vector3 point, LocationModel location, float distance)
    {
        var gap = Vector2.Abs(Vector2.Abs(point.xz()) - MapEdges.HalfSize(location));
        return gap.X < distance || gap.Y < distance;
    }
}
