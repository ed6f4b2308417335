using System.Globalization;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Reads the number that an analytics event adds to a counter.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class AnalyticValueGetter(RawNode node)
{
    public string Type { get; } = node.GetString("type");

    public bool Minus { get; } = node.GetBool("minus");

    /// <summary>The field by which the value is multiplied; empty for none.</summary>
    public string CountField { get; } = node.GetString("count");

    /// <summary>Null when a field that should hold a number doesn't.</summary>
    public double? GetValue(IReadOnlyDictionary<string, string> data, AnalyticEventValueWatcherDescription watcher) =>
        GetValueParse(data, watcher) * (Minus ? -1 : 1) * (CountField.Length > 0 ? ParseField(data, CountField) : 1);

    protected static double? ParseField(IReadOnlyDictionary<string, string> data, string field) =>
        double.TryParse(data.GetValueOrDefault(field), CultureInfo.InvariantCulture, out var value) && double.IsFinite(value)
            ? value
            : null;

    protected abstract double? GetValueParse(IReadOnlyDictionary<string, string> data, AnalyticEventValueWatcherDescription watcher);
}
