using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class DayNightTimeData
{
    /// <summary>Game seconds; a day has 3600.</summary>
    [JsonName("time")] public double Time;
}
