/*
 * Shrinks by a whole number: each pixel of the copy is the mean of a square block of the picture,
 * taken channel by channel.
 */
using Murvel.Platform.Navigation;

namespace Murvel.Platform.Textures;

/// <summary>Makes small copies of pictures.</summary>
public static class Thumbnail
{
    /// <summary>The picture itself, or a copy whose longer side is at most so many pixels.</summary>
    public static Texture Shrink(this Texture picture, int largestSide)
    {
        // Rounded up, so that the limit holds: 1000 pixels with at most 300 give step 4 and a side
        // of 250.
        var step = (Math.Max(picture.Width, picture.Height) + largestSide - 1) / largestSide;
        if (step <= 1)
            return picture;

        // Rounded down, so that each block lies wholly inside the picture; left-over columns at
        // the right and rows at the top are dropped.
        var small = new Texture(picture.Width / step, picture.Height / step);
        for (var y = 0; y < small.Height; y++)
        {
            for (var x = 0; x < small.Width; x++)
                Average(picture, x * step, y * step, step, small.Pixels.AsSpan((y * small.Width + x) * 4, 4));
        }

        return small;
    }

    private static void Average(Texture picture, int left, int bottom, int step, Span<byte> result)
    {
        for (var channel = 0; channel < 4; channel++)
        {
            var sum = 0;
            for (var y = bottom; y < bottom + step; y++)
            {
                for (var x = left; x < left + step; x++)
                    sum += picture.Pixels[(y * picture.Width + x) * 4 + channel];
            }

            result[channel] = (byte)(sum / (step * step));
        }
    }
}
