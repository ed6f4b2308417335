using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Where one named random stream stands.</summary>
public sealed class Xorshift128Data
{
    /// <summary>The four state words, the most recent first; null until the stream is seeded.</summary>
    [JsonName("x4")] public List<int>? X4;
    [JsonName("gaussian")] public GaussianDistributionData? Gaussian;
}
