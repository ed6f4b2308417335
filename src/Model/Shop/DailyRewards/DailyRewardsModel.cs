/*
 * Computes the state of the old thirty-day calendar from the shared DailyRewardsData: which reward
 * is due, which follows, and when the cycle must restart. DailyRewardSystemModel creates it, asks
 * NeedResetRewards and supplies the day arithmetic.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>A cycle of the old calendar.</summary>
public sealed class DailyRewardsModel(
    int version, DailyRewardsDescription description, DailyRewardsData data, DailyRewardSystemModel system, World world)
{
    public const int RewardCycleDays = 30;

    /// <summary>Seconds.</summary>
    public const int OffsetUpdateCooldown = RewardCycleDays * DateTimeExtension.SecondsPerDay;

    private readonly List<DailyRewardDescription> _rewards = description.GetDescriptions(version) ?? [];

    /// <summary>With whether to play its sound.</summary>
    public event Action<bool>? OnShow;

    /// <summary>
    /// The initializer also stores the version in the data, which ties the player to it.
    /// </summary>
    public int Version { get; } = data.Version = version;
    public int LastRewardDay => data.LastRewardDay;

    public DailyRewardsResetOption NeedResetRewards(double now)
    {
        // Strictly more, so the reset comes at the 31st midnight after the start, even with
        // rewards left untaken.
        if (GetDaysSince(now, data.CycleStartTs) > RewardCycleDays)
            return DailyRewardsResetOption.All;
        // After the last reward the cycle ends early, but not before the next local midnight.
        return LastRewardDayIsLastReward() && GetDaysSince(now, data.LastRewardTs) >= 1
            ? DailyRewardsResetOption.AllWithoutLastRewardTs
            : DailyRewardsResetOption.None;
    }

    /// <summary>
    /// True for an empty list too, so a version without descriptions counts as finished.
    /// </summary>
    public bool LastRewardDayIsLastReward() => _rewards.TrueForAll(reward => reward.Day <= LastRewardDay);

    /// <summary>
    /// 12 midnights after the start leave 18 days; once the last reward is taken it shows the full
    /// 30 of the next cycle.
    /// </summary>
    public int GetRemainingDays() => RewardCycleDays - (LastRewardDayIsLastReward() ? 0 : GetDaysSince(world.TsNow.Now, data.CycleStartTs));

    public bool IsRewardNeeded() => system.IsEnabled() && (LastRewardDay == 0 || GetDaysSince(world.TsNow.Now, data.LastRewardTs) >= 1);

    public DailyRewardDescription? GetCurrentDayReward() => IsRewardNeeded() ? Find(LastRewardDay + 1) : null;

    /// <summary>
    /// With LastRewardDay at 4 this is day 6 while day 5 is still due, and day 5 otherwise. Past
    /// the end it wraps to day 1.
    /// </summary>
    public DailyRewardDescription? GetNextDayReward() => Find(LastRewardDay + (IsRewardNeeded() ? 2 : 1)) ?? Find(1);

    /// <summary>Counts the day; it grants nothing.</summary>
    public void GiveReward()
    {
        if (GetCurrentDayReward() is not null)
            (data.LastRewardDay, data.LastRewardTs) = (LastRewardDay + 1, world.TsNow.Now);
    }

    public bool ShowDialogIfHasAvailableReward()
    {
        if (!IsRewardNeeded())
            return false;
        OnShow?.Invoke(true);
        return true;
    }

    public void ShowDialog() => OnShow?.Invoke(false);

    private DailyRewardDescription? Find(int day) => _rewards.Find(reward => reward.Day == day);

    private int GetDaysSince(double now, double last) => DailyRewardSystemModel.GetDaysSince(now, last, data.LocalOffset);
}
