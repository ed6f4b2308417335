namespace Murvel.Model.Shop;

/// <summary>A pack gives all of its baskets, or with each sale the next one.</summary>
public enum ShopV2BasketSelectionType
{
    All,
    SoldIndex,
}
