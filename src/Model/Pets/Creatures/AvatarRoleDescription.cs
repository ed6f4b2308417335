using Murvel.Model.Core;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Pets;

/// <summary>The part that a spawned creature plays, whatever its type: a boss, an arena opponent.</summary>
public sealed class AvatarRoleDescription(string id, RawNode node) : Description(id)
{
    public Version Version { get; } = node.GetVersion();

    /// <summary>The share that is added to the experience for defeating it.</summary>
    public float ExperienceModifier { get; } = node.GetFloat("experience_modifier");

    /// <summary>Hitting it wears no weapon and counts for no objective, and it can't be caught.</summary>
    public bool WeaponAttackDurabilityNoLoss { get; } = node.GetBool("weapon_attack_durability_no_loss");

    public string Title { get; } = node.GetTerm("title");
}
