namespace Murvel.Model.Core;

/// <summary>
/// A grid of hexagons whose centres lie one unit apart. With axis 0 its rows run along x, with axis 1 its columns run along y.
/// </summary>
public static class AxialTransform
{
    private const int ToSpace = 0;
    private const int ToAxial = 1;

    // An array, since a span of constants is allocated anew at each use in a debug build.
    private static readonly float[] Matrices =
    [
        1, 0.5f, 0, 0.8660254f,
        0.8660254f, 0, 0.5f, 1,
        1, -0.57735026f, 0, 1.1547005f,
        1.1547005f, 0, -0.57735026f, 1,
    ];

    /// <summary>Two matrices (to space, to axial), each for the two axes, each as two rows of two.</summary>
    public static ReadOnlySpan<float> AxialMatrix => Matrices;

    /// <summary>The step to one of the six neighbours.</summary>
    public static (int Q, int R) GetAxialDirection(int directionIndex) =>
        (directionIndex > 4 ? 0 : Math.Sign(2 - directionIndex), directionIndex < 1 ? 0 : Math.Sign(directionIndex - 3));

    public static (float B1, float B2) AxialConvert(int matrix, int axis, float a1, float a2)
    {
        var m = AxialMatrix.Slice(matrix * 8 + axis * 4, 4);
        return (m[0] * a1 + m[1] * a2, m[2] * a1 + m[3] * a2);
    }

    public static (float X, float Y) AxialToSpace(int axis, float q, float r) => AxialConvert(ToSpace, axis, q, r);

    public static (int Q, int R) SpaceToAxial(int axis, float x, float y)
    {
        var (q, r) = AxialConvert(ToAxial, axis, x, y);
        return AxialRound(q, r);
    }

    /// <summary>The hexagon that contains a fractional position.</summary>
    public static (int Q, int R) AxialRound(float q, float r)
    {
        var (qi, ri) = ((int)MathF.Round(q), (int)MathF.Round(r));
        var (dq, dr) = (q - qi, r - ri);
        return dq * dq >= dr * dr ? (qi + (int)Math.Round(dq + 0.5 * dr), ri) : (qi, ri + (int)Math.Round(dr + 0.5 * dq));
    }

    /// <summary>From the offset layout in which hexagons are stored as a rectangular bitmap.</summary>
    public static (int Q, int R) DataLayoutToAxial(int axis, int datax, int datay) =>
        axis == 0 ? (datax - (datay >> 1), datay) : (datax, datay - (datax >> 1));

    public static (int X, int Y) AxialToDataLayout(int axis, int q, int r) => axis == 0 ? (q + (r >> 1), r) : (q, r + (q >> 1));
}
