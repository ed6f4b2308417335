/*
 * Supplies a constant 1 for the base class to scale: with "minus" and a count of 5, -5.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Every event counts 1.</summary>
[TypeKey<AnalyticValueGetter>("one")]
public sealed class OneAnalyticValueGetter(RawNode node) : AnalyticValueGetter(node)
{
    protected override double? GetValueParse(IReadOnlyDictionary<string, string> data, AnalyticEventValueWatcherDescription watcher) => 1;
}
