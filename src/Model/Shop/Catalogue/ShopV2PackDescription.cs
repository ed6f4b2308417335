using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What the player buys: its price, its goods, and when it is offered. Times are in seconds.</summary>
public sealed partial class ShopV2PackDescription(string id, RawNode node, References references) : Description(id)
{
    private readonly bool _removeWhenExpired = node.GetBool("remove_when_expired");
    private readonly bool _useServerShopOffer = node.GetBool("use_server_shop_offer");

    public ShopV2PaymentDescription Payment { get; } = ReadPayment(id, node, references);
    public ShopV2PaymentDescription? AltPayment { get; } = node.TryGetRule<ShopV2PaymentDescription>("alt_payment", references);
    public ShopV2PackType Type { get; } = node.GetEnum<ShopV2PackType>("type");
    public ShopV2SlotDescription Slot { get; } = references.ShopV2Slots[node.GetString("slot_id")];

    public IReadOnlyList<string> BasketIds { get; } = node.GetIds<ShopV2BasketDescription>("basket_ids");

    /// <summary>Shown before the purchase in place of the real ones.</summary>
    public IReadOnlyList<string> PreviewBasketIds { get; } = node.GetIds<ShopV2BasketDescription>("preview_basket_ids");

    public ShopV2BasketSelectionType BasketSelectionType { get; } = node.GetEnum<ShopV2BasketSelectionType>("basket_selection_type");
    public float DoubleRewardProbability { get; } = node.GetFloat("double_reward_probability");

    /// <summary>Its items are fixed when it is listed. Every pack whose items are generated needs this.</summary>
    public bool SelectItemsOnInit { get; } = node.GetBool("select_items_on_init");

    public ShopV2ServerPayItemDescription? ServerPayItem { get; } =
        references.ShopV2ServerPayItems.GetByKeyIfContains(node, "server_pay_items_id");

    public string ServerShopOfferId { get; } = node.GetString("server_shop_offer_id");
    public string ServerTimerId { get; } = node.GetString("server_timer_id");

    /// <summary>In percent.</summary>
    public int Discount { get; } = node.GetInt("discount");

    public string DiscountTableId { get; } = node.GetId<ShopV2DiscountTableDescription>("discount_table_id");

    /// <summary>Sales until it is sold out; 0 for no limit.</summary>
    public int Limit { get; } = node.GetInt("limit");

    public double ExpireTimer { get; } = node.GetDouble("expire_timer");
    public double CooldownTimer { get; } = node.GetDouble("cooldown_timer");
    public string LinkExpireTimerToCooldownPackId { get; } = node.GetId<ShopV2PackDescription>("link_expire_timer_to_cooldown_pack_id");

    /// <summary>Its time runs from the first store purchase made while it is listed.</summary>
    public bool UseExpirationStartTs { get; } = node.GetBool("use_expiration_start_ts");

    /// <summary>It leaves when its building's collection has nothing left to buy.</summary>
    public bool ExpireCollectionShopItem { get; } = node.GetBool("expire_collection_shop_item");

    public bool WatchedOnInit { get; } = node.GetBool("watched_on_init");
    public bool ReuseSold { get; } = node.GetBool("reuse_sold");
    public bool ReuseExpired { get; } = node.GetBool("reuse_expired");

    /// <summary>The cooldown starts when it is sold out, and its end restores the limit.</summary>
    public bool CooldownAfterSoldAll { get; } = node.GetBool("cooldown_after_sold_all");

    public bool OccupySlotUntilExpired { get; } = node.GetBool("occupy_slot_until_expired");
    public bool RemoveWhenCooldown { get; } = node.GetBool("remove_when_cooldown");

    /// <summary>It is free once a store purchase was made on the tab <see cref="RequiredTabId"/>.</summary>
    public bool PayWithTransactionOnOtherTab { get; } = node.GetBool("pay_with_transaction_on_other_tab");

    public string RequiredTabId { get; } = node.GetId<ShopV2TabDescription>("required_tab_id");

    // Who is offered it. A bound of 0 and an empty list admit everybody.
    public string RequirementId { get; } = node.GetString("requirement_id");
    public IRequirement? Requirement { get; } = references.Requirements.GetOptional(node, "requirement_id")?.Requirement;
    public ShopV2ConversionType ConversionType { get; } = node.GetEnum<ShopV2ConversionType>("conversion_type");
    public AbVariationDescription? AbVariation { get; } = references.AbVariations.GetByKeyIfContains(node, "ab_variation_id");
    public IReadOnlyList<string> AbMediasources { get; } = node.GetStringList("ab_mediasources");
    public IReadOnlyList<string> AbMediasourcesExcluded { get; } = node.GetStringList("ab_mediasources_excluded");
    public int BpLevelMin { get; } = node.GetInt("bp_level_min");
    public int BpLevelMax { get; } = node.GetInt("bp_level_max");
    public int BpLevelQ0Min { get; } = node.GetInt("bp_level_q0_min");
    public int BpLevelQ0Max { get; } = node.GetInt("bp_level_q0_max");
    public IReadOnlyList<string> Quantiles { get; } = node.GetIds<QuantileDescription>("quantiles");
    public IReadOnlyList<string> Platforms { get; } = node.GetStringList("platforms");
    public IReadOnlyList<string> BlockedByPacks { get; } = node.GetIds<ShopV2PackDescription>("blocked_by_packs");
    public IReadOnlyList<string> Countries { get; } = node.GetStringList("countries");
    public IReadOnlyList<string> CountriesExcluded { get; } = node.GetStringList("countries_excluded");
    public int MinSoldInSlotInclusive { get; } = node.GetInt("min_sold_in_slot_inclusive");
    public int MaxSoldInSlotExclusive { get; } = node.GetInt("max_sold_in_slot_exclusive");
    public int DaysWithoutVip { get; } = node.GetInt("days_without_vip");

    /// <summary>It is listed only while the player hasn't looked at its tab.</summary>
    public bool FirstSight { get; } = node.GetBool("first_sight");

    /// <summary>Of the packs that a slot could show, those with the smallest value are drawn from.</summary>
    public int PriorityOrder { get; } = node.GetInt("priority_order");

    public bool IsExpiring =>
        ExpireTimer > 0
        || LinkExpireTimerToCooldownPackId.Length > 0
        || Slot.ManageType is ShopV2PackManageType.Context or ShopV2PackManageType.Personal
        || IsChainOffer;

    public bool IsRemovedWhenExpired => Slot.ManageType != ShopV2PackManageType.Shop || _removeWhenExpired;
    public bool IsChainOffer => Dialog == ShopV2DialogType.ChainOffer;
    public bool IsPremiumRewardsOffer => Dialog == ShopV2DialogType.PremiumRewardsOffer;
    public bool IsRequestedFromServer => _useServerShopOffer || Slot.ManageType == ShopV2PackManageType.Personal;

    /// <summary>False if the build has none of the stores, networks and walls in which it could be paid.</summary>
    public bool CanBePaid(World world) => Payment.IsAvailable(world) || AltPayment?.IsAvailable(world) == true;

    private static ShopV2PaymentDescription ReadPayment(string id, RawNode node, References references)
    {
        var payment = node.GetRule<ShopV2PaymentDescription>("payment", references);
        if (payment is ShopV2SubscriptionPaymentDescription && node.GetStringList("basket_ids").Count > 0)
        {
            throw new InvalidDataException(
                $"{id} pack have subscription payment and contains basket items! Make sure this pack doesn't contains any basket id");
        }
        return payment;
    }
}
