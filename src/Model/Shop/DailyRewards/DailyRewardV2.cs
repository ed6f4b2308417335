/*
 * Represents a day of a new calendar, judged entirely against the shared DailyRewardsData, so that
 * days are taken in order and at most one per UTC day.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>One day of a new calendar. Taking it counts the day, and grants nothing.</summary>
public sealed class DailyRewardV2(int day, DailyRewardsData data, DailyRewardV2Description description, World world)
{
    private IRewardInfo? _rewardInfo;

    public event Action<int, IRewardInfo>? Collected;

    public int Day => day;
    public DailyRewardV2Description Description => description;
    public bool IsCollected => data.LastRewardDay >= day;

    public IRewardInfo GetRewardInfo() => _rewardInfo ??= new EmptyRewardInfo();

    /// <summary>
    /// After day 3 only day 4 passes, and only once a UTC midnight has gone by.
    /// </summary>
    public bool CanTakeReward() => data.LastRewardDay + 1 == day && TsNow.GetDaysSinceUtc(world.TsNow.Now, data.LastRewardTs, 0) >= 1;

    public bool TakeReward()
    {
        if (!CanTakeReward())
            return false;
        (data.LastRewardDay, data.LastRewardTs) = (day, world.TsNow.Now);
        // Raised after the data is written, so listeners already see the day as collected.
        Collected?.Invoke(day, GetRewardInfo());
        return true;
    }
}
