using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class HardPointResourceData : ResourceData
{
    [JsonName("hard_points")] public int HardPoints;
}
