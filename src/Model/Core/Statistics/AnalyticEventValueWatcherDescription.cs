using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Which analytics events feed a counter, and with what value.</summary>
public sealed class AnalyticEventValueWatcherDescription(string id, RawNode node, References references) : Description(id)
{
    /// <summary>The field that an event must have, and that gives the value or the key.</summary>
    public string ValueField { get; } = node.GetString("value", id);

    public IReadOnlyList<string> EventNames { get; } = node.GetStringList("event_names");

    public IReadOnlyList<AnalyticFieldDescription> Filters { get; } =
        node.GetNodeList("filters").ConvertAll(filter => new AnalyticFieldDescription(filter));

    public AnalyticValueGetter ValueGetter { get; } = node.GetRule<AnalyticValueGetter>("value_getter", references);

    public bool CheckFilters(IReadOnlyDictionary<string, string> data) =>
        data.ContainsKey(ValueField) && Filters.All(filter => filter.CheckFilter(data));

    /// <summary>Null when a field that should hold a number doesn't.</summary>
    public double? GetValue(IReadOnlyDictionary<string, string> data) => ValueGetter.GetValue(data, this);
}
