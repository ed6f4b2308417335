using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GunsmithData
{
    /// <summary>Time of the last repair.</summary>
    [JsonName("last_ts")] public double LastTs;
}
