using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Shoots an arrow, which hurts more the longer the bow was drawn.</summary>
[TypeKey<WeaponAttackActionDescription>("bow")]
public sealed class BowWeaponAttackActionDescription(string id, RawNode node) : ChargedWeaponAttackActionDescription(id, node)
{
    public float MaxChargeDamageMultiplier { get; } = node.GetFloat("max_charge_damage_multiplier");
    public float HeadshotProbability { get; } = node.GetFloat("headshot_probability");
    public bool SurvivalStretchingBehaviour { get; } = node.GetBool("survival_stretching_behaviour");
}
