using System.Numerics;

namespace Murvel.Platform.Physics;

/// <summary>Where a ray met a collider. The normal is zero when the ray began inside.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
