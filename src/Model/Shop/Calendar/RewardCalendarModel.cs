/*
 * Decides which calendar day can be claimed, grants its rewards and keeps the separate countdown
 * that the window shows. Progress lives in the save data: the last claimed day and its time drive
 * the daily step, and a set of day numbers records the VIP rewards given. The day objects read
 * that same data and call back here for the reset and VIP checks. ClaimCurrentDay grants rewards
 * one by one, raising OnRewardGranted for each, and raises OnChanged once at the end.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Model.Support;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The login calendar. The VIP rewards of claimed days wait until a claim is made with an active VIP.</summary>
public sealed class RewardCalendarModel
{
    private const int SecondsPerDay = DateTimeExtension.SecondsPerDay;

    private readonly RewardCalendarData _data;
    private readonly World _world;

    public RewardCalendarModel(RewardCalendarData data, World world)
    {
        (_data, _world, Description) = (data, world, world.References.RewardCalendar);
        // Description must already be set here, as the days are built from it.
        Days = [.. Description.GetDays().Select(day => new RewardCalendarDay(day, data, this))];
    }

    public event Action? OnChanged;

    /// <summary>Gives the reward and the number of its day.</summary>
    public event Action<RewardDescription, int>? OnRewardGranted;

    public RewardCalendarDescription Description { get; }

    public IReadOnlyList<RewardCalendarDay> Days { get; }

    private double Now => _world.TsNow.Now;

    /// <summary>
    /// In seconds: a reset hour of 5 gives 18000.
    /// </summary>
    private int ResetOffset => Description.ResetUtcHour * 3600;

    public bool IsEnabled() => _data.Unlocked;

    /// <summary>Opens the calendar for good, if its quest is complete and the story level is in its range.</summary>
    public void Unlock()
    {
        var level = _world.Player.BattlepassLevel;
        // Both level bounds are inclusive. A quest that isn't found counts as not complete.
        if (_data.Unlocked || level < Description.MinBpLevel || level > Description.MaxBpLevel
            || _world.QuestSystem.GetQuest(Description.UnlockQuestId) is not { IsComplete: true })
            return;

        _data.Unlocked = true;
        OnChanged?.Invoke();
    }

    public bool IsAllCollected() => _data.LastClaimedDay >= Description.DaysCount;

    public bool IsFinished() => IsFakeTimerExpired() && IsAllCollected();

    /// <summary>
    /// The start check tells a countdown that has run out from one that hasn't begun; a start of 0
    /// means not begun, and the full length then remains.
    /// </summary>
    public bool IsFakeTimerExpired() => _data.CalendarStartTs > 0 && GetFakeTimerRemaining() == 0;

    public void StartFakeTimerIfNeeded()
    {
        if (_data.CalendarStartTs > 0)
            return;

        _data.CalendarStartTs = Now;
        OnChanged?.Invoke();
    }

    /// <summary>Seconds.</summary>
    public double GetFakeTimerRemaining() =>
        Math.Max(0, (Description.FakeTimerDays * (double)SecondsPerDay) - (_data.CalendarStartTs > 0 ? Now - _data.CalendarStartTs : 0));

    public RewardCalendarDay? GetAvailableDay() => Days.FirstOrDefault(day => day.CanTake());

    public bool HasAvailableReward() => GetAvailableDay() is not null;

    /// <summary>
    /// Capped at the last day: of 7 days, it gives 4 after day 3 is claimed, even before the reset,
    /// and stays 7 after day 7.
    /// </summary>
    public int GetCurrentDay() => Math.Min(_data.LastClaimedDay + 1, Description.DaysCount);

    public bool IsVipActive() => _world.Player.Vips.Global.IsActive;

    public double GetVipRemainingTime() => _world.Player.Vips.Global.Time?.GetRemainingTimeForUi() ?? 0;

    public bool HasPendingVipRewards() => Days.Any(IsVipPending);

    public bool HasClaimableReward() => HasAvailableReward() || HasPendingVipRewards();

    /// <summary>When the next day can be claimed.</summary>
    public double GetNextResetTs() =>
        WeekTime.PeriodTime(WeekTime.PeriodNumber(_data.LastClaimedTs, SecondsPerDay, ResetOffset) + 1, SecondsPerDay, ResetOffset);

    /// <summary>Grants today's rewards and all VIP rewards that wait; null when there are none.</summary>
    public RewardCalendarClaimResult? ClaimCurrentDay(string analyticsSource)
    {
        // Suppose days 1 to 3 were claimed without VIP and day 4 is claimed with it: this grants
        // common 4, VIP 4, then VIP 1, 2 and 3.
        List<RewardDescription> granted = [];
        if (GetAvailableDay() is { } today)
        {
            GrantReward(today.Common, today.Day, analyticsSource, granted);
            if (today.Vip is { } reward && IsVipActive())
                GrantVipReward(reward, today.Day);
            (_data.LastClaimedDay, _data.LastClaimedTs) = (today.Day, Now);
        }

        // Today's VIP reward, if just given, is already in VipClaimedDays and so isn't granted
        // twice.
        foreach (var day in Days.Where(IsVipPending))
            GrantVipReward(day.Vip!, day.Day);
        if (granted.Count == 0)
            return null;

        OnChanged?.Invoke();
        // When only waiting VIP rewards were granted, the day is still that of the last common
        // claim.
        return new RewardCalendarClaimResult(_data.LastClaimedDay, granted);

        void GrantVipReward(RewardCalendarRewardDescription reward, int day)
        {
            GrantReward(reward, day, analyticsSource, granted);
            _data.VipClaimedDays.Add(day);
        }
    }

    internal bool IsPastReset() => Now >= GetNextResetTs();

    /// <summary>
    /// A day must be collected first, so VIP alone never opens a future day's reward.
    /// </summary>
    private bool IsVipPending(RewardCalendarDay day) => day is { Vip: not null, IsCollected: true, IsVipCollected: false } && IsVipActive();

    private void GrantReward(RewardCalendarRewardDescription cell, int day, string analyticsSource, List<RewardDescription> granted)
    {
        foreach (var reward in cell.Rewards)
        {
            reward.Award(
                _world, toPlayerInventory: false, ShopV2InboxItemType.Daily_reward, analyticsSource, day.ToStringLookup(),
                AnalyticsMurvelGainedContext.FromShop(analyticsSource));
            // For today's rewards this runs before the day is marked as claimed, so handlers still
            // see it as uncollected.
            OnRewardGranted?.Invoke(reward, day);
            granted.Add(reward);
        }
    }
}
