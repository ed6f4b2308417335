/*
 * Carries out one effect of a projectile scenario on one target. Apply branches on the runtime
 * type of the description: nested scenarios, direct damage, weapon hits and healing are dealt with
 * there, while the rest goes to StatusOf, which builds a status effect or returns null when none
 * is to be applied. Direct damage runs through Hit, which computes the result, reports it, harms
 * the target and then applies the side effects of a successful hit. The class holds no state:
 * attacker, weapon, world and positions come from the context.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Does to a target what a scenario's impact lists.</summary>
public static class ScenarioEffectController
{
    public static void Apply(ScenarioEffectDescription effect, ProjectileScenarioContext context, CharacterModel target)
    {
        // A damage effect on a dead target fails its guard and drops to the default branch.
        // StatusOf has no arm for it and returns null, so nothing happens.
        switch (effect)
        {
            case HitScenarioEffectDescription nested:
                // The nested scenario starts where this one struck, so the target position becomes
                // its own position. The attacker stays the same.
                context.BattleController.ProjectileScenariosManager.PlayScenario(
                    nested.Scenario, context with { SelfPosition = context.TargetPosition });
                break;
            case DamageScenarioEffectDescription damage when !target.IsDead:
                Hit(damage, context, target);
                // Follows Hit so that it sees the health which the blow has left. It is called
                // after a miss too.
                target.ProcessKillBehaviour(context.SelfModel);
                break;
            case WeaponDamageScenarioEffectDescription when !target.IsDead && WeaponHitOf(context) is { } hit:
                // WeaponHitOf leaves the hit state open; the weapon's own selector gives the index
                // for the current world.
                var states = hit.Weapon.HitStateSelector;
                (hit with { HitState = states.HitStates[states.GetCurrentHitState(context.World)] }).HitTargetBehaviour(target);
                target.ProcessKillBehaviour(context.SelfModel);
                break;
            case HealScenarioEffectDescription heal:
                // The cast drops the fraction: a modifier of 0.5, a strength of 25 and an amount
                // of 10 give 22.5, which heals 22.
                target.HealInstant(
                    (int)(heal.StrengthDamageMod * BattleSystemFormulas.GetAttackerStrength(context.SelfModel) + heal.Amount));
                break;
            default:
                if (StatusOf(effect, context, target) is not { } status)
                    break;
                (status.Character, status.Attacker) = (target, context.SelfModel);
                // A timed effect brings its own duration. For others the one from StatusOf stays,
                // such as that of a burn.
                status.Duration = (effect as TimedScenarioEffectDescription)?.Duration ?? status.Duration;
                target.StatusEffects.ApplyStatusEffect(status);
                break;
        }
    }

    /// <summary>
    /// Fills in only what depends on the kind of effect; Apply adds the character, the attacker and
    /// a timed duration. A taunt that the target refuses falls through to null. The amount of a
    /// burn is worked out once, here, so its later ticks do not follow changes in the attacker's
    /// strength.
    /// </summary>
    private static StatusEffectSettings? StatusOf(
        ScenarioEffectDescription effect, ProjectileScenarioContext context, CharacterModel target)
    {
        var types = target.References.BuiltinStatusEffectTypes;
        return effect switch
        {
            IncreaseDefenceScenarioEffectDescription share => Modify(types.IncreaseDefence, share.Value),
            DamageReflectionScenarioEffectDescription share => Modify(types.DamageReflection, share.Value),
            IncreaseDamageScenarioEffectDescription share => Modify(types.IncreaseDamage, share.Value),
            ReduceDamageScenarioEffectDescription share => Modify(types.ReduceDamage, share.Value),
            DamageResistanceScenarioEffectDescription share => Modify(types.DamageResistance, share.Value),
            MissScenarioEffectDescription share => Modify(types.Miss, share.Value),
            SlowdownScenarioEffectDescription slow => Modify(types.Slowdown, slow.SlowModifier),
            AttackSpeedScenarioEffectDescription speed => Modify(types.ScenarioAttackSpeedStatusEffect, speed.ModifierValue),
            MoveSpeedScenarioEffectDescription speed => Modify(types.ScenarioMoveSpeedStatusEffect, speed.ModifierValue),
            SilenceScenarioEffectDescription => new() { TypeDescription = types.Silence },
            DamageOverTimeScenarioEffectDescription dot =>
                new() { TypeDescription = types.DamageOverTime, TickPeriod = dot.Period, Amount = dot.Damage },
            HealthRegenerationScenarioEffectDescription heal =>
                new() { TypeDescription = types.HealItemHealthRegeneration, TickPeriod = heal.TickPeriod, Amount = heal.Amount },
            TauntScenarioEffectDescription taunt
                when target.Taunt.IsPossibleToTauntByProjectileScenario(context.SelfModel, taunt.MaxTargets) =>
                new() { TypeDescription = types.Taunt, Cooldown = taunt.Cooldown },
            BurnScenarioEffectDescription burn => new()
            {
                TypeDescription = types.BurnDamageOverTime, Duration = burn.Duration, TickPeriod = 1,
                Amount = (int)BattleSystemFormulas.CalculateAttackerDamage(
                    context.SelfModel, ParametersOf(context, burn.Damage, burn.StrengthDamageMod), context.World),
                WeaponDescription = context.MasterWeaponDescription, ElementDescription = target.References.BuiltinElements.Fire,
            },
            _ => null,
        };

        static StatusEffectSettings Modify(StatusEffectTypeDescription type, float by) => new() { TypeDescription = type, Modifier = by };
    }

    /// <summary>
    /// Hit replaces the maximum and the penetrating damage through a with expression; a burn keeps
    /// the values given here.
    /// </summary>
    private static CalculateDamageParameters ParametersOf(ProjectileScenarioContext context, int damage, float strengthMod) =>
        new(damage, strengthMod, 0, 0, context.MasterWeaponDescription, null, 0, BattleSystemFormulas.GetLocationTier(context.World));

    /// <summary>
    /// Null when no weapon stands behind the scenario, in which case Apply and Hit leave out the
    /// weapon's part.
    /// </summary>
    private static WeaponHit? WeaponHitOf(ProjectileScenarioContext context)
    {
        if (context.MasterWeaponDescription is not { } weapon)
            return null;
        // The attacker may hold another weapon by the time of impact. The stack is passed on only
        // if the description still matches, so a hit is not put down to the wrong item.
        var held = context.SelfModel.Weapon;
        return new WeaponHit(context.SelfModel, weapon, held.Description == weapon ? held.Stack : null, context.World)
        {
            SourcePosition = context.CalcSelfPosition(),
        };
    }

    private static void Hit(DamageScenarioEffectDescription effect, ProjectileScenarioContext context, CharacterModel target)
    {
        var (attacker, world) = (context.SelfModel, context.World);
        var parameters = ParametersOf(context, effect.Damage, effect.StrengthDamageMod) with
        {
            MaxDamage = effect.MaxDamage,
            PenetratingDamage = effect.PenetratingDamage,
        };
        var result = BattleSystemFormulas.CalculateDamage(attacker, target, parameters, world);
        // Both modifiers scale what got through the armour, and the cast cuts the fraction: 1.5 *
        // 21 * 0.5 is 15.75, so 15.
        var damage = (int)(attacker.CombatDamageModifier * result.DamagePenetrated * context.DamageModifier);
        // Must be read before target.Hit changes the health. A blow of 50 against 30 health is
        // reported as 30, though the target still receives 50.
        var reported = Math.Clamp(damage, 0, target.Stats.Health.Amount);
        if (attacker.IsPlayer)
            world.WorldEventBus.SendOnPlayerDealDamage(target, reported, context.MasterWeaponDescription, result.IsMiss);
        else if (attacker.IsPet)
            world.WorldEventBus.SendOnPetDealDamage(attacker, reported);
        EquipmentWear.ApplyStackCorruption(result.StackCorruption, target, world);
        target.Hit(new HitParams
        {
            Damage = damage, ResistedAmount = result.DamageAbsorbed, SourcePosition = context.CalcSelfPosition(), Attacker = attacker,
            IsCritical = result.IsCriticalDamage, IsMiss = result.IsMiss, IsEffective = result.IsEffective,
        });
        // A failed attack has been reported and passed to the target by now, with its miss flag.
        // Only what follows needs success: the last attacked character, the weapon's status
        // effects and the end of the target's stealth.
        if (!result.Successful)
            return;
        attacker.SetLastAttackedCharacter(target);
        WeaponHitOf(context)?.ApplyStatusEffects(result, target);
        target.States.Stealth.Deactivate();
    }
}
