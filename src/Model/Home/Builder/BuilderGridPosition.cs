using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <summary>A cell of the builder grid: its column along the world's x and its row along z.</summary>
public readonly record struct BuilderGridPosition(int X, int Z)
{
    public static readonly BuilderGridPosition None = new(-1, -1);

    public static BuilderGridPosition Make(int x, int z) => new(x, z);

    public BuilderGridPosition Shift(int dx, int dz) => new(X + dx, Z + dz);

    public BuilderGridPosition Clamp(SpaceTransform transform) =>
        new(Math.Clamp(X, 0, transform.GridSizeX - 1), Math.Clamp(Z, 0, transform.GridSizeY - 1));

    public bool IsInGrid(SpaceTransform transform) => IsInGrid(transform, 1, 1);

    /// <summary>Whether the whole rectangle is in the grid of which this is the lowest cell.</summary>
    public bool IsInGrid(SpaceTransform transform, int w, int h) =>
        X >= 0 && Z >= 0 && X <= transform.GridSizeX - w && Z <= transform.GridSizeY - h;

    public bool IsInRect(BuilderGridRect rect) =>
        X >= rect.Position.X && X <= rect.Max.X && Z >= rect.Position.Z && Z <= rect.Max.Z;

    /// <summary>The point at some fractions of the rectangle of which this is the lowest cell.</summary>
    public Vector3 WorldPosition(SpaceTransform transform, int sizeX, int sizeZ, float fx, float fz, float y) =>
        transform.DescribeIndex(X, Z, sizeX * fx, sizeZ * fz).ToV3(y);
}
