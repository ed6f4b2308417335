/*
 * Places the unit hexagon grid of AxialTransform in the world: cells become positions by scaling
 * and then shifting, and positions become cells by undoing the shift first and the scale second.
 */
using System.Numerics;

namespace Murvel.Model.Core;

/// <summary>A grid of hexagons laid on the ground.</summary>
public struct AxialTransformXZ(Vector3 offset, float scale, int axis)
{
    public Vector3 Offset { get; private set; } = offset;

    /// <summary>Metres between neighbouring centres.</summary>
    public float Scale { get; } = scale;

    public int Axis { get; } = axis;

    public void SetOffset(Vector3 offset) => Offset = offset;

    public readonly Vector3 AxialToSpace(AxialCoord crd) => AxialToSpace(crd.Q, crd.R);

    /// <summary>
    /// With axis 0, scale 2 and no offset, (1, 1) lands at x 3, z about 1.73.
    /// </summary>
    public readonly Vector3 AxialToSpace(float q, float r)
    {
        var (x, y) = AxialTransform.AxialToSpace(Axis, q, r);
        return new Vector3(Offset.X + x * Scale, Offset.Y, Offset.Z + y * Scale);
    }

    /// <summary>
    /// Height is ignored, and Scale must not be zero, since it divides.
    /// </summary>
    public readonly AxialCoord SpaceToAxial(Vector3 position)
    {
        var (q, r) = AxialTransform.SpaceToAxial(Axis, (position.X - Offset.X) / Scale, (position.Z - Offset.Z) / Scale);
        return new AxialCoord(q, r);
    }
}
