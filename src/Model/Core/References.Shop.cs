/*
 * Declares the shop's tables and records, built on the first read and then kept, and answers
 * questions about store products from them. GetShopV2Transactions gathers the product ids of
 * groups, packs and pre-registration into one checked list, while FindShopV2TransactionGroup goes
 * the other way, from an id to its group. CacheShopV2 links the records upwards, so that parents
 * learn of the records that point to them.
 */
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<ShopV2TabDescription> ShopV2Tabs => field ??= CreateDescriptions<ShopV2TabDescription>("shop_v2_tabs");
    public Descriptions<ShopV2SectionDescription> ShopV2Sections =>
        field ??= CreateDescriptions<ShopV2SectionDescription>("shop_v2_sections");
    public Descriptions<ShopV2SlotDescription> ShopV2Slots => field ??= CreateDescriptions<ShopV2SlotDescription>("shop_v2_slots");
    public Descriptions<ShopV2KioskDescription> ShopV2Kiosks => field ??= CreateDescriptions<ShopV2KioskDescription>("shop_v2_kiosks");
    public Descriptions<ShopV2PackDescription> ShopV2Packs => field ??= CreateDescriptions<ShopV2PackDescription>("shop_v2_packs");
    public Descriptions<ShopV2BasketDescription> ShopV2Baskets => field ??= CreateDescriptions<ShopV2BasketDescription>("shop_v2_baskets");

    public Descriptions<ShopV2ChainOfferDescription> ShopV2ChainOffers =>
        field ??= CreateTypedDescriptions<ShopV2ChainOfferDescription>("shop_v2_chain_offers");

    public Descriptions<ShopV2WalletAmountDescription> ShopV2WalletAmounts =>
        field ??= CreateDescriptions<ShopV2WalletAmountDescription>("shop_v2_wallet_amounts");

    public Descriptions<ShopV2ServerPayItemDescription> ShopV2ServerPayItems =>
        field ??= CreateDescriptions<ShopV2ServerPayItemDescription>("shop_v2_server_pay_items");

    /// <summary>
    /// Both the product list and the search for a group read this table; an id that is missing here
    /// can still reach the product list through a pack.
    /// </summary>
    public Descriptions<ShopV2TransactionGroupDescription> ShopV2TransactionGroups =>
        field ??= CreateDescriptions<ShopV2TransactionGroupDescription>("shop_v2_transaction_groups");

    public Descriptions<ShopV2SubscriptionDescription> ShopV2Subscriptions =>
        field ??= CreateDescriptions<ShopV2SubscriptionDescription>("shop_v2_subscriptions");

    public Descriptions<ShopV2DiscountTableDescription> ShopV2DiscountTables =>
        field ??= CreateDescriptions<ShopV2DiscountTableDescription>("shop_v2_discount_tables");

    public Descriptions<ShopV2DonutContextDescription> ShopV2DonutContexts =>
        field ??= CreateDescriptions<ShopV2DonutContextDescription>("shop_v2_donut_contexts");

    public ShopV2BuildingCollectionsDescription ShopV2BuildingCollections =>
        field ??= Record<ShopV2BuildingCollectionsDescription>("shop_v2_building_collections");

    public ShopV2CommonDescription ShopV2Common => field ??= Record<ShopV2CommonDescription>("shop_v2_common");
    public ShopV2MysteryBoxDescription ShopV2MysteryBox => field ??= Record<ShopV2MysteryBoxDescription>("shop_v2_mystery_box");
    public ShopV2BrackmorHubDescription ShopV2BrackmorHub => field ??= Record<ShopV2BrackmorHubDescription>("shop_v2_brackmor_hub");
    public SubscriptionsView SubscriptionsView => field ??= Record<SubscriptionsView>("subscriptions_view");
    public Descriptions<RenameDescription> RenameDescription => field ??= CreateDescriptions<RenameDescription>("rename");

    public Descriptions<VersionGiftDescription> VersionGifts => field ??= CreateDescriptions<VersionGiftDescription>("version_gifts");
    public LegacyDailyRewardDescription LegacyDailyReward => field ??= Record<LegacyDailyRewardDescription>("legacy_daily_rewards");
    public DailyRewardsDescription DailyRewardsDescription => field ??= Record<DailyRewardsDescription>("daily_rewards");

    public Descriptions<DailyRewardsV2Description> DailyRewardsV2Description =>
        field ??= CreateDescriptions<DailyRewardsV2Description>("daily_rewards_v2");

    /// <summary>The products that are registered with the store.</summary>
    public List<string> GetShopV2Transactions()
    {
        // OfType drops packs whose payment is null or of another kind, so only payments with a
        // transaction count. An id that occurs in several sources is listed once: groups with a
        // and b, a pack with b and a pre-registration with c give a, b, c.
        List<string> products =
        [
            .. ShopV2TransactionGroups.Values.SelectMany(group => group.Transactions)
                .Concat(ShopV2Packs.Values
                    .Select(pack => pack.Payment)
                    .OfType<ShopV2TransactionPaymentDescription>()
                    .Select(payment => payment.TransactionId))
                .Append(Preregister.TransactionId)
                .Distinct(),
        ];
        // One null or empty id fails the whole call, so a caller never gets a partial list.
        return products.Exists(string.IsNullOrEmpty)
            ? throw new InvalidDataException("References: Fatal error: transactions contain nulls")
            : products;
    }

    /// <summary>
    /// Copies the keys into a new list at each call, so changing the result leaves the table as it
    /// is.
    /// </summary>
    public List<string> GetShopV2Subscriptions() => [.. ShopV2Subscriptions.Keys];

    /// <summary>
    /// Goes through the groups in table order and returns the first that contains the id, or null
    /// if none does. If two groups shared an id, the order would decide.
    /// </summary>
    public ShopV2TransactionGroupDescription? FindShopV2TransactionGroup(string? transactionId) =>
        ShopV2TransactionGroups.Values.FirstOrDefault(group => group.Transactions.Contains(transactionId));

    /// <summary>
    /// Passes child records to their parents: groups to the common record, packs to their slots,
    /// slots to their tabs. It reads pack.Slot and slot.Tab, so these links must be usable by the
    /// time it runs.
    /// </summary>
    private void CacheShopV2()
    {
        // ShopV2Common is read once, when the delegate is made, so it's built before Resolve
        // starts on the groups.
        Resolve(ShopV2TransactionGroups, ShopV2Common.CacheTransactions);
        Resolve(ShopV2Packs, pack => pack.Slot.CachePack(pack));
        Resolve(ShopV2Slots, slot => slot.Tab.CacheSlot(slot));
    }
}
