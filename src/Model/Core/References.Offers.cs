/*
 * Provides context offers, offer generators, price tables, the fortune wheels and the offer views,
 * built on first read and kept. Offer generators are written in groups, and the group name chooses
 * the class that ModelFactoryManager builds, so moving an entry to another group changes its class
 * while its id stays the key. The records receive their References when they are built, and no
 * linking method stands beside these tables.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<ContextOfferDescription> ContextOffers =>
        field ??= CreateTypedDescriptions<ContextOfferDescription>("context_offers");
    public OfferSystemDescription OfferSystem => field ??= Record<OfferSystemDescription>("offer_system");

    /// <summary>By offer id; they are written in groups by type.</summary>
    public Descriptions<OfferGeneratorDescription> OfferGenerators => field ??= Grouped(
        "offer_generators", (type, id, entries) =>
            ModelFactoryManager.Build<OfferGeneratorDescription>(type, id, entries.GetNode(id), this));

    public Descriptions<PetOfferExclusiveSkinsDescription> PetOfferExclusiveSkins =>
        field ??= CreateDescriptions<PetOfferExclusiveSkinsDescription>("pet_offer_exclusive_skins");

    public Descriptions<PetOfferExclusivePerksDescription> PetOfferExclusivePerks =>
        field ??= CreateDescriptions<PetOfferExclusivePerksDescription>("pet_offer_exclusive_perks");

    public Descriptions<TopUpOfferDescription> TopUpOffers => field ??= CreateTypedDescriptions<TopUpOfferDescription>("top_up_offers");
    /// <summary>
    /// The source name is singular although it holds a table, so it cannot be derived from the
    /// property name.
    /// </summary>
    public Descriptions<FortuneWheelDescription> FortuneWheels => field ??= CreateDescriptions<FortuneWheelDescription>("fortune_wheel");
    public Descriptions<OfferView> OfferViews => field ??= CreateDescriptions<OfferView>("offers_view");
    public ServerOfferManagerDescription ServerOfferManager => field ??= Record<ServerOfferManagerDescription>("server_offer_manager");
    public Descriptions<PetPriceTableDescription> PetPriceTable =>
        field ??= CreateDescriptionsAsNodeList<PetPriceTableDescription>("pet_price_table");

    /// <summary>
    /// The source name says "durable" where the property says "Durability". The text is what finds
    /// the data, so renaming the property must leave it as it is.
    /// </summary>
    public Descriptions<RegularRepairDurabilityPriceTableDescription> RegularRepairDurabilityPriceTable =>
        field ??= CreateDescriptionsAsNodeList<RegularRepairDurabilityPriceTableDescription>("regular_repair_durable_price_table");

    public Descriptions<BackpackRepairDurabilityPriceTableDescription> BackpackRepairDurabilityPriceTable =>
        field ??= CreateDescriptionsAsNodeList<BackpackRepairDurabilityPriceTableDescription>("backpack_repair_durable_price_table");

    public Descriptions<PetExperienceBoosterPriceTableDescription> PetExperienceBoosterPriceTable =>
        field ??= CreateDescriptionsAsNodeList<PetExperienceBoosterPriceTableDescription>("pet_experience_booster_price_table");
}
