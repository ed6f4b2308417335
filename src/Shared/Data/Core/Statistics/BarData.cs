using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class BarData
{
    /// <summary>What was added without a key.</summary>
    [JsonName("value")] public double Value;

    [JsonName("counters")] public Dictionary<string, double> Counters = [];
}
