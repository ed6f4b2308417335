namespace Murvel.Platform.Ui;

/// <summary>Where in a rectangle its content goes.</summary>
public enum Alignment
{
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
}

public static class Alignments
{
    /// <summary>0, 1/2 or 1 from left to right (axis 0) or from the upper to the lower edge (axis 1).</summary>
    public static float Along(this Alignment alignment, int axis) => (axis == 0 ? (int)alignment % 3 : (int)alignment / 3) / 2f;

    /// <summary>Left becomes right, for languages that are written from the right.</summary>
    public static Alignment Mirrored(this Alignment alignment) => (Alignment)((int)alignment / 3 * 3 + 2 - (int)alignment % 3);
}
