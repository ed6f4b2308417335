using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A pair of raw samples serves two normal draws.</summary>
public sealed class GaussianDistributionData
{
    [JsonName("r1")] public int Remainder1;
    [JsonName("r2")] public int Remainder2;

    /// <summary>0 takes the cosine side next, 1 the sine side.</summary>
    [JsonName("axis")] public int Axis;
}
