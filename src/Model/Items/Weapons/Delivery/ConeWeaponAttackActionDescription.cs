using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Hits everybody in a sector in front of the attacker.</summary>
[TypeKey<WeaponAttackActionDescription>("cone")]
public class ConeWeaponAttackActionDescription(string id, RawNode node) : WeaponAttackActionDescription(id, node)
{
    public float Radius { get; } = node.GetFloat("radius");

    /// <summary>In degrees.</summary>
    public float Angle { get; } = node.GetFloat("angle");

    public override bool IsAoe => true;
}
