namespace Murvel.Model.Shop.Goods;

/// <summary>Items that are delivered to the inbox.</summary>
public sealed class ShopV2StackItemModel(ShopV2StackItemData data, InventoryStackDescription item, World world)
    : ShopV2ItemModel(data, world)
{
    public string StackId => item.Id;
    public IReadOnlyDictionary<string, float> Stats => data.StackStats;
    public IReadOnlyDictionary<string, float> StackFlucts => data.StackFlucts;

    /// <summary>Null if the game no longer has the item.</summary>
    public static ShopV2StackItemModel? ValidateAndBuild(ShopV2StackItemData data, World world)
    {
        if (string.IsNullOrEmpty(data.StackId))
            return null;
        if (world.References.InventoryStacks.TryGetValue(data.StackId, out var item))
            return new ShopV2StackItemModel(data, item, world);

        GameLog.Error($"Missing stack {data.StackId} for intent");
        return null;
    }

    public override string GetIcon() => item.Sprite;

    public override string GetName() => item.GetName(World.Player.BattlepassLevel);

    public override int GetAmount() => data.StackAmount;

    public override bool IsAmountShown() => item.ShowAmounts || data.StackAmount > 1;

    public override Rarity GetRarity() => item.GetRarity(World.Player.BattlepassLevel);

    public override InventoryStackDescription GetStackDescription() => item;

    public override InventoryStackRatingDescription? CalculateRating() => item.CalculateRating(StackFlucts, World);

    public override void Apply()
    {
        // Awaits ShopV2PackDescription: a free pack's items are of the type Ads and not shown in the shop; analytics name its sources.
        World.Player.ShopInbox.Add(StackId, data.StackAmount, null, ShopV2InboxItemType.Purchased, Stats, StackFlucts, showInShop: true);
        World.Providers.Analytics.SendResourceGainedCustom(StackId, data.StackAmount, null, null, 0, -1, null, CalculateRating()?.Id ?? "");
    }
}
