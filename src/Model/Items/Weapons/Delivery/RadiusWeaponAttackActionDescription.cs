using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Hits everybody in a circle around the attacker or its target.</summary>
[TypeKey<WeaponAttackActionDescription>("radius")]
public sealed class RadiusWeaponAttackActionDescription(string id, RawNode node) : WeaponAttackActionDescription(id, node)
{
    public float Radius { get; } = node.GetFloat("radius");
    public bool CenterAtTarget { get; } = node.GetBool("center_at_target");
    public override bool IsAoe => true;
}
