/*
 * Saves how often the wheel was spun in the current period and when it last was.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class FortuneWheelData
{
    /// <summary>In the current period.</summary>
    [JsonName("spin_count")] public int SpinCount;

    [JsonName("last_spin_ts")] public double LastSpinTs;
}
