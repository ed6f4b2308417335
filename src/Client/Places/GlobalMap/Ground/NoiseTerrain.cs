using Murvel.Platform.Mathematics;

namespace Murvel.Client.Places;

/// <summary>Where something grows.</summary>
public static class NoiseTerrain
{
    public static float GetNoiseValue(float x, float y, NoiseParam noiseParam)
    {
        var (amplitude, frequency, total) = (1f, 1f, 0f);
        for (var octave = 0; octave < noiseParam.Octaves; octave++)
        {
            var scale = noiseParam.Scale * frequency;
            total += amplitude * Noise.At((noiseParam.Offset.X + x) * scale, (noiseParam.Offset.Y + y) * scale);
            amplitude *= noiseParam.Persistance;
            frequency *= noiseParam.Lacunarity;
        }

        return noiseParam.RemapCurve.At(total);
    }

    /// <summary>Draws whether something grows at a spot: hardly ever where the noise is low, almost always where it is high.</summary>
    /// <param name="noiseParam2">Takes away up to all of it where this is low, and doubles it where this is high.</param>
    /// <param name="invertnoiseParam2">The other way round.</param>
    public static bool CheckValidNoiseValue(
        float x, float z, NoiseParam noiseParam, UniformRandom random, NoiseParam? noiseParam2 = null, bool invertnoiseParam2 = false)
    {
        var value = GetNoiseValue(x, z, noiseParam);
        if (noiseParam2 is not null)
        {
            var second = GetNoiseValue(x, z, noiseParam2);
            value *= 2 * (invertnoiseParam2 ? 1 - second : second);
        }

        return random.Value < MathF.Pow(value, 4);
    }

    /// <summary>Both are then high and low at the same places. Each keeps its curve.</summary>
    public static void SyncNoise(NoiseParam syncTo, NoiseParam syncFrom)
    {
        (syncTo.Scale, syncTo.Offset, syncTo.Octaves) = (syncFrom.Scale, syncFrom.Offset, syncFrom.Octaves);
        (syncTo.Persistance, syncTo.Lacunarity) = (syncFrom.Persistance, syncFrom.Lacunarity);
    }
}
