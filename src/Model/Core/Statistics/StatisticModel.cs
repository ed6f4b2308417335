/*
 * Routes analytics events into bar sets and reads totals back. The constructor wraps each saved
 * record in a model and indexes the watchers by event name; each event then passes its watchers'
 * filters and ends in AddCounter. Writes first move the window to the present through Update,
 * whereas reading a total moves nothing.
 */
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>The saved counters over sliding windows of time, most of them fed by analytics events.</summary>
public sealed class StatisticModel
{
    private readonly World _world;
    private readonly ILookup<string, (AnalyticCounterDescription, AnalyticEventValueWatcherDescription)> _eventWatcherLookup;
    private int _sessionCharacterStatisticIndex;

    public StatisticModel(StatisticData data, World world)
    {
        _world = world;
        BarSets = world.References.BarSets.ToDictionary(
            barSet => barSet.Key, barSet => new TimePeriodBarSetModel(barSet.Value, data.BarSets.GetOrCreate(barSet.Key)));
        var watches =
            from counter in world.References.AnalyticCounters.Values
            from watcher in counter.EventValueWatchers?.Values.AsEnumerable() ?? []
            from eventName in watcher.EventNames
            select (eventName, counter, watcher);
        // A watcher is listed once under each of its event names; a name nobody watches yields an
        // empty sequence, so its events do nothing.
        _eventWatcherLookup = watches.ToLookup(watch => watch.eventName, watch => (watch.counter, watch.watcher));
    }

    public IReadOnlyDictionary<string, TimePeriodBarSetModel> BarSets { get; }

    public void OnAnalyticEvent(string eventName, IReadOnlyDictionary<string, string> data)
    {
        foreach (var (counter, watcher) in _eventWatcherLookup[eventName])
        {
            if (!watcher.CheckFilters(data))
                continue;

            // For distinct keys the field's text itself is the key, so the watcher's number is
            // never asked for.
            if (counter.UniqueKeysBarSet)
                AddCounterKey(counter, data[watcher.ValueField]);
            else if (watcher.GetValue(data) is { } value)
                AddCounter(counter.BarSetDescription, counter.Id, value);
            else
                GameLog.Warning($"StatisticModel: event \"{eventName}\" has no number for counter \"{counter.Id}\"");
        }
    }

    public void AddCounter(TimePeriodBarSetDescription barSet, string key, double value)
    {
        DevelopmentBuild.Info($"StatisticModel: add \"{key}\":{value} in \"{barSet.Id}\"");
        Update(BarSets[barSet.Id]).AddCounter(key, value);
    }

    public void AddValue(TimePeriodBarSetDescription barSet, double value) => Update(BarSets[barSet.Id]).AddValue(value);

    public void AddCounterKey(AnalyticCounterDescription counter, string key)
    {
        if (!counter.UniqueKeysBarSet)
            throw new ArgumentException($"Counter \"{counter.Id}\" doesn't count keys.", nameof(counter));
        // The amount doesn't affect the result, since GetUniqueKeys counts keys and ignores their
        // sums.
        AddCounter(counter.BarSetDescription, key, 1);
    }

    public void UpdateBarSets()
    {
        // Sequential sets are left out because UpdateBars throws for them.
        foreach (var barSet in BarSets.Values.Where(barSet => !barSet.Description.UpdateSequential))
            Update(barSet);
    }

    /// <summary>A counter's total as of the last update; call <see cref="UpdateBarSets"/> first for the present one.</summary>
    public double GetBarSetValueFromAnalyticCounter(AnalyticCounterDescription counter)
    {
        var barSet = BarSets[counter.BarSetDescription.Id];
        // A key present in three bars counts once among unique keys, while a sum adds up all
        // three.
        return counter.UniqueKeysBarSet ? barSet.GetUniqueKeys() : barSet.GetCounterSum(counter.Id);
    }

    public int NextSessionCharacterStatisticId() => ++_sessionCharacterStatisticIndex;

    /// <summary>
    /// MoveBarSetTo throws on an earlier period, hence the lower bound: with bars of 3600 s and
    /// saved index 100, a clock at 350000 is raised to 360000, and nothing shifts.
    /// </summary>
    private TimePeriodBarSetModel Update(TimePeriodBarSetModel barSet)
    {
        // While a clock that was set back catches up, values go into the newest bar.
        barSet.UpdateBars(Math.Max((int)_world.TsNow.Now, barSet.GetTimeOfPeriod()));
        return barSet;
    }
}
