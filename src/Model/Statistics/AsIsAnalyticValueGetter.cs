namespace Murvel.Model.Statistics;

/// <summary>An event counts the number in its value field.</summary>
[TypeKey<AnalyticValueGetter>("as_is")]
public sealed class AsIsAnalyticValueGetter(RawNode node) : AnalyticValueGetter(node)
{
    protected override double? GetValueParse(IReadOnlyDictionary<string, string> data, AnalyticEventValueWatcherDescription watcher) =>
        ParseField(data, watcher.ValueField);
}
