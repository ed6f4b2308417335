using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2Data
{
    [JsonName("packs")] public Dictionary<string, ShopV2PackData> Packs = [];
    [JsonName("slots")] public Dictionary<string, ShopV2SlotData> Slots = [];
    [JsonName("tabs")] public Dictionary<string, ShopV2TabData> Tabs = [];

    /// <summary>Purchases under way, by store transaction id.</summary>
    [JsonName("intent_stacks")] public Dictionary<string, ShopV2IntentStackData> IntentStacks = [];

    /// <summary>By kind of server offer or, for offers bound to a pack, by pack id.</summary>
    [JsonName("offer_logs")] public Dictionary<string, ShopV2OfferLogData> OfferLogs = [];

    [JsonName("chain_offers")] public Dictionary<string, ShopV2ChainOfferData> ChainOffers = [];
    [JsonName("abandoned_cart")] public ShopV2AbandonedCartData AbandonedCart = new();

    /// <summary>The first-buy offer was sold.</summary>
    [JsonName("fbo_sold")] public bool FboSold;

    [JsonName("max_sold_transaction_price")] public float MaxSoldTransactionPrice;

    /// <summary>When the player last opened the shop under its sale badge.</summary>
    [JsonName("last_displayed_sale_badge_ts")] public double LastDisplayedSaleBadgeTs;
}
