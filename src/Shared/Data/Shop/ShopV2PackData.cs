using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2PackData
{
    [JsonName("listed_ts")] public double ListedTs;
    [JsonName("bought_ts")] public double BoughtTs;

    /// <summary>Fixed end given by an offer; 0 without one.</summary>
    [JsonName("expire_ts")] public double ExpireTs;

    /// <summary>For packs that expire some time after the next purchase: when that was.</summary>
    [JsonName("expiration_start_ts")] public double ExpirationStartTs;

    /// <summary>The player has seen it since it was listed.</summary>
    [JsonName("is_watched")] public bool IsWatched;

    [JsonName("is_cooldown")] public bool IsCooldown;
    [JsonName("is_expired")] public bool IsExpired;

    /// <summary>Listed now.</summary>
    [JsonName("is_active")] public bool IsActive;

    /// <summary>Since the pack was last listed.</summary>
    [JsonName("sold_amount")] public int SoldAmount;

    /// <summary>In percent.</summary>
    [JsonName("discount")] public int Discount;

    /// <summary>An offer set the discount, so the pack's own table does not apply.</summary>
    [JsonName("is_generated_discount")] public bool IsGeneratedDiscount;

    [JsonName("offer_view_id")] public string? OfferViewId;
    [JsonName("transaction_id")] public string? TransactionId;

    /// <summary>Chosen for this listing.</summary>
    [JsonName("items")] public List<ShopV2ItemData> Items = [];

    [JsonName("offer_data")] public ShopV2OfferData? OfferData;
}
