/*
 * Decides which of two calendars a player has, keeps at most one of them, and replaces it when its
 * cycle is over. TryStartNewCycle first restores a saved calendar, then asks whether it has ended,
 * and if so resets the shared DailyRewardsData, announces the removal and builds the next. The
 * calendars write their progress to that same data, which is what the choice is made from.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

public enum DailyRewardsResetOption
{
    None,
    All,
    AllWithoutLastRewardTs,
}

/// <summary>
/// The progress in the daily calendars, whose days end at the player's own midnight. They are switched off in favour of the reward
/// calendar: the game starts no cycle, so neither model exists.
/// </summary>
public sealed class DailyRewardSystemModel(DailyRewardsData data, World world)
{
    public event Action<DailyRewardsModel>? OnDailyRewardsV1Added;
    public event Action<DailyRewardsModel>? OnDailyRewardsV1Removed;
    public event Action<DailyRewardsV2Model>? OnDailyRewardsV2Added;
    public event Action<DailyRewardsV2Model>? OnDailyRewardsV2Removed;

    public int Cycle => data.CyclesCount;
    public int LastRewardDay => data.LastRewardDay;
    public DailyRewardsModel? OldCalendar { get; private set; }
    public DailyRewardsV2Model? NewCalendar { get; private set; }

    private double Now => world.TsNow.Now;

    /// <summary>Midnights between two times, for a clock that is so many seconds ahead of UTC.</summary>
    public static int GetDaysSince(double now, double last, double localOffset) => TsNow.GetDaysSinceUtc(now, last, -localOffset);

    /// <summary>
    /// Being false, it also keeps DailyRewardsModel.IsRewardNeeded false, so that
    /// GetCurrentDayReward gives null and GiveReward changes nothing.
    /// </summary>
    public bool IsEnabled() => false;

    public void AfterLoadingScreenVanishes() => TakeAvailableRewardIfExists();

    /// <summary>
    /// The old calendar is asked only if there is no new one; a false from the new one is final.
    /// Without either the result is false.
    /// </summary>
    public bool TakeAvailableRewardIfExists() =>
        NewCalendar?.ShowDialogIfHasAvailableReward() ?? OldCalendar?.ShowDialogIfHasAvailableReward() ?? false;

    public void ShowDialog()
    {
        // This has already opened the window if a reward was waiting, so going on would open it
        // twice.
        if (TakeAvailableRewardIfExists())
            return;
        NewCalendar?.ShowDialog();
        OldCalendar?.ShowDialog();
    }

    public TimeSpan GetTimeTillNextReward()
    {
        // Uses the saved offset, not the device's present one. At 22:30 local time the result is 1
        // hour 30 minutes; at midnight exactly it is a full day, not zero.
        var localNow = (Now + data.LocalOffset).AsDateTime();
        return localNow.Date.AddDays(1) - localNow;
    }

    /// <summary>Takes up the saved calendar, and begins the next if that is over.</summary>
    public void TryStartNewCycle(Player player)
    {
        // A count of 0 means that no cycle was ever started, so there is nothing to restore.
        if (OldCalendar is null && NewCalendar is null && data.CyclesCount > 0)
            CreateDailyRewardsModel(player, isStartNewCycle: false);
        // An old calendar decides for itself. A new one that has not ended gives None. With
        // neither, the comparison of null with false fails and gives All, which is how the first
        // cycle starts.
        var option = OldCalendar?.NeedResetRewards(Now)
            ?? (NewCalendar?.IsEnded(Now) == false ? DailyRewardsResetOption.None : DailyRewardsResetOption.All);
        if (option == DailyRewardsResetOption.None)
            return;

        GameLog.Info($"Reset data by option '{option}'");
        (data.Version, data.LastRewardDay, data.LastActiveDailyRewardsId) = (0, 0, "");
        // Under AllWithoutLastRewardTs the time stays, so the new calendar still measures its
        // first day from the last reward taken.
        if (option == DailyRewardsResetOption.All)
            data.LastRewardTs = 0;
        data.CycleStartTs = Now;
        // The cycle count goes up inside this message, so the line does more than log.
        GameLog.Info($"Start cycle '{++data.CyclesCount}' in '{Now.AsDateTime()}'");
        // Raised before the properties are cleared, so listeners can still find the old model
        // there.
        if (OldCalendar is not null)
            OnDailyRewardsV1Removed?.Invoke(OldCalendar);
        if (NewCalendar is not null)
            OnDailyRewardsV2Removed?.Invoke(NewCalendar);
        (OldCalendar, NewCalendar) = (null, null);
        // LastRewardDay is 0 by now, which rules out the old calendar's branch.
        CreateDailyRewardsModel(player, isStartNewCycle: true);
    }

    /// <summary>A player stays with the calendar that has their progress.</summary>
    private void CreateDailyRewardsModel(Player player, bool isStartNewCycle)
    {
        var references = world.References;
        // Counted days without the id of a new calendar belong to the old one: day 12 without an
        // id restores it, day 0 goes on to the new ones.
        if (string.IsNullOrEmpty(data.LastActiveDailyRewardsId) && data.LastRewardDay != 0)
        {
            var old = references.DailyRewardsDescription;
            // Version 0 stands for none saved. The model writes the chosen version back to the
            // data, so a later change of CurrentVersion does not move a player in mid-cycle.
            int version = data.Version == 0 ? old.CurrentVersion : data.Version;
            GameLog.Info(
                $"Using old daily rewards, because old daily rewards has progress in day '{data.LastRewardDay}'. Version '{version}'");
            OldCalendar = new DailyRewardsModel(version, old, data, this, world);
            UpdateOffset(DailyRewardsModel.OffsetUpdateCooldown);
            OnDailyRewardsV1Added?.Invoke(OldCalendar);
            return;
        }
        bool isKnown = !string.IsNullOrEmpty(data.LastActiveDailyRewardsId);
        // A saved id is taken without checking its requirement again. Otherwise the first calendar
        // whose check returns true wins; one without a requirement is passed over, and no match
        // throws.
        var description = isKnown
            ? references.DailyRewardsV2Description[data.LastActiveDailyRewardsId]
            : references.DailyRewardsV2Description.Values.FirstOrDefault(
                calendar => calendar.StartRequirementOrNull?.Check(player, world) == true)
                ?? throw new InvalidOperationException("Not found daily rewards config. Please, check requirements");
        GameLog.Info("Using new daily rewards, because inactive ab tests, but player " + (isKnown
            ? $"already participating in the new Daily Rewards '{description.Id}'"
            : $"without progress. Select '{description.Id}'"));
        NewCalendar = new DailyRewardsV2Model(description, data, world);
        // A resumed cycle keeps its saved offset; a new cycle, or one without a recorded update,
        // takes the current one.
        if (data.LastLocalOffsetUpdateTs == 0 || isStartNewCycle)
            UpdateOffset(0);
        OnDailyRewardsV2Added?.Invoke(NewCalendar);
    }

    /// <summary>Rarely, or changing the time zone would bring the next day at will.</summary>
    private void UpdateOffset(double cooldown)
    {
        if (Now - data.LastLocalOffsetUpdateTs <= cooldown)
            return;
        data.LastLocalOffsetUpdateTs = Now;
        data.LocalOffset = world.Providers.Localization.UtcOffset;
        GameLog.Info($"Daily rewards offset updated to {(long)data.LocalOffset}");
    }
}
