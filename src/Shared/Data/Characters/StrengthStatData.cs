using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class StrengthStatData
{
    [JsonName("hard_points")] public HardPointStatData? HardPoints;

    /// <summary>Random spread that this character was born with.</summary>
    [JsonName("fluct")] public int Fluct;
}
