/*
 * Serves as the base of the pack item records, which add fields of their own and a record kind.
 * ShopV2IntentData keeps different kinds in one list through this type.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>One thing that a pack gives.</summary>
public partial class ShopV2ItemData
{
    [JsonName("is_bonus")] public bool IsBonus;

    /// <summary>A <see cref="ShowV2ItemAppearanceType"/>.</summary>
    [JsonName("appearance_type")] public int AppearanceType;

    [JsonName("sender")] public string? Sender;
    [JsonName("receiver")] public string? Receiver;
    [JsonName("tracking_coin_id")] public string? TrackingCoinId;
}
