using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>Passes creatures from a level on, of the listed elements if it lists any.</summary>
public sealed class AvatarFilterItemDescription(RawNode node)
{
    public int MinLevel { get; } = node.GetInt("min_level");
    public int MaxLevelForTooltip { get; } = node.GetInt("max_level_for_tooltip");
    public List<string> ElementIds { get; } = node.GetIds<ElementDescription>("element_ids");

    public bool Check(AvatarDescription avatar, int level) =>
        level >= MinLevel && (ElementIds.Count == 0 || (avatar.Element is { } element && ElementIds.Contains(element.Id)));
}
