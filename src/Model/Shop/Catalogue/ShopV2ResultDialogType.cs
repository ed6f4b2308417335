namespace Murvel.Model.Shop;

/// <summary>The window that shows what was bought.</summary>
public enum ShopV2ResultDialogType
{
    Default,
    None,
    Gacha,
    Donut,
    Items,
    BackpackRepair,
    BackpackItem,
    Quick,
    Pet,
    PurchaseComplete,
}
