namespace Murvel.Model.Shop;

/// <summary>What a purchase consists of, for the window that shows it.</summary>
public enum ShopV2PurchaseResultCategory
{
    Items,
    Pets,
    PetsAndItems,
    Vip,
    Battlepass,
}
