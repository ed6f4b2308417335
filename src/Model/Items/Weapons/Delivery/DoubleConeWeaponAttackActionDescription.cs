using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A cone that strikes twice.</summary>
[TypeKey<WeaponAttackActionDescription>("double_cone")]
public sealed class DoubleConeWeaponAttackActionDescription(string id, RawNode node) : ConeWeaponAttackActionDescription(id, node)
{
    /// <summary>Seconds between the two strikes.</summary>
    public float Delay { get; } = node.GetFloat("delay");
}
