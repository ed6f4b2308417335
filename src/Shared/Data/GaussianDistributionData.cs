using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The pair of raw samples that serves a stream's next two normally distributed numbers.</summary>
public sealed class GaussianDistributionData
{
    [JsonName("r1")] public int Remainder1;
    [JsonName("r2")] public int Remainder2;

    /// <summary>0: the pair's cosine is next, 1: its sine, above: the pair is used up.</summary>
    [JsonName("axis")] public int Axis;
}
