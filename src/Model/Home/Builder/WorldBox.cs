using System.Numerics;

namespace Murvel.Model.Home;

/// <summary>A box whose sides follow the world's axes; the extents are half of its size.</summary>
public readonly record struct WorldBox(Vector3 Center, Vector3 Extents)
{
    public Vector3 Min => Center - Extents;

    public Vector3 Max => Center + Extents;

    public static WorldBox Between(Vector3 min, Vector3 max) => new((min + max) / 2, (max - min) / 2);
}
