using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The creatures that an objective names: by type, by filter, or by both. Naming neither passes all.</summary>
public sealed class AvatarFilterMultiDescription(RawNode node, References references)
{
    public AvatarFilterDescription? Filter { get; } = references.AvatarFilters.GetOptional(node, "avatar_filter_id");

    public List<string>? AvatarIds { get; } = node.ContainsKey("avatar_ids") ? node.GetIds<AvatarDescription>("avatar_ids") : null;

    public bool Check(AvatarDescription avatar, int level) =>
        (AvatarIds?.Contains(avatar.Id) ?? true) && (Filter?.Check(avatar, level) ?? true);

    public bool TryGetSingleMinLevel(out int minLevel, int index)
    {
        minLevel = 0;
        return Filter is not null && Filter.TryGetSingleMinLevel(out minLevel, index);
    }
}
