using System.Numerics;
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Tells whether a wall stands in the way of an attack.</summary>
public static class PhysicsHelper
{
    /// <summary>Metres above the feet, so that the ray clears the ground and low steps.</summary>
    private const float RayHeight = 0.6f;

    /// <param name="targetPosition">Where the attack goes.</param>
    /// <param name="sourcePosition">Where it comes from.</param>
    /// <param name="collidedPosition">Where it ends: at the wall, or at the target.</param>
    /// <param name="world">Has the port to the scene.</param>
    public static bool CheckWalls(Vector3 targetPosition, Vector3 sourcePosition, out Vector3 collidedPosition, World world)
    {
        var offset = targetPosition - sourcePosition;
        var direction = offset.LengthSquared() < 0.01f ? Vector3.UnitX : Vector3.Normalize(offset);
        var blocked =
            world.Providers.Physics.RaycastWalls(sourcePosition + RayHeight * Vector3.UnitY, direction, offset.Length(), out var wall);
        collidedPosition = blocked ? wall : targetPosition;
        return blocked;
    }
}
