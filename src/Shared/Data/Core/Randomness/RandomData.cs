using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>State of the generator that seeds the streams.</summary>
public sealed class RandomData
{
    [JsonName("inext")] public int inext;
    [JsonName("inextp")] public int inextp;
    [JsonName("SeedArray")] public List<int>? SeedArray;
}
