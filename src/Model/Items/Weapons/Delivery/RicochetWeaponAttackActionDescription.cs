using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A hit that jumps on from one target to the next.</summary>
[TypeKey<WeaponAttackActionDescription>("ricochet")]
public sealed class RicochetWeaponAttackActionDescription(string id, RawNode node) : WeaponAttackActionDescription(id, node)
{
    public int RicochetsCount { get; } = node.GetInt("ricochets_count");
    public float DamageModifier { get; } = node.GetFloat("damage_modifier");

    /// <summary>The longest jump.</summary>
    public float Radius { get; } = node.GetFloat("radius");

    /// <summary>Seconds between two jumps.</summary>
    public float RicochetDelay { get; } = node.GetFloat("ricochet_delay");
}
