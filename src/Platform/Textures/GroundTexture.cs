using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Textures;

/// <summary>All the detail of the ground in one picture that fits together on all sides, so that a pixel needs one look-up.</summary>
public static class GroundTexture
{
    /// <summary>
    /// Red roughens borders and green makes patches; blue holds tufts of grass and alpha small stones, both around one half, and at its
    /// full value the flowers in the grass.
    /// </summary>
    [Recipe("tex/ground")]
    public static Texture Make(int size = 512)
    {
        var texture = new Texture(size, size, NoiseTexture.Make(3, size, cells: 6, layers: 4).Pixels) { Repeat = true, IsFinal = true };
        var (pixels, random) = (texture.Pixels, new UniformRandom(1));
        for (var i = 0; i < pixels.Length; i += 4)
            pixels[i + 2] = pixels[i + 3] = 128;
        for (var tuft = 0; tuft < 260; tuft++)
        {
            var (root, tall, value) = (AnyPlace(), random.Range(0.011f, 0.02f) * size, tuft % 3 == 0 ? 255 : 0);
            for (var step = 0; step < 3 * 8; step++)
            {
                var (side, up) = (step / 8 - 1, step % 8 / 7f);
                Dot(root + new Vector2(side * (0.22f + 0.3f * up * up), up * (side == 0 ? 1.2f : 0.85f)) * tall, 1.5f - up * 0.7f, 2,
                    value);
            }
        }
        for (var stone = 0; stone < 420; stone++)
        {
            var (place, radius) = (AnyPlace(), random.Range(0.002f, stone % 6 == 0 ? 0.01f : 0.005f) * size);
            Dot(place - Vector2.UnitY * radius * 0.5f, radius * 1.1f, 3, 20);
            Dot(place, radius, 3, stone % 3 == 0 ? 60 : 210);
        }
        for (var patch = 0; patch < 22; patch++)
        {
            var middle = AnyPlace();
            for (var bloom = 0; bloom < 4 + patch; bloom++)
            {
                var place = middle + new Vector2(random.Range(-0.05f, 0.05f), random.Range(-0.05f, 0.05f)) * random.Range(0.3f, 1f) * size;
                Dot(place - Vector2.UnitY * 2.2f, 2.6f, 2, 20);
                Dot(place, 2.8f, 3, 255);
            }
        }
        return texture;

        Vector2 AnyPlace() => new Vector2(1 + random.Value, 1 + random.Value) * size;

        void Dot(Vector2 center, float radius, int channel, int value)
        {
            for (var y = (int)(center.Y - radius); y <= center.Y + radius + 1; y++)
            {
                for (var x = (int)(center.X - radius); x <= center.X + radius + 1; x++)
                {
                    ref var pixel = ref pixels[(y % size * size + x % size) * 4 + channel];
                    pixel = (byte)float.Lerp(pixel, value, Math.Clamp(radius - Vector2.Distance(center, new Vector2(x, y)), 0, 1));
                }
            }
        }
    }
}
