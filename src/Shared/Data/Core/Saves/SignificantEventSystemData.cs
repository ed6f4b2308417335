using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SignificantEventSystemData
{
    [JsonName("index")] public int Index;

    /// <summary>Oldest first, each as "index,build number,seconds,revision,data".</summary>
    [JsonName("events_packed")] public List<string> EventsPacked = [];
}
