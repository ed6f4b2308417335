using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Hits everybody in a strip in front of the attacker.</summary>
[TypeKey<WeaponAttackActionDescription>("line")]
public sealed class LineWeaponAttackActionDescription(string id, RawNode node) : WeaponAttackActionDescription(id, node)
{
    /// <summary>The length of the strip.</summary>
    public float Radius { get; } = node.GetFloat("radius");

    public float Width { get; } = node.GetFloat("width");
    public override bool IsAoe => true;
}
