/*
 * Counts showings and keeps a show time in epoch seconds, both 0 at first.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AdPlacementData
{
    [JsonName("show_count")] public int ShowCount;
    [JsonName("show_ts")] public double ShowTs;
}
