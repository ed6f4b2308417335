namespace Murvel.Client.Shop;

/// <summary>Where rewards stand, and on which of them the strip stops.</summary>
public static class GachaArrangement
{
    /// <summary>The rarest in the middle, the others to its right and left in turn.</summary>
    public static List<GachaOpenRewardItem> ArrangeByRarity(IReadOnlyList<GachaOpenRewardItem> rewards, int battlePassLevel)
    {
        var middle = rewards.Count / 2;
        var places = Enumerable.Range(0, rewards.Count).OrderBy(place => Math.Abs(place - middle)).ThenByDescending(static place => place);
        return
        [
            .. rewards.OrderByDescending(reward => reward.GetRarity(battlePassLevel)).Zip(places)
                .OrderBy(static placed => placed.Second).Select(static placed => placed.First),
        ];
    }

    public static GachaOpenRewardItem? ChooseSpinTarget(List<GachaOpenRewardItem> arranged, List<GachaOpenRewardItem> pool) =>
        arranged.Find(reward => pool.Exists(reward.Matches)) ?? arranged.ElementAtOrDefault(arranged.Count / 2);

    /// <summary>The last of the rarest; -1 for none.</summary>
    public static int FindRarest(List<GachaOpenRewardItem> items, int battlePassLevel)
    {
        var best = items.Select(item => item.GetRarity(battlePassLevel)).DefaultIfEmpty().Max();
        return items.FindLastIndex(item => item.GetRarity(battlePassLevel) == best);
    }
}
