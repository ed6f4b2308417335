using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A test of one field of an analytics event.</summary>
public sealed class AnalyticFieldDescription(RawNode node)
{
    public string Field { get; } = node.GetString("field");

    /// <summary>The value must be one of these.</summary>
    public IReadOnlySet<string>? FilterEqual { get; } =
        node.ContainsKey("filter_equal") ? node.GetStringList("filter_equal").ToHashSet() : null;

    /// <summary>The value must contain one of these.</summary>
    public IReadOnlyList<string>? FilterLike { get; } = node.ContainsKey("filter_like") ? node.GetStringList("filter_like") : null;

    public bool CheckFilter(IReadOnlyDictionary<string, string> data) =>
        data.TryGetValue(Field, out var value) && (FilterEqual?.Contains(value) ?? true) && SearchFilterLike(value);

    public bool SearchFilterLike(string value) => FilterLike?.Any(value.Contains) ?? true;
}
