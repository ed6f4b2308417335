/*
 * Holds plain numbers, flags and strings with no reference to live player data, so later changes
 * to the player do not alter it. ShopV2OfferData creates one with each offer.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The player's situation when an offer arrived.</summary>
public sealed class ShopV2OfferAnalyticsData
{
    [JsonName("enclosure_built")] public bool EnclosureBuilt;
    /// <summary>
    /// Saved as "vip_active"; the attribute keeps that name even if the field is renamed.
    /// </summary>
    [JsonName("vip_active")] public bool IsVipActive;
    [JsonName("is_payer")] public bool IsPayer;

    /// <summary>Megabytes.</summary>
    [JsonName("ram_size")] public int RamSize;

    /// <summary>The longer side in pixels.</summary>
    [JsonName("resolution")] public int ScreenResolution;

    /// <summary>Counted from 0.</summary>
    [JsonName("player_level")] public int PlayerLevel;

    [JsonName("battlepass_level")] public int BattlepassLevel;
    [JsonName("days_since_install")] public int DaysSinceInstall;
    [JsonName("num_of_purchases")] public int NumOfPurchases;
    [JsonName("armor_score")] public float ArmorScore;
    [JsonName("weapon_score")] public float WeaponScore;
    [JsonName("workbench_score")] public float WorkbenchScore;
    [JsonName("purchase_value")] public float PurchaseValue;
    [JsonName("ppi")] public float PPI;

    /// <summary>Minutes.</summary>
    [JsonName("playing_time")] public long PlayingTime;

    [JsonName("coins")] public long CoinsCount;
    /// <summary>
    /// A double, while PurchaseValue is a float: 0.1 stored as a float widens to about
    /// 0.1000000015, so the two should not be compared for equality.
    /// </summary>
    [JsonName("offer_value")] public double OfferValue;
    [JsonName("old_offer_value")] public double OldOfferValue;
    [JsonName("current_location")] public string? CurrentLocation;
    [JsonName("iso_code")] public string? IsoCode;
    [JsonName("language_code")] public string? LanguageCode;
    /// <summary>
    /// A plain number that starts at 0, so 0 alone does not show that it was set.
    /// </summary>
    [JsonName("server_offer_type")] public int ServerOfferType;
    [JsonName("analytic_af_content")] public string? AnalyticAfContent;
}
