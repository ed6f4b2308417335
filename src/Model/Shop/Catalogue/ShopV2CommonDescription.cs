/*
 * Reads the shop-wide settings from one node, keeping packs, locations and the price table as ids
 * while resolving the popup requirement at once. The transaction values are different: they start
 * empty and are filled later, one group at a time, through CacheTransactions.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The settings of the whole shop.</summary>
public sealed class ShopV2CommonDescription(RawNode node, References references)
{
    private readonly Dictionary<string, double> _transactionValues = [];

    public string BuildingPackId { get; } = node.GetId<ShopV2PackDescription>("building_furniture_pack_id");
    public string FillFeederPackId { get; } = node.GetId<ShopV2PackDescription>("fill_feeder_pack_id");
    public string BuyResourceFromTooltipPackId { get; } = node.GetId<ShopV2PackDescription>("buy_resource_from_tooltip_pack_id");

    public string RegularRepairDurabilityPriceTableId { get; } =
        node.GetId<RegularRepairDurabilityPriceTableDescription>("regular_repair_durability_price_table_id");

    // When the first-buy offer pops up.
    public IRequirement? FirstBuyOfferPopupRequirement { get; } =
        references.Requirements.GetOptional(node, "first_buy_offer_popup_requirement_id")?.Requirement;

    public bool ShowFboOnStartMovementOnGlobalMap { get; } = node.GetBool("show_fbo_on_start_movement_on_global_map");
    public bool ShowFboOnExitFromLocationToGlobalMap { get; } = node.GetBool("show_fbo_on_exit_from_location_to_global_map");
    public bool ShowFboOnLoadGlobalMap { get; } = node.GetBool("show_fbo_on_load_global_map");
    public string ShowFboGlobalMapLocationId { get; } = node.GetId<GlobalMapLocationDescription>("show_fbo_global_map_location_id");

    public int CustomizationGoldPrice { get; } = node.GetInt("customization_gold_price");

    /// <summary>The first purchase above this price is reported.</summary>
    public float PayingConversionHighPrice { get; } = node.GetFloat("paying_conversion_high_price");

    /// <summary>The key of the web shop's API client; each deployment sets its own.</summary>
    public string AghanimShopSdkKey { get; } = node.GetString("aghanim_shop_sdk_key");

    /// <summary>
    /// A read-only view of the live dictionary, so it holds just the groups cached so far.
    /// </summary>
    public IReadOnlyDictionary<string, double> TransactionIdToNumericValue => _transactionValues;

    /// <summary>
    /// Every transaction of a group gets the group's one numeric value. Call it once per group, as
    /// a second call with the same transactions throws.
    /// </summary>
    internal void CacheTransactions(ShopV2TransactionGroupDescription group)
    {
        foreach (string transactionId in group.Transactions)
        {
            // The dictionary is shared by all groups, so a product is refused whether it repeats
            // within one group or across two. Otherwise its value would depend on the order of
            // loading.
            if (!_transactionValues.TryAdd(transactionId, group.NumericValue))
                throw new InvalidDataException($"The product \"{transactionId}\" is listed twice.");
        }
    }
}
