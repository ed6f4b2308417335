using Murvel.Model.Core;

namespace Murvel.Model.Story;

/// <summary>Counts the items in the result of a reward.</summary>
public interface IItemTally
{
    void Tally(string stackId, int amount);
}

/// <summary>Walks reward results without allocating.</summary>
public static class ItemTallyExtension
{
    /// <summary>Tallies each item that reached the inventory.</summary>
    public static void TallyItems(this IItemTally tally, IRewardResult? result)
    {
        switch (result)
        {
            case LimitedInventoryStackRewardResult limited:
                tally.Tally(limited.StackId, limited.AddAmount - limited.RestAmount);
                break;
            case SingleInventoryStackRewardResult single:
                tally.Tally(single.StackId, 1);
                break;
            case CompositeRewardResult composite:
                foreach (var part in composite.RewardResults)
                    tally.TallyItems(part);
                break;
        }
    }
}
