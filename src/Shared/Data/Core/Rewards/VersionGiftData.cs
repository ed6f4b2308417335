/*
 * Records one processing of a version gift: when it happened, under which build and content
 * version, which variant and items were involved, and whether applying it failed. VersionGiftsData
 * collects these entries.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class VersionGiftData
{
    [JsonName("ts")] public double Ts;
    [JsonName("take_data_version")] public DataVersionData TakeDataVersion = new();
    [JsonName("content_version")] public int ContentVersion;

    /// <summary>Empty when no variant fitted the player.</summary>
    [JsonName("gift_variant_id")] public string? GiftVariantId;

    [JsonName("apply_failed")] public bool ApplyFailed;
    [JsonName("items")] public Dictionary<string, int> Items = [];
}
