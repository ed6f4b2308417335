using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>State of a random stream.</summary>
public sealed class Xorshift128Data
{
    /// <summary>Null until seeded, then the four state words.</summary>
    [JsonName("x4")] public List<int>? X4;

    [JsonName("gaussian")] public GaussianDistributionData? Gaussian;
}
