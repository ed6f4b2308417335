using System.Numerics;
using Murvel.Model.Home;

namespace Murvel.Model.Places;

/// <content>Between the world and the builder's grid. Sizes are in cells; nothing here allocates.</content>
public sealed partial class LocationDescription
{
    /// <summary>The point at some fractions of a box whose lowest cell is the position.</summary>
    public Vector3 GetBuilderWorldPosition(BuilderGridPosition position, int sizeX, int sizeZ, float fx, float fz, float y) =>
        position.WorldPosition(BuilderGridSpaceTransform, sizeX, sizeZ, fx, fz, y);

    public BuilderGridPosition GetBuilderGridPosition(Vector3 point)
    {
        var (x, z) = BuilderGridSpaceTransform.DescribeSpace(point.X, point.Z);
        return new BuilderGridPosition(x, z);
    }

    /// <summary>The lowest cell of a box that is centred on the point as nearly as the grid allows.</summary>
    public BuilderGridPosition GetBuilderGridPositionFromAlignedBox(Vector3 point, int sizeX, int sizeZ) =>
        GetBuilderGridPosition(point - new Vector3(sizeX - 1, 0, sizeZ - 1) * (GridCellSize / 2f));

    /// <summary>The centre of that box.</summary>
    public Vector3 AlignBoxPositionToBuilderGrid(Vector3 point, int sizeX, int sizeZ, float y) =>
        GetBuilderWorldPosition(GetBuilderGridPositionFromAlignedBox(point, sizeX, sizeZ), sizeX, sizeZ, 0.5f, 0.5f, y);

    public Vector3 AlignPositionToBuilderGrid(Vector3 point) => AlignBoxPositionToBuilderGrid(point, 1, 1, 0);

    public bool CheckBuilderGridPositionInGrid(BuilderGridPosition position, int w = 1, int h = 1) =>
        position.IsInGrid(BuilderGridSpaceTransform, w, h);
}
