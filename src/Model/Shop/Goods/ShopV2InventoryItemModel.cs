using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Goods that are an item of the inventory, and are shown as that item.</summary>
public abstract class ShopV2InventoryItemModel(
    ShopV2ItemData data,
    InventoryStackDescription item,
    IReadOnlyDictionary<string, float> stats,
    IReadOnlyDictionary<string, float> flucts,
    World world) : ShopV2ItemModel(data, world)
{
    public InventoryStackDescription StackDescription => item;
    public string StackId => item.Id;
    public IReadOnlyDictionary<string, float> Stats => stats;
    public IReadOnlyDictionary<string, float> StackFlucts => flucts;

    public override string GetIcon() => item.Sprite;

    public override string GetName() => item.GetName(World.Player.BattlepassLevel);

    public override Rarity GetRarity() => item.GetRarity(World.Player.BattlepassLevel);

    public override InventoryStackDescription GetStackDescription() => item;

    public override InventoryStackRatingDescription? CalculateRating() => item.CalculateRating(flucts, World);

    public float GetStat(string statId) => stats?.GetValueOrDefault(statId) ?? 0;

    public override ITooltipModel? GetTooltip() =>
        TooltipModel.BuildFromStackIdAndStats(item.Id, stats, flucts, World).SetFromShop();

    /// <summary>What cost nothing goes to the mailbox rather than the shop's own inbox.</summary>
    protected void AddToInbox(bool isFree) =>
        World.Player.ShopInbox.Add(StackId, GetAmount(), null, GetInboxItemType(isFree), stats, flucts, showInShop: !isFree);

    protected void ReportGain(ShopV2PackDescription? pack) => World.Providers.Analytics.SendResourceGainedCustom(
        StackId, GetAmount(), pack?.GetAnalyticsSource(), pack?.GetAnalyticsSubSource(), 0, -1, null, CalculateRating()?.Id ?? "");

    /// <summary>Puts on the backpack in a cell. The one worn before moves on to the player's bag, if that has room.</summary>
    protected void WearFrom(IInventories inventories, IInventoryCell cell)
    {
        var character = World.Player.Character;
        character.EquipStackFromInventoryCell(inventories, cell);
        if (inventories == character.Inventories || cell.Stack is not { } left || character.Inventories.GetFreeCell(left) is null)
            return;
        cell.Remove();
        character.Inventories.Add(left);
    }
}
