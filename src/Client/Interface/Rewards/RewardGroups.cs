/*
 * Merges equal rewards into pairs of a reward and its total, for dialogs that show one cell per
 * kind. The Summed overloads supply the comparison and the amount to the generic Sum, and the
 * battlepass one first reduces its entries to plain rewards. Fill puts such pairs into a list of
 * cells.
 */
using Murvel.Model.Items;
using Murvel.Model.Story;

namespace Murvel.Client.Interface;

/// <summary>Sums up rewards that give the same thing, in the order in which each first appears.</summary>
public static class RewardGroups
{
    public static List<(RewardDescription Reward, int Count)> Summed(this IEnumerable<RewardDescription> rewards) =>
        Sum(rewards, static (a, b) => a.IsSame(b), static reward => reward.GetAmount());

    public static List<(LootboxItemDescription Reward, int Count)> Summed(this IEnumerable<LootboxItemDescription> rewards) =>
        Sum(rewards, static (a, b) => a.IsSame(b), static reward => reward.GetAmount());

    /// <summary>Leaves the technologies out.</summary>
    public static List<(RewardDescription Reward, int Count)> Summed(this IEnumerable<BattlepassReward> rewards) =>
        rewards.Select(static reward => reward.GetDescriptionOrNull()?.Reward).OfType<RewardDescription>().Summed();

    public static void Fill(
        this InstantiableUiList<RewardItemController> cells, IEnumerable<(RewardDescription Reward, int Count)> groups) =>
        cells.Fill(groups, static (cell, group) => cell.ShowWithCustomCount(group.Reward, group.Count));

    /// <summary>
    /// Amounts of 2 of A, 1 of B and 3 of A give A with 5 and B with 1. The first reward of a group
    /// stands for all of it, so its icon and tooltip are the ones shown. Each reward is compared
    /// with the groups so far, which suits short lists.
    /// </summary>
    private static List<(T Reward, int Count)> Sum<T>(IEnumerable<T> rewards, Func<T, T, bool> isSame, Func<T, int> amountOf)
    {
        List<(T Reward, int Count)> groups = [];
        foreach (var reward in rewards)
        {
            var index = groups.FindIndex(group => isSame(group.Reward, reward));
            if (index < 0)
                groups.Add((reward, amountOf(reward)));
            else
                groups[index] = (groups[index].Reward, groups[index].Count + amountOf(reward));
        }

        return groups;
    }
}
