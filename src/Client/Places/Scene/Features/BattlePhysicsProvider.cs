/*
 * Answers wall raycasts by casting into the physics world against the wall layer alone.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;

namespace Murvel.Client.Places;

/// <summary>Tells the rules about the walls of whichever scene is loaded.</summary>
public sealed class BattlePhysicsProvider(PhysicsWorld physics) : PhysicsProvider
{
    private static readonly int Walls = Layers.Mask(WallLayer);

    public override bool RaycastWalls(Vector3 origin, Vector3 direction, float length, out Vector3 point)
    {
        // A length of zero or less casts nothing: the result is false and the point is the default
        // vector.
        var hit = length > 0 ? physics.Cast(origin, direction, length, Walls) : null;
        point = hit?.Point ?? default;
        return hit is not null;
    }
}
