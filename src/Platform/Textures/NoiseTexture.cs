/*
 * Adds up layers of smoothed random spots, each layer with twice the cells and half the strength
 * of the one before. Make leaves the work to another core, where Paint gathers the layers as
 * floats and writes the colours at the end. One Random runs through the layers in turn, so the
 * order of drawing from it shapes the picture.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures;

/// <summary>Clouds of random brightness that fit together on all sides.</summary>
public static class NoiseTexture
{
    /// <summary>Red, green, blue and alpha hold four independent patterns.</summary>
    /// <param name="cells">Large spots along a side; each following layer has twice as many.</param>
    [Recipe("tex/noise")]
    public static Texture Make(int seed = 0, int size = 256, int cells = 4, int layers = 5) =>
        new Texture(size, size) { Repeat = true, Mipmaps = true, IsFinal = true }.PaintInBackground(texture => Paint(texture, seed, cells, layers));

    private static void Paint(Texture texture, int seed, int cells, int layers)
    {
        var (size, random) = (texture.Width, new Random(seed));
        var sum = new Vector4[size * size];
        // The strengths halve from 0.5, so the sum stays below 1: five layers reach at most
        // 0.96875.
        var strength = 0.5f;
        for (var layer = 0; layer < layers; layer++)
        {
            AddLayer(sum, size, cells << layer, strength, random);
            strength /= 2;
        }
        for (var i = 0; i < size * size; i++)
            texture[i % size, i / size] = new Color(sum[i].X, sum[i].Y, sum[i].Z, sum[i].W);
    }

    private static void AddLayer(Vector4[] sum, int size, int cells, float strength, Random random)
    {
        var spots = new Vector4[cells * cells];
        foreach (ref var spot in spots.AsSpan())
            spot = new Vector4(random.NextSingle(), random.NextSingle(), random.NextSingle(), random.NextSingle()) * strength;
        for (var y = 0; y < size; y++)
        {
            var (low, high, up) = Place(y);
            for (var x = 0; x < size; x++)
            {
                var (left, right, along) = Place(x);
                var lower = Mix(spots[low * cells + left], spots[low * cells + right], along);
                var upper = Mix(spots[high * cells + left], spots[high * cells + right], along);
                sum[y * size + x] += Mix(lower, upper, up);
            }
        }

        (int, int, float) Place(int pixel)
        {
            // With 256 pixels and 4 cells, pixel 224 lies at 3.5, halfway between spots 3 and 0:
            // the remainder leads back to the first, which makes opposite edges fit. The curve is
            // flat at both ends, so no creases show at the spots.
            var at = pixel * cells / (float)size;
            var part = at - (int)at;
            return ((int)at, ((int)at + 1) % cells, part * part * (3 - 2 * part));
        }

        static Vector4 Mix(Vector4 a, Vector4 b, float t) => a + (b - a) * t;
    }
}
