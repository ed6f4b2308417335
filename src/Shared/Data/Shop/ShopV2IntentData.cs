using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A purchase that was started in a store and is not confirmed yet.</summary>
public sealed class ShopV2IntentData
{
    [JsonName("ts")] public double Ts;
    [JsonName("pack_id")] public string? PackId;

    /// <summary>Fixed at the start, whatever becomes of the pack.</summary>
    [JsonName("items")] public List<ShopV2ItemData> Items = [];

    [JsonName("analytics_context")] public ShopV2AnalyticsContextData AnalyticsContext = new();
}
