using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Gifts in a server's answer.</summary>
public sealed class GiftsBatch
{
    [JsonName("result")] public string? Result;
    [JsonName("batch")] public List<GiftsListData> Batch = [];
}
