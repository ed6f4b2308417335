/*
 * Combines several level and element conditions into one filter, where a creature needs to satisfy
 * a single item, and exposes the level bounds for display.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>Decides which creatures count for an objective: those that pass any of its items.</summary>
public sealed class AvatarFilterDescription(string id, List<RawNode> nodes) : Description(id)
{
    private readonly List<AvatarFilterItemDescription> _items = nodes.ConvertAll(node => new AvatarFilterItemDescription(node));

    /// <summary>
    /// With no items nothing passes.
    /// </summary>
    public bool Check(AvatarDescription avatar, int level) => _items.Exists(item => item.Check(avatar, level));

    /// <summary>
    /// Gives false and a level of 0 when the index is outside the list, so callers can count up
    /// until it fails.
    /// </summary>
    public bool TryGetSingleMinLevel(out int minLevel, int index)
    {
        var item = _items.ElementAtOrDefault(index);
        minLevel = item?.MinLevel ?? 0;
        return item is not null;
    }

    /// <summary>
    /// For display only, Check doesn't enforce it. Max throws on an empty list, so the filter needs
    /// at least one item.
    /// </summary>
    public int GetMaxLevelForTooltip() => _items.Max(item => item.MaxLevelForTooltip);
}
