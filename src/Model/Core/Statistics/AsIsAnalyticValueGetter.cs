using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An event counts the number in its value field.</summary>
[TypeKey<AnalyticValueGetter>("as_is")]
public sealed class AsIsAnalyticValueGetter(RawNode node) : AnalyticValueGetter(node)
{
    protected override double? GetValueParse(IReadOnlyDictionary<string, string> data, AnalyticEventValueWatcherDescription watcher) =>
        ParseField(data, watcher.ValueField);
}
