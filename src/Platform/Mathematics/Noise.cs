/*
 * Computes gradient noise: a place falls into a unit cell, each of the cell's eight corners gets a
 * slope from a shuffled table, and the slopes' values are blended. The flat At and Layered both
 * build on the At for three dimensions. The table is filled once and only read afterwards.
 */
using System.Numerics;

namespace Murvel.Platform.Mathematics;

/// <summary>Smooth random values that depend on the place alone (Perlin noise).</summary>
public static class Noise
{
    private static readonly byte[] Order = MakeOrder();

    /// <summary>From 0 to 1, around 0.5; it repeats every 256 units.</summary>
    public static float At(float x, float y) => Math.Clamp(At(new Vector3(x, y, 0.5f)) * 0.7f + 0.5f, 0, 1);

    /// <summary>From -1 to 1, around 0.</summary>
    public static float At(Vector3 place)
    {
        // Floor rather than a cast keeps cells even below zero: -0.3 lies in cell -1 at 0.7.
        var (x, y, z) = (MathF.Floor(place.X), MathF.Floor(place.Y), MathF.Floor(place.Z));
        var (fx, fy, fz) = (place.X - x, place.Y - y, place.Z - z);
        var (u, v, w) = (Fade(fx), Fade(fy), Fade(fz));
        var (ix, iy, iz) = ((int)x, (int)y, (int)z);
        return Mix(
            Mix(Mix(Corner(0, 0, 0), Corner(1, 0, 0), u), Mix(Corner(0, 1, 0), Corner(1, 1, 0), u), v),
            Mix(Mix(Corner(0, 0, 1), Corner(1, 0, 1), u), Mix(Corner(0, 1, 1), Corner(1, 1, 1), u), v),
            w);

        float Corner(int dx, int dy, int dz)
        {
            // The mask makes the pattern repeat and also maps -1 to 255. Each sum is at most 510,
            // which the doubled table covers.
            var hash = Order[Order[Order[(ix + dx) & 255] + ((iy + dy) & 255)] + ((iz + dz) & 255)];
            return Slope(hash, fx - dx, fy - dy, fz - dz);
        }
    }

    /// <summary>Several sizes on top of each other, each half as large and strong as the one before; about -1 to 1.</summary>
    public static float Layered(Vector3 place, int layers)
    {
        var sum = 0f;
        var strength = 1f;
        for (var i = 0; i < layers; i++)
        {
            sum += At(place) * strength;
            // Without the shift, whole numbers would stay whole when doubled, and every layer is 0
            // there.
            place = place * 2 + new Vector3(17.3f, 5.7f, 9.1f);
            strength /= 2;
        }
        return sum;
    }

    /// <summary>
    /// Level at 0 and 1, so no creases show between cells.
    /// </summary>
    private static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    private static float Mix(float a, float b, float t) => a + (b - a) * t;

    private static float Slope(int hash, float x, float y, float z) => (hash & 15) switch
    {
        0 or 12 => x + y,
        1 or 14 => y - x,
        2 => x - y,
        3 => -x - y,
        4 => x + z,
        5 => z - x,
        6 => x - z,
        7 => -x - z,
        8 => y + z,
        9 or 13 => z - y,
        10 => y - z,
        _ => -y - z,
    };

    private static byte[] MakeOrder()
    {
        var once = new byte[256];
        for (var i = 0; i < 256; i++)
            once[i] = (byte)i;
        // The fixed seed gives the same noise in each run; another one changes all that is built
        // on it.
        new Random(1).Shuffle(once);
        return [.. once, .. once, once[0], once[1]];
    }
}
