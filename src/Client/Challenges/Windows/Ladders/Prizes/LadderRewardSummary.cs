/*
 * Turns gold and reward results into entries for display, adding up those with the same key. Of
 * starts with the gold and then goes through the results; Entries flattens nested ones and gives
 * each a key, while Item and Currency build most of the contents. Entries keep the order in which
 * their keys first appear.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>What a season paid, one entry for each thing.</summary>
public static class LadderRewardSummary
{
    private const string Gold = "gold";

    public static IEnumerable<RewardContent> Of(int gold, IEnumerable<IRewardResult> results, World world)
    {
        OrderedDictionary<string, RewardContent> entries = [];
        // Gold shares the keys with the results: 100 here and a result with the item id "gold" and
        // 50 make one entry of 150.
        if (gold > 0)
            entries[Gold] = Currency(Gold, gold, world);
        // Only the count grows; icon, rarity and tooltip stay those of the first entry.
        foreach (var (key, content) in results.SelectMany(result => Entries(result, world)))
            entries[key] = entries.TryGetValue(key, out var known) ? known with { Count = known.Count + content.Count } : content;
        return entries.Values;
    }

    /// <summary>
    /// Composites are opened to any depth. Other kinds, and a score whose battle pass or view is
    /// missing, give no entry.
    /// </summary>
    private static IEnumerable<(string Key, RewardContent Content)> Entries(IRewardResult result, World world) => result switch
    {
        CompositeRewardResult several => several.RewardResults.SelectMany(one => Entries(one, world)),
        ShopInboxRewardResult item => [(item.ItemId, Item(item, world))],
        AddBattlepassScoreRewardResult score
            when world.References.Battlepasses.GetValueOrDefault(score.BattlepassId)?.View.ScoreLadderRewardView is { } view =>
            [(view.Id, new(view.Icon, view.Rarity, score.Score) { Tooltip = () => LadderTooltipBuilder.BuildTooltip(world, view) })],
        _ => [],
    };

    /// <summary>
    /// An id without an inventory stack is taken for a resource.
    /// </summary>
    private static RewardContent Item(ShopInboxRewardResult item, World world) =>
        world.References.InventoryStacks.GetValueOrDefault(item.ItemId) is { } stack
            ? new(stack.Sprite, stack.GetRarity(world.Player.BattlepassLevel), item.Amount)
            {
                Tooltip = () => TooltipModel.BuildFromStackIdAndStats(item.ItemId, item.Stats, item.Flucts, world),
            }
            : Currency(item.ItemId, item.Amount, world);

    private static RewardContent Currency(string id, int amount, World world)
    {
        var view = world.References.ResourceViewDescriptions[id];
        return new(view.Icon, Rarity.Epic, amount) { Tooltip = () => TooltipModel.BuildFromTermText(view.Name, view.Description, world) };
    }
}
