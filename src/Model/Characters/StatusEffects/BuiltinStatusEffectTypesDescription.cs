/*
 * Looks up a fixed set of status effect types once, at construction, so that other code can use a
 * property in place of a string key. It also groups the types of the whole table by category. Both
 * are snapshots: the table has to be filled before this object is created, and later changes to it
 * do not show here.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>The status effect types that code applies by name.</summary>
public sealed class BuiltinStatusEffectTypesDescription(Descriptions<StatusEffectTypeDescription> types)
{
    /// <summary>
    /// The string has to match the key in the table. A property can be renamed freely, but a
    /// changed key must be changed in both places.
    /// </summary>
    public StatusEffectTypeDescription Alcohol { get; } = types["alcohol"];
    public StatusEffectTypeDescription MurvelForm { get; } = types["murvel_form"];
    public StatusEffectTypeDescription Slowdown { get; } = types["slowdown"];
    public StatusEffectTypeDescription ColdSlowdown { get; } = types["cold_slowdown"];
    public StatusEffectTypeDescription CatchImmune { get; } = types["catch_immune"];
    public StatusEffectTypeDescription Catching { get; } = types["catching"];
    public StatusEffectTypeDescription CatchingBallForCatchSystem { get; } = types["catching_ball_for_catch_system"];
    public StatusEffectTypeDescription DespawnCatchingBall { get; } = types["despawn_catching_ball"];
    public StatusEffectTypeDescription SpawnCatchingBall { get; } = types["spawn_catching_ball"];
    /// <summary>
    /// The same key marks DamageOverTimeStatusEffect in its TypeKey attribute. The cold, fire, burn
    /// and poison variants are separate entries with keys of their own, so a check against this
    /// type does not cover them.
    /// </summary>
    public StatusEffectTypeDescription DamageOverTime { get; } = types["damage_over_time"];
    public StatusEffectTypeDescription ColdDamageOverTime { get; } = types["cold_damage_over_time"];
    public StatusEffectTypeDescription DamagePerDelay { get; } = types["damage_per_delay"];
    public StatusEffectTypeDescription DefenceSlot { get; } = types["defence_slot"];
    public StatusEffectTypeDescription FireDamageOverTime { get; } = types["fire_damage_over_time"];
    public StatusEffectTypeDescription BurnDamageOverTime { get; } = types["burn_damage_over_time"];
    public StatusEffectTypeDescription DefenceBonus { get; } = types["defence_bonus"];
    /// <summary>
    /// The key is shorter than the property name, so search the data for "health_regeneration".
    /// </summary>
    public StatusEffectTypeDescription HealItemHealthRegeneration { get; } = types["health_regeneration"];
    public StatusEffectTypeDescription IncreaseDamage { get; } = types["increase_damage"];
    public StatusEffectTypeDescription IncreaseDefence { get; } = types["increase_defence"];
    public StatusEffectTypeDescription Knockdown { get; } = types["knockdown"];
    public StatusEffectTypeDescription MaxHealth { get; } = types["max_health"];
    public StatusEffectTypeDescription Miss { get; } = types["miss"];
    public StatusEffectTypeDescription ModelScale { get; } = types["model_scale"];
    public StatusEffectTypeDescription OverrideWeapon { get; } = types["override_weapon"];
    public StatusEffectTypeDescription PerkBleed { get; } = types["perk_bleed"];
    /// <summary>
    /// A different type from Slowdown and ColdSlowdown. MoveSpeedStatModel likewise has separate
    /// slots for the three, whose factors multiply.
    /// </summary>
    public StatusEffectTypeDescription PerkSlowdown { get; } = types["perk_slowdown"];
    public StatusEffectTypeDescription PerkRoot { get; } = types["perk_root"];
    public StatusEffectTypeDescription PoisonDamageOverTime { get; } = types["poison_damage_over_time"];
    public StatusEffectTypeDescription Rage { get; } = types["rage"];
    public StatusEffectTypeDescription ReduceDamage { get; } = types["reduce_damage"];
    public StatusEffectTypeDescription ReduceDefence { get; } = types["reduce_defence"];
    public StatusEffectTypeDescription DamageResistance { get; } = types["damage_resistance"];
    public StatusEffectTypeDescription DamageReflection { get; } = types["damage_reflection"];
    public StatusEffectTypeDescription Silence { get; } = types["silence"];
    public StatusEffectTypeDescription Speedup { get; } = types["speedup"];
    public StatusEffectTypeDescription Stun { get; } = types["stun"];
    public StatusEffectTypeDescription Taunt { get; } = types["taunt"];
    public StatusEffectTypeDescription TeleportInvincibility { get; } = types["teleport_invincibility"];
    /// <summary>
    /// For this and the next two the key differs from the property name: it has no "gain" in front
    /// and no "status effect" at the end.
    /// </summary>
    public StatusEffectTypeDescription GainPlayerAttackSpeed { get; } = types["player_attack_speed"];
    public StatusEffectTypeDescription ScenarioAttackSpeedStatusEffect { get; } = types["scenario_attack_speed"];
    public StatusEffectTypeDescription ScenarioMoveSpeedStatusEffect { get; } = types["scenario_move_speed"];

    /// <summary>
    /// Covers the types in the table, not just those with a property above. Types with an empty
    /// category are left out, so three types with the categories "a", "" and "a" give one entry,
    /// "a", with two types in table order. A type without a category must carry an empty string and
    /// not null, since ToDictionary rejects a null key. Asking the indexer for a category that no
    /// type has throws, so use TryGetValue when unsure.
    /// </summary>
    public IReadOnlyDictionary<string, List<StatusEffectTypeDescription>> Categories { get; } =
        types.Values.Where(type => type.Category != "").GroupBy(type => type.Category)
            .ToDictionary(group => group.Key, group => group.ToList());
}
