using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;

namespace Murvel.Client.Places;

/// <summary>The three noises of a location's terrain, each with its own shift and scale.</summary>
public sealed record TerrainNoise(Vector3 ShiftA, float ScaleA, Vector3 ShiftB, float ScaleB, Vector3 ShiftC, float ScaleC)
{
    public static TerrainNoise Of(LocationModel location) => new(
        location.NoiseShiftA, location.NoiseScaleA, location.NoiseShiftB, location.NoiseScaleB, location.NoiseShiftC, location.NoiseScaleC);

    /// <summary>About 0 to 1.</summary>
    public float Ridges(Vector3 position) => (CoherentNoise.Ridged(ShiftA + position * ScaleA) + 1) / 2;

    /// <summary>The ridges, and the billows that lie between them.</summary>
    public (float A, float B) GetRiggedBillowValue(Vector3 position)
    {
        var ridges = Ridges(position);
        return (ridges, (CoherentNoise.Billow(ShiftB + position * ScaleB) + 1) / 2 * (1 - ridges));
    }
}
