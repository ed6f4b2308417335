namespace Murvel.Platform.Textures;

/// <summary>
/// Makes the smaller copies of a texture that are seen from afar. Where the processor also draws, OpenGL's own way takes ten times as long,
/// and an icon that is added to a large sheet would stop the game for a moment.
/// </summary>
public static class Mipmaps
{
    /// <summary>Each pixel becomes the mean of four. Both spans may begin at the same place.</summary>
    public static void Halve(ReadOnlySpan<uint> pixels, int width, int height, Span<uint> half)
    {
        var (toRight, toUpper) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        var (halfWidth, halfHeight) = (Half(width), Half(height));
        for (var y = 0; y < halfHeight; y++)
        {
            for (var x = 0; x < halfWidth; x++)
            {
                var at = 2 * (y * width + x);
                half[y * halfWidth + x] = Mean(pixels[at], pixels[at + toRight], pixels[at + toUpper], pixels[at + toUpper + toRight]);
            }
        }
    }

    public static int Half(int side) => Math.Max(1, side / 2);

    /// <summary>Adds red and blue in one step, and green and alpha in another; each has eight free bits above it.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint Pair = 0x00ff00ff;
        const uint Round = 0x00020002;
        var low = ((a & Pair) + (b & Pair) + (c & Pair) + (d & Pair) + Round) >> 2 & Pair;
        var high = ((a >> 8 & Pair) + (b >> 8 & Pair) + (c >> 8 & Pair) + (d >> 8 & Pair) + Round) >> 2 & Pair;
        return low | high << 8;
    }
}
