using System.Numerics;
using Murvel.Platform.Assets;

namespace Murvel.Platform.Ui;

/// <summary>
/// Which sides of its parent an element holds on to, such as <c>top right</c>. <c>wide</c> and <c>high</c> stretch it from side
/// to side, <c>fill</c> both ways; a direction that isn't mentioned is centred.
/// </summary>
public readonly record struct Placement(Vector2 Min, Vector2 Max)
{
    [ValueParser]
    internal static Placement Read(string text)
    {
        var (x, y) = (new Vector2(0.5f), new Vector2(0.5f));
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left":
                    x = Vector2.Zero;
                    break;
                case "right":
                    x = Vector2.One;
                    break;
                case "bottom":
                    y = Vector2.Zero;
                    break;
                case "top":
                    y = Vector2.One;
                    break;
                case "wide":
                    x = Vector2.UnitY;
                    break;
                case "high":
                    y = Vector2.UnitY;
                    break;
                case "fill":
                    x = y = Vector2.UnitY;
                    break;
                case "center":
                    break;
                default:
                    throw new FormatException($"'{word}' is none of left, right, top, bottom, center, wide, high, fill");
            }
        }
        return new Placement(new Vector2(x.X, y.X), new Vector2(x.Y, y.Y));
    }

    /// <summary>Puts a rectangle there, this far from the sides that it holds on to.</summary>
    internal void Apply(Rect rect, Edges margin)
    {
        rect.AnchorMin = Min;
        rect.AnchorMax = Max;
        var (position, delta) = (Vector2.Zero, rect.SizeDelta);
        for (var axis = 0; axis < 2; axis++)
        {
            var (low, high) = axis == 0 ? (margin.Left, margin.Right) : (margin.Lower, margin.Upper);
            if (Min[axis] == Max[axis])
                position[axis] = Min[axis] == 0 ? low : Min[axis] == 1 ? -high : low - high;
            else
                (delta[axis], position[axis]) = (-low - high, low + (-low - high) * rect.Pivot[axis]);
            if (Min[axis] == Max[axis])
                position[axis] += delta[axis] * (rect.Pivot[axis] - Min[axis]);
        }
        rect.SizeDelta = delta;
        rect.AnchoredPosition = position;
    }
}
