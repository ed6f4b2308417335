using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The server's settings for one player, fetched at start and never saved.</summary>
public sealed class UserPersonalConfigData
{
    /// <summary>By the salt of the test.</summary>
    [JsonName("ab_groups")] public Dictionary<string, AbGroupData> AbGroups = [];

    [JsonName("review_enabled")] public bool ReviewEnabled;
    [JsonName("user_status")] public int UserStatus;
    [JsonName("country")] public string? Country;

    /// <summary>Empty or unknown means "q0".</summary>
    [JsonName("payer_quantile")] public string? PayerQuantile;

    [JsonName("ads_mode")] public string? AdsMode;
    [JsonName("offer_mode")] public string? OfferMode;
    [JsonName("significant_system_data")] public SignificantSystemConfigData SignificantSystemConfig = new();

    /// <summary>When set, a notice to show before the game starts.</summary>
    [JsonName("cleanup_view")] public CleanupViewData? CleanupView;

    /// <summary>Clans are closed to this player.</summary>
    [JsonName("clan_permission_denied")] public bool ClanPermissionDenied;

    /// <summary>Above 0 while the account waits to be deleted.</summary>
    [JsonName("delete_account_request_ts")] public double DeleteAccountRequestTs;

    [JsonName("abandoned_cart_offer_discount_enabled")] public bool AbandonedCartOfferDiscountEnabled;
    [JsonName("user_report_requested")] public bool UserReportRequested;
}
