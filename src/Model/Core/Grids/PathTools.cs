namespace Murvel.Model.Core;

public delegate void OnPoint(int x, int y);

/// <summary>Filled shapes on grids, cell by cell.</summary>
public static class PathTools
{
    /// <summary>The middle row first, then the rows above and below it in pairs.</summary>
    public static void RasterizeCircleFill(int x0, int y0, int radius, OnPoint walker)
    {
        var halfWidth = radius;
        for (var dy = 0; dy <= radius; dy++)
        {
            while (halfWidth * halfWidth + dy * dy > radius * radius + radius)
                halfWidth--;

            for (var dx = -halfWidth; dx <= halfWidth; dx++)
            {
                walker(x0 + dx, y0 + dy);
                if (dy > 0)
                    walker(x0 + dx, y0 - dy);
            }
        }
    }

    /// <summary>Every hexagon within n steps.</summary>
    public static void RasterizeAxialHexFill(int q0, int r0, int n, OnPoint walker)
    {
        for (var dq = -n; dq <= n; dq++)
            for (var dr = Math.Max(-n, -dq - n); dr <= Math.Min(n, -dq + n); dr++)
                walker(q0 + dq, r0 + dr);
    }
}
