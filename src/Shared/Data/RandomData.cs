using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Where a subtractive generator stands. Never part of the saved profile.</summary>
public sealed class RandomData
{
    [JsonName("inext")] public int inext;
    [JsonName("inextp")] public int inextp;

    /// <summary>56 words, the first of them unused; null until the generator is seeded.</summary>
    [JsonName("SeedArray")] public List<int>? SeedArray;
}
