/*
 * Reads the effect numbers of a weapon from its stats node once, at construction, and keeps them
 * unchanged. Most effects pair a duration with a strength, and the two are read independently.
 * Values stay as GetFloat returns them, without clamping, so code that uses them must cope with
 * zero.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The numbers of the status effects that a weapon's hits cause. Times are seconds; a time of 0 causes none.</summary>
public sealed class WeaponStatsDescription(string id, RawNode node) : Description(id)
{
    /// <summary>
    /// Keeps fractions, unlike the whole-number Amount of a HitEffectDescription.
    /// </summary>
    public float BurnDotAmount { get; } = node.GetFloat("burn_dot_amount");
    public float BurnDotTime { get; } = node.GetFloat("burn_dot_time");
    public float PoisonDotAmount { get; } = node.GetFloat("poison_dot_amount");
    public float PoisonDotTime { get; } = node.GetFloat("poison_dot_time");
    /// <summary>
    /// Separate from the StunTime of the weapon's attack action, which comes from the attack_action
    /// node.
    /// </summary>
    public float StunTime { get; } = node.GetFloat("stun_time");
    public float DefReduceTime { get; } = node.GetFloat("def_reduce_time");
    public float DefIncreaseTime { get; } = node.GetFloat("def_increase_time");
    /// <summary>
    /// Defence has two times but this one modifier, so a weapon cannot give its reduction and its
    /// increase different strengths.
    /// </summary>
    public float DefModifier { get; } = node.GetFloat("def_modifier");
    public float DmgReduceTime { get; } = node.GetFloat("dmg_reduce_time");
    public float DmgIncreaseTime { get; } = node.GetFloat("dmg_increase_time");
    /// <summary>
    /// Shared by the reducing and the increasing time in the same way as DefModifier.
    /// </summary>
    public float DmgModifier { get; } = node.GetFloat("dmg_modifier");
    public float SilenceTime { get; } = node.GetFloat("silence_time");
    public float MissTime { get; } = node.GetFloat("miss_time");
    /// <summary>
    /// Not the weapon's own ChanceOfMiss, which is read from a separate node.
    /// </summary>
    public float MissChance { get; } = node.GetFloat("miss_chance");
    public float SlowTime { get; } = node.GetFloat("slow_time");
    public float SlowModifier { get; } = node.GetFloat("slow_modifier");
    public float SpeedupTime { get; } = node.GetFloat("speedup_time");
    public float SpeedupModifier { get; } = node.GetFloat("speedup_modifier");

    /// <summary>Damage over time as a share of the hit's damage.</summary>
    public float DotModifierFromDamage { get; } = node.GetFloat("dot_modifier_from_damage");

    /// <summary>Scales the damage with the attacker's health.</summary>
    public float HealthDamageModifier { get; } = node.GetFloat("health_damage_modifier");

    /// <summary>
    /// This and the next three are read as float and then widened, so they carry float rounding:
    /// 0.1 becomes about 0.1000000015.
    /// </summary>
    public double StackingDamageValueModifier { get; } = node.GetFloat("stacking_damage_value_modifier");
    public double StackingDamageValueMax { get; } = node.GetFloat("stacking_damage_value_max");
    public double StackingAttackSpeedValueModifier { get; } = node.GetFloat("stacking_attack_speed_value_modifier");
    public double StackingAttackSpeedValueMax { get; } = node.GetFloat("stacking_attack_speed_value_max");
}
