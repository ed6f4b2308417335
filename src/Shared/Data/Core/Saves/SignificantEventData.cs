/*
 * Holds one significant event in unpacked form. Its five fields match, in order, the parts of the
 * packed text in SignificantEventSystemData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SignificantEventData
{
    [JsonName("index")] public int Index;
    [JsonName("build_number")] public int BuildNumber;
    [JsonName("ts")] public double Ts;
    [JsonName("revision")] public long Revision;
    [JsonName("data")] public string? Data;
}
