/*
 * Works out the state of one day's common and VIP cells from the shared save data on each call, so
 * nothing here needs refreshing after a claim. The calendar model creates the days and answers the
 * questions about reset time and VIP.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>One day of the calendar, as it stands for the player.</summary>
public sealed class RewardCalendarDay(RewardCalendarDayDescription description, RewardCalendarData data, RewardCalendarModel calendar)
{
    public int Day => description.Day;

    public RewardCalendarRewardDescription Common => description.Common;

    public RewardCalendarRewardDescription? Vip => description.Vip;

    /// <summary>
    /// Days are claimed strictly in order, so one number is enough: with LastClaimedDay 3, days 1
    /// to 3 are collected.
    /// </summary>
    public bool IsCollected => data.LastClaimedDay >= Day;

    public bool IsVipCollected => data.VipClaimedDays.Contains(Day);

    /// <summary>It is the next day, and the last claim lies in an earlier calendar day.</summary>
    public bool CanTake() => Day == data.LastClaimedDay + 1 && calendar.IsPastReset();

    public RewardCalendarDayState GetCommonState() =>
        IsCollected ? RewardCalendarDayState.Received : CanTake() ? RewardCalendarDayState.ReadyToClaim : RewardCalendarDayState.Upcoming;

    /// <summary>
    /// The order of the checks matters: a VIP reward already received stays Received after the VIP
    /// has lapsed, and only then can a missing VIP lock the cell.
    /// </summary>
    public RewardCalendarDayState GetVipState()
    {
        if (Vip is null)
            return RewardCalendarDayState.Upcoming;
        if (IsVipCollected)
            return RewardCalendarDayState.Received;
        if (!calendar.IsVipActive())
            return RewardCalendarDayState.Locked;
        return IsCollected || CanTake() ? RewardCalendarDayState.ReadyToClaim : RewardCalendarDayState.Upcoming;
    }
}

public enum RewardCalendarDayState
{
    Upcoming,
    ReadyToClaim,
    Received,
    Locked,
}
