using Murvel.Platform.Rendering;

namespace Murvel.Platform.Ui;

/// <summary>A colour for each corner of a letter.</summary>
public readonly record struct CornerColors(Color UpperLeft, Color UpperRight, Color LowerLeft, Color LowerRight)
{
    public CornerColors(Color upper, Color lower)
        : this(upper, upper, lower, lower)
    {
    }
}
