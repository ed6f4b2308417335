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
    public static bool CheckValidNoiseValue(float x, float z, NoiseParam noiseParam, UniformRandom random) =>
        random.Value < MathF.Pow(GetNoiseValue(x, z, noiseParam), 4);
}
