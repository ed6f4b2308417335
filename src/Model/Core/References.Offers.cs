namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<OfferView> OfferViews => field ??= Keyed<OfferView>("offers_view");
    public ServerOfferManagerDescription ServerOfferManager => field ??= Record<ServerOfferManagerDescription>("server_offer_manager");
    public Descriptions<PetPriceTableDescription> PetPriceTable => field ??= NodeLists<PetPriceTableDescription>("pet_price_table");

    public Descriptions<RegularRepairDurabilityPriceTableDescription> RegularRepairDurabilityPriceTable =>
        field ??= NodeLists<RegularRepairDurabilityPriceTableDescription>("regular_repair_durable_price_table");

    public Descriptions<BackpackRepairDurabilityPriceTableDescription> BackpackRepairDurabilityPriceTable =>
        field ??= NodeLists<BackpackRepairDurabilityPriceTableDescription>("backpack_repair_durable_price_table");

    public Descriptions<PetExperienceBoosterPriceTableDescription> PetExperienceBoosterPriceTable =>
        field ??= NodeLists<PetExperienceBoosterPriceTableDescription>("pet_experience_booster_price_table");
}
