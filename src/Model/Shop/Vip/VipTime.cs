using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The paid period of a VIP, and the days that the player has spent without it. Times are seconds.</summary>
public sealed class VipTime(VipTimeData data, VipModel vip, World world)
{
    private const double ShownInDaysFrom = 47 * 3600;

    public double EndTs => data.EndTs;

    public double LatestEndTs => data.LatestEndTs;

    /// <summary>The days since the latest end on which the game was played; counted only for a player who once bought VIP.</summary>
    public int DaysWithoutVip => data.DaysWithoutVip;

    public bool WasBoughtOnce => data.WasBoughtOnce;

    public double Now => world.TsNow.Now;

    public double RemainingTime => Math.Max(0, EndTs - Now) + GetSubscriptionStashTime();

    public double GetSubscriptionStashTime() => vip.Subscription?.StashTime ?? 0;

    /// <summary>The remaining time, rounded up to whole days from 47 hours on.</summary>
    public double GetRemainingTimeForUi()
    {
        var remaining = RemainingTime;
        return remaining < ShownInDaysFrom
            ? remaining
            : Math.Ceiling(remaining / DateTimeExtension.SecondsPerDay) * DateTimeExtension.SecondsPerDay;
    }

    public void SetEndTs(double endTs)
    {
        data.EndTs = endTs;
        ProcessLoginDay();
        UpdateVipActivity();
    }

    public void ProcessLoginDay()
    {
        UpdateLatestEndTs();
        UpdateDaysWithoutVip();
    }

    public void SetWasBoughtOnce() => data.WasBoughtOnce = true;

    public void UpdateVipActivity() => vip.SetActive(RemainingTime > 0);

    public void UpdateLatestEndTs()
    {
        data.LatestEndTs = Math.Max(data.LatestEndTs, data.EndTs);
        data.DaysWithoutVipLastCheckTs = Math.Max(data.DaysWithoutVipLastCheckTs, data.LatestEndTs);
    }

    public void UpdateDaysWithoutVip()
    {
        if (data.LatestEndTs >= Now || !data.WasBoughtOnce)
        {
            data.DaysWithoutVip = 0;
        }
        else if (TsNow.GetDaysSince(Now, data.DaysWithoutVipLastCheckTs, 0) >= 1)
        {
            data.DaysWithoutVipLastCheckTs = Now;
            data.DaysWithoutVip++;
        }
    }
}
