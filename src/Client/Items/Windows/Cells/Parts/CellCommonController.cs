/*
 * Brings stacks, descriptions, rewards and shop goods to one form: a description, a rarity and a
 * function that reads a stat. The public overloads gather these, the private Setup adds the
 * battlepass level and a missing rarity, and Show hands them to the four parts. Each call sets all
 * four, so a reused cell keeps nothing of its former item.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Items;

/// <summary>
/// What every cell with an item, a reward or a good has: a frame of its rarity, a tier, a stat and the workbenches it fits.
/// </summary>
public sealed class CellCommonController : ControllerBase
{
    [Authored] private CellRarityController _cellRarity;
    [Authored] private CellRingStatsController _cellRingStats;
    [Authored] private CellAugmentaionController _cellAugmentaion;
    [Authored] private CellTierController _cellTier;

    public CellRarityController CellRarity => _cellRarity;

    public void Setup(GameManager manager, IInventoryStack? stack) =>
        Setup(manager, stack?.GetDescription(), null, stack is null ? null : stack.GetStat);

    public void Setup(GameManager manager, InventoryStackDescription? description) => Setup(manager, description, null, null);

    public void Setup(GameManager manager, Rarity rarity, ShopV2InboxItem item) =>
        Setup(manager, item.GetStackDescription(), rarity, item.GetStat);

    /// <summary>
    /// An id without a description still shows the reward's rarity, but no stat, tier or workbench.
    /// </summary>
    public void Setup(GameManager manager, SingleRewardInfo reward) => Setup(
        manager, manager.RunningWorld.References.InventoryStacks.GetValueOrDefault(reward.Id), reward.Rarity,
        stat => reward.StatsInfo?.Values.GetValueOrDefault(stat) ?? 0);

    /// <summary>
    /// Goods of another type read 0 for each stat, which hides the badge.
    /// </summary>
    public void Setup(GameManager manager, ShopV2ItemModel item, Rarity rarity) => Setup(
        manager, item.GetStackDescription(), rarity, stat => (item as ShopV2InventoryItemModel)?.GetStat(stat) ?? 0);

    /// <summary>
    /// Only the frame and glow. Without an item the tier part doesn't use the level, so 0 does no
    /// harm.
    /// </summary>
    public void Setup(Rarity rarity) => Show(null, rarity, null, 0);

    public void EnablePremiumLayout() => _cellRarity.EnablePremiumLayout();

    private void Setup(GameManager manager, InventoryStackDescription? item, Rarity? rarity, Func<string, float>? getStat)
    {
        var bpLevel = manager.RunningPlayer.BattlepassLevel;
        // A given rarity wins over the item's own, which depends on the battlepass level. With
        // neither, Unknown leaves the frame invisible.
        Show(item, rarity ?? item?.GetRarity(bpLevel) ?? Rarity.Unknown, getStat, bpLevel);
    }

    private void Show(InventoryStackDescription? item, Rarity rarity, Func<string, float>? getStat, int bpLevel)
    {
        _cellRarity.Setup(rarity);
        _cellRingStats.Setup(item is { ShowStats: true } ? getStat : null);
        _cellAugmentaion.Setup(item?.AugmentationDescription);
        _cellTier.Setup(item, bpLevel);
    }
}
