using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationDifficultiesData
{
    /// <summary>The refresh period that the passes count for.</summary>
    [JsonName("period_number")] public int PeriodNumber;

    /// <summary>By location id.</summary>
    [JsonName("passes")] public Dictionary<string, int> Passes = [];
}
