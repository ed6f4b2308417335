using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Physics;

namespace Murvel.Client.Presentation.SceneTools;

/// <summary>The box of a thing in the world, known even while its collider is switched off.</summary>
public sealed class ColliderBounds : Component
{
    private Bounds? _worldBoundsStatic;

    public Vector3 Center { get; set; }

    /// <summary>Half the sides, in the object's own space.</summary>
    public Vector3 Extents { get; set; }

    /// <summary>It never moves, so its box is worked out once.</summary>
    public bool IsTransformStatic { get; set; }

    public static Bounds CalculateWorldBounds(Transform transform, Bounds bounds) => bounds.Moved(transform.World);

    /// <summary>A capsule counts as upright.</summary>
    public static Bounds CalculateLocalBoundsForOfflineCollider(Collider collider) => Bounds.Around(collider.Center, collider switch
    {
        BoxCollider box => box.Size,
        SphereCollider sphere => new Vector3(sphere.Radius * 2),
        CapsuleCollider capsule => new Vector3(capsule.Radius * 2, capsule.Height, capsule.Radius * 2),
        _ => throw new NotSupportedException($"A {collider.GetType().Name} has no box of its own."),
    });

    public static Bounds CalculateWorldBoundsForOfflineCollider(Collider collider) =>
        CalculateWorldBounds(collider.Transform, CalculateLocalBoundsForOfflineCollider(collider));

    public Bounds CalculateWorldBounds() => CalculateWorldBounds(Transform, Bounds.Around(Center, Extents * 2));

    public Bounds GetWorldBounds() => IsTransformStatic ? _worldBoundsStatic ??= CalculateWorldBounds() : CalculateWorldBounds();

    public void InvalidateCache() => _worldBoundsStatic = null;
}
