/*
 * Gathers the coming start, end and weekly refresh times of all pass variants into three cached
 * lists, then lets each kind of pass description make its reminders from the list that suits it.
 * CollectBattlepassesTimes has to run first, as the lists are empty until then. Each list is
 * sorted, holds only times that lay ahead when it was collected, and is thinned out so that
 * overlapping variants do not call the player twice within a day.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Model.Support;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Pools;
using Murvel.Platform.Stages;

namespace Murvel.Client.Support;

/// <summary>Finds out when seasonal passes begin, end and have new weekly tasks, and makes reminders of that.</summary>
public sealed class BattlepassNotificationManager(GameManager manager)
{
    /// <summary>Between two reminders of one kind.</summary>
    private const double MinNotificationIntervalSeconds = 86_400;

    private const double SecondsInHour = 3600;

    /// <summary>Server times in seconds, from the next one on.</summary>
    public IReadOnlyList<double> CachedStartNotificationTimes { get; private set; } = [];

    public IReadOnlyList<double> CachedEndNotificationTimes { get; private set; } = [];

    public IReadOnlyList<double> CachedWeeklyRefreshTimes { get; private set; } = [];

    /// <summary>To be called before reminders are made.</summary>
    public void CollectBattlepassesTimes()
    {
        // The spreads below run the lazy queries at once, so the lists stay as they are until the
        // next call, however the clock moves on.
        var variants = manager.References!.BattlepassCyclicVariants.Values;
        CachedStartNotificationTimes = [.. FilterUniqueTimesWithMinInterval(variants.Select(static variant => variant.StartTs))];
        CachedEndNotificationTimes = [.. FilterUniqueTimesWithMinInterval(variants.Select(static variant => variant.EndTs))];
        CachedWeeklyRefreshTimes = [.. FilterUniqueTimesWithMinInterval(variants.SelectMany(CollectWeeklyRefreshTimesForVariant))];
    }

    /// <summary>
    /// Lazy: the cached lists are read when the result is enumerated. Descriptions of other kinds
    /// yield nothing here.
    /// </summary>
    public IEnumerable<Notification> CreateNotifications() => manager.References!.PushNotifications.Values
        .Where(static description => description.Enable)
        .SelectMany(description => description switch
        {
            BattlepassStartNotificationDescription start => BattlepassStartNotification.CreateNotifications(start, this, manager),
            BattlepassEndSoonNotificationDescription end => BattlepassEndSoonNotification.CreateNotifications(end, this, manager),
            BattlepassWeeklyRefreshNotificationDescription week => BattlepassWeeklyRefreshNotification.CreateNotifications(week, this, manager),
            _ => [],
        });

    /// <summary>Those that are still to come, in order, with enough time between them.</summary>
    private IEnumerable<double> FilterUniqueTimesWithMinInterval(IEnumerable<double> times)
    {
        // Lets the first time through, whatever it is.
        var last = double.NegativeInfinity;
        foreach (var time in times.Where(time => time > manager.TsNow.Now && double.IsFinite(time)).Order())
        {
            // Measured from the last time kept, not the last one seen: times at 0, 10, 20 and 30
            // hours leave 0 and 30. Duplicates go the same way, with a gap of 0.
            if (time - last < MinNotificationIntervalSeconds)
                continue;
            last = time;
            yield return time;
        }
    }

    private IEnumerable<double> CollectWeeklyRefreshTimesForVariant(BattlepassCyclicVariantDescription variant)
    {
        // The first category marked for weekly pushes sets the rhythm for every variant; with none
        // marked there are no refresh times.
        var category = manager.References!.BattlepassTaskCategories.Values.FirstOrDefault(static category => category.UseForWeeklyPushes);
        if (category is null)
            yield break;
        var step = category.DurationInHours * SecondsInHour;
        // A step of zero or less would keep the loop below from ever reaching the end.
        if (step < 1)
        {
            manager.Stage.Log.Error($"[BattlepassNotificationManager] Invalid weekly duration: {step} seconds for category {category.Id} in variant {variant.Id}");
            yield break;
        }

        var (start, end) = (variant.StartTs, variant.EndTs);
        // Without a finite end the loop would have no bound.
        if (!double.IsFinite(end))
            yield break;

        // A season may have run for years.
        var first = start + Math.Max(1, Math.Floor((manager.TsNow.Now - start) / step)) * step;
        // Begins at the last refresh up to now, but at the earliest one step after the start, as
        // the start itself is no refresh. With start 0, 168 hours (604,800 s) and now 1,500,000,
        // the floor is 2 and the first time 1,209,600; the filter drops that as past and keeps
        // 1,814,400 if the end is later.
        for (var time = first; time < end; time += step)
            yield return time;
    }
}
