using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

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

    public Bounds CalculateWorldBounds() => CalculateWorldBounds(Transform, Bounds.Around(Center, Extents * 2));

    public Bounds GetWorldBounds() => IsTransformStatic ? _worldBoundsStatic ??= CalculateWorldBounds() : CalculateWorldBounds();

    public void InvalidateCache() => _worldBoundsStatic = null;
}
