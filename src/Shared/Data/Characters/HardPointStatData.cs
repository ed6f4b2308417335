using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class HardPointStatData
{
    /// <summary>Points invested by the player.</summary>
    [JsonName("hard_points")] public int HardPoints;
}
