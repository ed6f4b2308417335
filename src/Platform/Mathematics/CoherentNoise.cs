using System.Numerics;

namespace Murvel.Platform.Mathematics;

/// <summary>Kinds of noise of six octaves, each from about -1 to 1.</summary>
public static class CoherentNoise
{
    private const int Octaves = 6;

    // Keeps the octaves from sharing their zeros at whole numbers.
    private static readonly Vector3 OctaveShift = new(17.3f, 5.7f, 9.1f);

    public static float Perlin(Vector3 place) => Noise.Layered(place, Octaves);

    /// <summary>Round heaps with creases between them.</summary>
    public static float Billow(Vector3 place)
    {
        var (sum, strength) = (0.5f, 1f);
        for (var i = 0; i < Octaves; i++, strength /= 2, place = place * 2 + OctaveShift)
            sum += (2 * MathF.Abs(Noise.At(place)) - 1) * strength;
        return sum;
    }

    /// <summary>Sharp ridges, which are rougher than the valleys between them.</summary>
    public static float Ridged(Vector3 place)
    {
        var (sum, strength, weight) = (0f, 1f, 1f);
        for (var i = 0; i < Octaves; i++, strength /= 2, place = place * 2 + OctaveShift)
        {
            var ridge = 1 - MathF.Abs(Noise.At(place));
            ridge *= ridge * weight;
            weight = Math.Clamp(ridge * 2, 0, 1);
            sum += ridge * strength;
        }
        return sum * 1.25f - 1;
    }
}
