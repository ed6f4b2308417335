using Murvel.Model.Items;
using Murvel.Model.Story;

namespace Murvel.Model.Core;

/// <summary>Fills a pot with items and takes what it pays.</summary>
public sealed class EventPot(PotDescription description, World world)
{
    private const string AnalyticsSource = "pot";

    public LimitedResource Fill { get; } = (LimitedResource)world.Player.Resources[description.Resource];

    /// <summary>How many more items it takes.</summary>
    public int Room => (int)(Fill.Maximum - Fill.Amount);

    public bool Accepts(IInventoryStack? stack) => stack is not null && description.Items.Contains(stack.Id) && Room > 0;

    /// <summary>Puts in as much of a cell as fits.</summary>
    public bool Put(IInventoryCell cell)
    {
        if (cell.Stack is not { } stack || !Accepts(stack))
            return false;

        int count = Math.Min(Room, stack.GetAmount());
        if (count == stack.GetAmount())
            cell.Remove();
        else
            stack.ChangeAmount(-count);
        Fill.Amount += count;
        world.Providers.Analytics.SendResourceSpend(stack.Id, description.Id, count, AnalyticsSource, "", "");
        return true;
    }

    /// <summary>Empties a full pot for its reward.</summary>
    /// <returns>False if it isn't full, or if the player has no room for the reward.</returns>
    public bool TakeReward()
    {
        if (Room > 0 || !QuestRewardsHelper.CheckFreeSpace(world, description.Reward))
            return false;

        Fill.Amount = 0;
        world.Providers.Analytics.SendResourceGained(description.Reward.Award(world.Player, world), AnalyticsSource, description.Id);
        return true;
    }
}
