/*
 * Turns the times and strengths on a weapon and its item, and the perks of both sides, into status
 * effects once the damage has been dealt. HitTargetBehaviour calls ApplyStatusEffects for a
 * successful hit and hands over its DamageResolution, which feeds burn, poison and reflection.
 * ApplyWeaponStatusEffects goes through the effects kind by kind and leaves it to its helpers to
 * drop those without a time. ApplyStatusEffectsFromPerks then looks at the perks of target and
 * attacker, and through Reflect it can hurt the attacker.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <content>The status effects that a landed hit brings: first the weapon's own, then those of its item's stats, then the perks'.</content>
public readonly partial record struct WeaponHit
{
    private BuiltinStatusEffectTypesDescription Effects => World.References.BuiltinStatusEffectTypes;

    /// <summary>
    /// Nothing here looks at result.Successful, so the caller has to. In HitTargetBehaviour the
    /// target has already taken its damage, so it may be dead by now.
    /// </summary>
    public void ApplyStatusEffects(in DamageResolution result, CharacterModel target)
    {
        ApplyWeaponStatusEffects(result, target);
        ApplyStatusEffectsFromPerks(result, target);
    }

    private void ApplyWeaponStatusEffects(in DamageResolution result, CharacterModel target)
    {
        var (stats, elements) = (Weapon.Stats, World.References.BuiltinElements);
        if (!target.AvatarDescription.KnockdownImmune)
            ApplyTimed(target, Effects.Knockdown, Weapon.KnockdownTime);

        var bonus = result.AttackerDotDamage;
        ApplyDot(target, Effects.BurnDamageOverTime, elements.Fire, stats.BurnDotTime, stats.BurnDotAmount, bonus);
        ApplyDot(
            target, Effects.BurnDamageOverTime, elements.Fire, Stat("burn_dot_time"), Stat("burn_dot_amount"), bonus, isOfItem: true);
        ApplyDot(target, Effects.PoisonDamageOverTime, elements.Earth, stats.PoisonDotTime, stats.PoisonDotAmount, bonus);
        ApplyDot(
            target, Effects.PoisonDamageOverTime, elements.Earth, Stat("poison_dot_time"), Stat("poison_dot_amount"), bonus, isOfItem: true);
        // Stuns don't pass through ApplyTimed, so each needs its own check for a time. Together
        // with an attack action that stuns, one hit can call Stun three times.
        if (stats.StunTime > 0)
            target.Stun(stats.StunTime);
        if (Stat("stun_time") is var stunTime and > 0)
            target.Stun(stunTime);

        // The strength stats serve two kinds each: def_modifier is used for ReduceDefence here and
        // for IncreaseDefence below, and dmg_modifier likewise for damage. Which of the two starts
        // depends on the time stat alone.
        ApplyBoth(target, Effects.ReduceDefence, stats.DefReduceTime, stats.DefModifier, "def_reduce_time", "def_modifier");
        ApplyBoth(target, Effects.ReduceDamage, stats.DmgReduceTime, stats.DmgModifier, "dmg_reduce_time", "dmg_modifier");
        ApplyTimed(target, Effects.Silence, stats.SilenceTime);
        ApplyTimed(target, Effects.Silence, Stat("silence_time"));
        ApplyTimed(target, Effects.Miss, stats.MissTime, stats.MissChance);
        ApplyTimed(target, Effects.Miss, Stat("miss_time"), Stat("miss_chance"));
        ApplyBoth(target, Effects.Slowdown, stats.SlowTime, stats.SlowModifier, "slow_time", "slow_modifier");
        ApplyBoth(target, Effects.Speedup, stats.SpeedupTime, stats.SpeedupModifier, "speedup_time", "speedup_modifier");
        ApplyBoth(target, Effects.IncreaseDefence, stats.DefIncreaseTime, stats.DefModifier, "def_increase_time", "def_modifier");
        ApplyBoth(target, Effects.IncreaseDamage, stats.DmgIncreaseTime, stats.DmgModifier, "dmg_increase_time", "dmg_modifier");

        // A pet's hits use the modifiers of the player's character, not its own.
        if (Attacker.IsPlayer || Attacker.IsPet)
            World.Player.Character.SpiritCaveModifiers?.ApplyStatusEffects(target, Weapon);
        if (Weapon.MosquitoDamage > 0)
            target.Stats.Mosquito.Amount += Weapon.MosquitoDamage;
        TryTaunt(target);
        if (Attacker.IsPlayer && Weapon.StatusEffectOnHit is { } onHit)
            AddWeaponStack(onHit);
    }

    private void ApplyStatusEffectsFromPerks(in DamageResolution result, CharacterModel target)
    {
        // Stat and perk reflect independently, so one hit can be thrown back twice. The perk is
        // rolled only if the target has it.
        if (target.Stats.DamageReflection.Amount > 0)
            Reflect(result, target, target.Stats.DamageReflection.Amount);
        if (target.Perks.TryGetPerk(PerkType.DamageReflection, out var reflection) && reflection.RollPerkUse(World))
            Reflect(result, target, reflection.Value);

        // The first argument is whose perk counts, the third is who carries the effect: Resistance
        // stays with the target, Damage with the attacker, and the attacker's other perks put
        // theirs on the target.
        StackOrApply<StackingDamageAbsorbStatusEffect>(target, PerkType.Resistance, target);
        StackOrApply<StackingDamageStatusEffect>(Attacker, PerkType.Damage, Attacker);
        if (!target.IsDead)
            StackOrApply<StackingVulnerabilityStatusEffect>(Attacker, PerkType.Vulnerability, target);
        StackOrApply<VulnerabilitySpreadStatusEffect>(Attacker, PerkType.VulnerabilitySpread, target);
        StackOrApply<GainPlayerAttackSpeedStatusEffect>(Attacker, PerkType.PlayerAttackSpeed, target, Effects.GainPlayerAttackSpeed);
    }

    private static void ApplyTimed(CharacterModel target, StatusEffectTypeDescription type, float duration, float modifier = 0)
    {
        // Thanks to this check callers can list every effect a weapon might have; a time of 0
        // means that it lacks this one.
        if (duration > 0)
            target.StatusEffects.ApplyStatusEffect(
                new StatusEffectSettings { TypeDescription = type, Duration = duration, Modifier = modifier });
    }

    /// <summary>
    /// Without an item every stat is 0, which switches off all the item's effects.
    /// </summary>
    private float Stat(string id) => WeaponStack?.GetStat(id) ?? 0;

    /// <summary>Applies the weapon's effect, and then the item's if it has both a time and a strength.</summary>
    private void ApplyBoth(
        CharacterModel target, StatusEffectTypeDescription type, float duration, float modifier, string timeStat, string modifierStat)
    {
        ApplyTimed(target, type, duration, modifier);
        if (Stat(modifierStat) is var itemModifier and > 0)
            ApplyTimed(target, type, Stat(timeStat), itemModifier);
    }

    /// <summary>The weapon's own effect is seen even where the target resists all of its damage; an item's needs some.</summary>
    private void ApplyDot(
        CharacterModel target, StatusEffectTypeDescription type, ElementDescription element, float duration, float amount, int bonus,
        bool isOfItem = false)
    {
        if (duration <= 0)
            return;

        // Only the amount gets the elemental factor, not the bonus, and the fraction is cut off.
        // With amount 10, an effective factor of 1.5 and bonus 4 the total is 19; against an
        // element that isn't beaten it is 14.
        var total = (int)(ElementBattleSystemFormulas.ApplyElementalAttack(Attacker, element, target, amount) + bonus);
        if (isOfItem && total <= 0)
            return;

        target.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = type,
            Duration = duration,
            TickPeriod = 1,
            WeaponDescription = Weapon,
            Attacker = Attacker,
            ElementDescription = element,
            Amount = total,
        });
    }

    private void TryTaunt(CharacterModel target)
    {
        // The roll comes last, so chance is only tried when a taunt is possible and the perk has
        // an ability to take the times from.
        if (!target.Taunt.IsPossibleToTauntByWeaponAttack(Attacker, out var perk) || perk.PerkAbilityDescription is not { } ability
            || !perk.RollPerkUse(World))
            return;

        target.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = Effects.Taunt,
            Attacker = Attacker,
            Duration = ability.Duration + Attacker.Perks.GetValue(PerkType.TauntTime),
            Cooldown = ability.Cooldown,
        });
    }

    /// <summary>The stacks of another weapon are lost.</summary>
    private void AddWeaponStack(StatusEffectTypeDescription type)
    {
        var effects = Attacker.StatusEffects;
        var held = effects.GetByType<WeaponStackingStatusEffect>();
        // On the first hit held is null, which never equals Weapon, so the code goes on to start a
        // new effect. The same weapon only adds to its stack.
        if (held?.Settings.WeaponDescription == Weapon)
        {
            effects.ApplyEffectIncrements(held);
            return;
        }

        effects.RemoveStatusEffect(held);
        effects.ApplyStatusEffect(new StatusEffectSettings { TypeDescription = type, WeaponDescription = Weapon, Duration = -1 });
    }

    private void Reflect(in DamageResolution hit, CharacterModel target, float share)
    {
        // The roles are swapped from here on: the attacker's equipment wears and the attacker is
        // hit, with the target as the source. This calls Hit directly instead of
        // HitTargetBehaviour, so the reflected damage doesn't run through these status effects
        // again.
        var result = BattleSystemFormulas.CalculateReflectionDamage(hit, target, share, Attacker, Weapon, WeaponStack, World);
        if (!result.Successful)
            return;

        EquipmentWear.ApplyStackCorruption(result.StackCorruption, Attacker, World);
        Attacker.Hit(new HitParams
        {
            Damage = result.DamagePenetrated,
            ResistedAmount = result.DamageAbsorbed,
            SourcePosition = target.Position,
            Attacker = target,
            IsCritical = result.IsCriticalDamage,
            IsEffective = result.IsEffective,
            IsReflect = true,
        });
        Attacker.ProcessKillBehaviour(target);
    }

    /// <summary>If the owner has the perk, starts its effect on the holder, or adds to the one that is there.</summary>
    private void StackOrApply<TEffect>(
        CharacterModel owner, PerkType perkType, CharacterModel holder, StatusEffectTypeDescription? type = null)
        where TEffect : StatusEffect
    {
        // TEffect must be the class that the effect type leads to. Otherwise the lookup below
        // misses the running effect, and each hit starts another instead of adding to it.
        if (!owner.Perks.TryGetPerk(perkType, out var perk))
            return;

        if (holder.StatusEffects.GetByType<TEffect>() is { } held)
        {
            holder.StatusEffects.ApplyEffectIncrements(held);
        }
        else if ((type ?? perk.StatusEffectType) is { } effectType)
        {
            holder.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
            {
                TypeDescription = effectType,
                Attacker = holder == Attacker ? null : Attacker,
                Perk = perk,
                Duration = perk.PerkAbilityDescription?.Duration ?? 0,
            });
        }
    }
}
