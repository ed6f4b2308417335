using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The keys with which an objective narrows the weapons that count.</summary>
public sealed class WeaponFilter(RawNode node)
{
    /// <summary>Empty for any, also none.</summary>
    public IReadOnlyList<string> WeaponIds { get; } = node.GetIds<WeaponDescription>("weapon_ids");

    /// <summary>The weapon must have one of them, unless there are none.</summary>
    public List<string> WeaponTags { get; } = node.GetStringList("weapon_tags");

    /// <summary>Hits on training targets cost no durability, and count for nothing.</summary>
    public static bool CheckTargetDurabilityNoLoss(CharacterModel? target) => target?.AvatarRole is { WeaponAttackDurabilityNoLoss: true };

    public bool CheckWeapon(WeaponDescription? weapon) =>
        WeaponIds.Allows(weapon?.Id) && (WeaponTags.Count == 0 || weapon?.CheckAnyTag(WeaponTags) == true);
}
