using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>An entry of the status bar: a food bonus, a debuff or a status effect.</summary>
public sealed class StatusBarItemViewDescription(string id, RawNode node, int order) : Description(id)
{
    public string Icon { get; } = node.GetAddress("icon");
    public string Name { get; } = node.GetTerm("name");
    public string Description { get; } = node.GetTerm("description");
    public string ValueFormat { get; } = node.GetTerm("value_format");
    public bool IsPositive { get; } = node.GetBool("is_positive");
    public bool IsPercent { get; } = node.GetBool("is_percent");
    public bool IsInverse { get; } = node.GetBool("is_inverse");

    /// <summary>Entries are sorted as the table lists them.</summary>
    public int Order { get; } = order;
}
