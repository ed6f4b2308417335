using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>How a weapon's hits reach their targets. This base kind hits one target at once.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<WeaponAttackActionDescription>("simple", "laser")]
public class WeaponAttackActionDescription(string id, RawNode node) : TypedDescription(id, node)
{
    /// <summary>Pushes away a target whose mass is less than this.</summary>
    public float Knockback { get; } = node.GetFloat("knockback");

    public string KnockbackFx { get; } = node.GetString("knockback_fx");

    /// <summary>In seconds.</summary>
    public float StunTime { get; } = node.GetFloat("stun_time");

    public virtual bool IsAoe => false;
}
