/*
 * Chooses a pack's window; Unknown comes first and is the default value, while ChainOffer also
 * makes a pack expiring.
 */
namespace Murvel.Model.Shop;

/// <summary>The window that shows a pack.</summary>
public enum ShopV2DialogType
{
    Unknown,
    Single,
    Bundle,
    Exp,
    Vip,
    Offer,
    FirstBuy,
    BuildingCollection,
    MysteryBox,
    ChainOffer,
    Points,
    Gacha,
    BackpackItem,
    PetCells,
    PremiumRewardsOffer,
    OfferFullscreen,
}
