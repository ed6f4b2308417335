namespace Murvel.Model.Core;

/// <summary>Another counter's keys in its bar set would be counted by a counter of distinct keys.</summary>
public sealed class UniqueBarSetCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var counters in references.AnalyticCounters.Values.GroupBy(counter => counter.BarSetDescription))
        {
            if (counters.Count() > 1 && counters.Any(counter => counter.UniqueKeysBarSet))
                report.Error(counters.Key.Id, $"unique barset \"{counters.Key.Id}\" is used by more than one counter. Unique barset can be used only by one counter");
        }
    }
}
