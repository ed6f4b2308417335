using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures;

/// <summary>Clouds of random brightness that fit together on all sides.</summary>
public static class NoiseTexture
{
    /// <summary>Red, green, blue and alpha hold four independent patterns.</summary>
    /// <param name="cells">Large spots along a side; each following layer has twice as many.</param>
    [Recipe("tex/noise")]
    public static Texture Make(int seed = 0, int size = 256, int cells = 4, int layers = 5)
    {
        var texture = new Texture(size, size) { Repeat = true, Mipmaps = true };
        var random = new Random(seed);
        var sum = new float[size * size * 4];
        var strength = 0.5f;
        for (var layer = 0; layer < layers; layer++)
        {
            AddLayer(sum, size, cells << layer, strength, random);
            strength /= 2;
        }
        for (var i = 0; i < size * size; i++)
            texture[i % size, i / size] = new Color(sum[i * 4], sum[i * 4 + 1], sum[i * 4 + 2], sum[i * 4 + 3]);
        return texture;
    }

    private static void AddLayer(float[] sum, int size, int cells, float strength, Random random)
    {
        var spots = new float[cells * cells * 4];
        for (var i = 0; i < spots.Length; i++)
            spots[i] = random.NextSingle() * strength;
        for (var y = 0; y < size; y++)
        {
            var (low, high, up) = Place(y);
            for (var x = 0; x < size; x++)
            {
                var (left, right, along) = Place(x);
                for (var part = 0; part < 4; part++)
                {
                    var lower = Mix(Spot(left, low, part), Spot(right, low, part), along);
                    var upper = Mix(Spot(left, high, part), Spot(right, high, part), along);
                    sum[(y * size + x) * 4 + part] += Mix(lower, upper, up);
                }
            }
        }

        (int, int, float) Place(int pixel)
        {
            var at = pixel * cells / (float)size;
            var part = at - (int)at;
            return ((int)at, ((int)at + 1) % cells, part * part * (3 - 2 * part));
        }

        float Spot(int x, int y, int part) => spots[(y * cells + x) * 4 + part];

        static float Mix(float a, float b, float t) => a + (b - a) * t;
    }
}
