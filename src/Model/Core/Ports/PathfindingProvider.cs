using System.Numerics;

namespace Murvel.Model.Core;

/// <summary>The port to the walkable ground of the scene.</summary>
public abstract class PathfindingProvider
{
    /// <summary>The walkable point nearest to <paramref name="point"/>, as seen from <paramref name="from"/>.</summary>
    public virtual Vector3 PointOnNavMesh(Vector3 from, Vector3 point) => Vector3.Zero;

    public virtual bool TryGetPointOnNavMesh(Vector3 from, Vector3 point, out Vector3 result)
    {
        result = Vector3.Zero;
        return false;
    }

    /// <summary>A free place for the player to appear.</summary>
    public virtual bool TryPlayerSpawnSlotPosition(out Vector3 result)
    {
        result = Vector3.Zero;
        return false;
    }
}

public sealed class DummyPathfindingProvider : PathfindingProvider;
