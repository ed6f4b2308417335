using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class RoadData
{
    [JsonName("ts")] public double StartTs;

    /// <summary>Either sign is 1 or -1 and bends the road as drawn.</summary>
    [JsonName("sign_a")] public int SignA;

    [JsonName("sign_b")] public int SignB;

    /// <summary>In the order of travel.</summary>
    [JsonName("road")] public List<RoadPartData> Road = [];
}
