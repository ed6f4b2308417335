using System.Collections.Frozen;
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Makes the kind of effect that a status effect type names.</summary>
public static class StatusEffectFactory
{
    private static readonly FrozenDictionary<string, Func<StatusEffectSettings, World, StatusEffect>> Kinds =
        new Dictionary<string, Func<StatusEffectSettings, World, StatusEffect>>
        {
            ["alcohol"] = (settings, _) => new AlcoholStatusEffect(settings),
            ["catch_immune"] = (settings, _) => new CatchImmuneStatusEffect(settings),
            ["catching"] = (settings, _) => new CatchingStatusEffect(settings),
            ["catching_stasis"] = (settings, _) => new CatchStasisStatusEffect(settings),
            ["catching_stasis_for_catch_system"] = (settings, _) => new CatchSystemCatchStasisStatusEffect(settings),
            ["cold_slowdown"] = (settings, _) => new ColdSlowdownStatusEffect(settings),
            ["cold_trail_damage_over_time"] = (settings, _) => new ColdTrailDamageOverTimeStatusEffect(settings),
            ["damage_over_time"] = (settings, _) => new DamageOverTimeStatusEffect(settings),
            ["damage_per_delay"] = (settings, _) => new DamagePerDelayStatusEffect(settings),
            ["damage_reflection"] = (settings, _) => new DamageReflectionStatusEffect(settings),
            ["damage_resistance"] = (settings, _) => new DamageResistanceStatusEffect(settings),
            ["defence_slot"] = (settings, _) => new DefenceSlotStatusEffect(settings),
            ["despawn"] = (settings, _) => new DespawnStatusEffect(settings),
            ["fire_damage_over_time"] = (settings, _) => new FireDamageOverTimeStatusEffect(settings),
            ["global_defence_bonus"] = (settings, _) => new GlobalDefenceBonusStatusEffect(settings),
            ["health_regen"] = (settings, _) => new HealthRegenerationStatusEffect(settings),
            ["health_regeneration"] = (settings, _) => new HealItemHealthRegenerationStatusEffect(settings),
            ["increase_damage"] = (settings, _) => new IncreaseDamageStatusEffect(settings),
            ["increase_defence"] = (settings, _) => new IncreaseDefenceStatusEffect(settings),
            ["knockdown"] = (settings, _) => new KnockdownStatusEffect(settings),
            ["max_health"] = (settings, _) => new MaxHealthStatusEffect(settings),
            ["miss"] = (settings, _) => new MissStatusEffect(settings),
            ["model_scale"] = (settings, _) => new ModelScaleStatusEffect(settings),
            ["murvel_form"] = (settings, _) => new MurvelFormStatusEffect(settings),
            ["override_weapon"] = (settings, _) => new OverrideWeaponStatusEffect(settings),
            ["perk_attack_speed"] = (settings, _) => new StackingAttackSpeedStatusEffect(settings),
            ["perk_damage"] = (settings, _) => new StackingDamageStatusEffect(settings),
            ["perk_resistance"] = (settings, _) => new StackingDamageAbsorbStatusEffect(settings),
            ["perk_slowdown"] = (settings, _) => new PerkSlowdownEffect(settings),
            ["perk_twin_attack_speed"] = (settings, _) => new PerkTwinAttackSpeedStatusEffect(settings),
            ["perk_twin_critical_chance"] = (settings, _) => new PerkTwinCriticalChanceStatusEffect(settings),
            ["perk_twin_damage"] = (settings, _) => new PerkTwinDamageStatusEffect(settings),
            ["perk_twin_damage_reflection"] = (settings, _) => new PerkTwinDamageReflectionStatusEffect(settings),
            ["perk_twin_evasion"] = (settings, _) => new PerkTwinEvasionStatusEffect(settings),
            ["perk_twin_resistance"] = (settings, _) => new PerkTwinResistanceStatusEffect(settings),
            ["perk_vulnerability"] = (settings, _) => new StackingVulnerabilityStatusEffect(settings),
            ["perk_vulnerability_spread"] = (settings, _) => new VulnerabilitySpreadStatusEffect(settings),
            ["player_attack_speed"] = (settings, _) => new GainPlayerAttackSpeedStatusEffect(settings),
            ["rage"] = (settings, _) => new RageStatusEffect(settings),
            ["reduce_damage"] = (settings, _) => new ReduceDamageStatusEffect(settings),
            ["reduce_defence"] = (settings, _) => new ReduceDefenceStatusEffect(settings),
            ["scenario_attack_speed"] = (settings, _) => new ScenarioAttackSpeedStatusEffect(settings),
            ["scenario_move_speed"] = (settings, _) => new ScenarioMoveSpeedStatusEffect(settings),
            ["silence"] = (settings, _) => new SilenceStatusEffect(settings),
            ["slowdown"] = (settings, _) => new SlowdownStatusEffect(settings),
            ["spawn"] = (settings, _) => new SpawnStatusEffect(settings),
            ["speedup"] = (settings, _) => new SpeedupStatusEffect(settings),
            ["stun"] = (settings, _) => new StunStatusEffect(settings),
            ["taunt"] = (settings, _) => new TauntStatusEffect(settings),
            ["teleport_invincibility"] = (settings, _) => new TeleportInvincibilityStatusEffect(settings),
            ["weapon_stacking_attack_speed"] = (settings, world) => new WeaponStackingAttackSpeedStatusEffect(settings, world),
            ["weapon_stacking_damage"] = (settings, world) => new WeaponStackingDamageStatusEffect(settings, world),
        }.ToFrozenDictionary();

    public static IReadOnlyList<string> Keys => Kinds.Keys;

    public static StatusEffect Create(StatusEffectSettings settings, World world) =>
        Kinds.TryGetValue(settings.TypeDescription.Type, out var create)
            ? create(settings, world)
            : throw new ArgumentException($"Unknown StatusEffect type: {settings.TypeDescription.Type}");
}
