/*
 * Sorts packs by purpose as a plain list of values; Unknown comes first, so an unset field of this
 * type holds it.
 */
namespace Murvel.Model.Shop;

/// <summary>What a pack is for.</summary>
public enum ShopV2PackType
{
    Unknown,
    Single,
    Bundle,
    Money,
    Vip,
    VipDailyMoney,
    FirstBuy,
    Builder,
    Offerwall,
    Offer,
    MysteryBox,
    VipShop,
    OfferDurabilityRepair,
    OfferPetExperienceBooster,
    OfferCodexPetRankUp,
    OfferMasteryTokenPack,
    Murvel,
    OfferCodexPet,
    MurvelsOffer,
    PetUpgrade,
}
