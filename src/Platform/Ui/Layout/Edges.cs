namespace Murvel.Platform.Ui;

/// <summary>Widths along the four sides, in canvas units. Written as one number, "horizontal vertical" or all four.</summary>
public readonly record struct Edges(float Left, float Right, float Upper, float Lower)
{
    public Edges(float all)
        : this(all, all, all, all)
    {
    }

    public Edges(float horizontal, float vertical)
        : this(horizontal, horizontal, vertical, vertical)
    {
    }

    /// <summary>Both sides of an axis, 0 for x and 1 for y.</summary>
    internal float Along(int axis) => axis == 0 ? Left + Right : Upper + Lower;

    /// <summary>The side where a layout begins.</summary>
    internal float Before(int axis) => axis == 0 ? Left : Upper;
}
