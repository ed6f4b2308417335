using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class VersionGiftsData
{
    /// <summary>One entry each time the gift was processed, given or not.</summary>
    [JsonName("stat")] public List<VersionGiftData> Stat = [];
}
