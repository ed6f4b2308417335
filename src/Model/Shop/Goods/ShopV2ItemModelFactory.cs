namespace Murvel.Model.Shop.Goods;

/// <summary>Builds the models of a pack's or a purchase's item records.</summary>
public static class ShopV2ItemModelFactory
{
    /// <summary>Leaves out the records that no longer fit the design data.</summary>
    public static List<ShopV2ItemModel> ValidateAndBuild(IEnumerable<ShopV2ItemData> items, World world) =>
        [.. items.Select(item => ValidateAndBuild(item, world)).OfType<ShopV2ItemModel>()];

    public static ShopV2ItemModel? ValidateAndBuild(ShopV2ItemData? itemData, World world) => itemData switch
    {
        ShopV2StackItemData stack => ShopV2StackItemModel.ValidateAndBuild(stack, world),
        // Awaits ShopV2PackModel: the other kinds.
        _ => null,
    };
}
