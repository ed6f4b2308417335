using System.Numerics;

namespace Murvel.Model.Core;

/// <summary>The port to the solid things of the scene. As it is, there are none.</summary>
public abstract class PhysicsProvider
{
    /// <summary>The collision layer of everything that stops an attack.</summary>
    public const string WallLayer = "RaycastBlocker";

    /// <summary>Finds the first wall on a ray; one at exactly its full length counts. The direction has length 1.</summary>
    public virtual bool RaycastWalls(Vector3 origin, Vector3 direction, float length, out Vector3 point)
    {
        point = default;
        return false;
    }
}

public sealed class DummyPhysicsProvider : PhysicsProvider;
