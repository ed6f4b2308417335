/*
 * Carries one weapon hit from the damage formulas to the target. HitTargetBehaviour has
 * BattleSystemFormulas work out a DamageResolution, reports the damage, wears the equipment and
 * calls Hit; knockback and stun of the attack action follow. Only a successful result goes on to
 * ApplyStatusEffects and ends the target's stealth. The struct holds just the inputs, so one value
 * can be used against several targets.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>One blow or shot of a weapon. Attacks resolve it against each of their targets; the scene does when an arrow arrives.</summary>
public readonly partial record struct WeaponHit(
    CharacterModel Attacker, WeaponDescription Weapon, IInventoryStack? WeaponStack, World World)
{
    public Vector3 SourcePosition { get; init; } = Attacker.Position;
    public AttackDescription? Attack { get; init; }

    /// <summary>Gives the knockback and the stun, if any.</summary>
    public WeaponAttackActionDescription? AttackAction { get; init; }

    public int HitState { get; init; }
    public bool FirstHit { get; init; }

    /// <summary>Between 0 and 1, the share of the base damage that this target gets.</summary>
    public float WeaponMaxDamage { get; init; }

    public float DamageMult { get; init; } = 1;
    public float CritChanceBonus { get; init; }

    public static void ApplyKnockback(CharacterModel target, Vector3 sourcePosition, WeaponAttackActionDescription attackAction)
    {
        // Height is dropped, so the push is level: from (0, 0, 0) a target at (3, 1, 0) is pushed
        // along (1, 0, 0). Closer than a centimetre there is no usable direction, and normalizing
        // a zero vector would give NaN.
        var away = (target.Position - sourcePosition) with { Y = 0 };
        if (!target.IsDead && !target.AvatarDescription.KnockdownImmune && away.LengthSquared() >= 0.0001f)
            target.Knockback(Vector3.Normalize(away), attackAction);
    }

    /// <summary>Deals the damage, wears the target's equipment and applies the effects. The caller credits a kill.</summary>
    public void HitTargetBehaviour(CharacterModel target)
    {
        var parameters = new CalculateDamageParameters(Weapon, WeaponStack, WeaponMaxDamage, BattleSystemFormulas.GetLocationTier(World))
        {
            DamageMultiplier = DamageMult,
            CriticalChanceBonus = CritChanceBonus,
        };
        var result = BattleSystemFormulas.CalculateDamage(Attacker, target, parameters, World);
        // The cast cuts off the fraction: a modifier of 1.25 on 30 gives 37.
        var damage = (int)(Attacker.CombatDamageModifier * result.DamagePenetrated);
        // Must come before Hit, as it needs the health from before the blow. With 30 health left,
        // 50 damage is reported as 30, while Hit still gets 50.
        ReportDamage(target, Math.Clamp(damage, 0, target.Stats.Health.Amount), result.IsMiss);
        EquipmentWear.ApplyStackCorruption(result.StackCorruption, target, World);
        target.Hit(CreateHitParams(result, damage));

        // Runs after Hit, so ApplyKnockback can see that the blow was deadly and leave the dead
        // where they are.
        if (AttackAction is { Knockback: > 0 } && !target.Immune.IsImmune)
            ApplyKnockback(target, SourcePosition, AttackAction);
        if (AttackAction is { StunTime: > 0 } && !target.Immune.IsImmune)
            target.Stun(AttackAction.StunTime);
        if (!result.Successful)
            return;

        Attacker.SetLastAttackedCharacter(target);
        ApplyStatusEffects(result, target);
        target.States.Stealth.Deactivate();
    }

    private void ReportDamage(CharacterModel target, int damage, bool isMiss)
    {
        if (Attacker.IsPlayer)
            World.WorldEventBus.SendOnPlayerDealDamage(target, damage, Weapon, isMiss);
        if (Attacker.IsPet)
            World.WorldEventBus.SendOnPetDealDamage(Attacker, damage);
    }

    private HitParams CreateHitParams(in DamageResolution result, int damage) => new()
    {
        Damage = damage,
        ResistedAmount = result.DamageAbsorbed,
        SourcePosition = SourcePosition,
        WeaponDescription = Weapon,
        AttackDescription = Attack,
        HitState = HitState,
        Attacker = Attacker,
        IsCritical = result.IsCriticalDamage,
        IsMiss = result.IsMiss,
        DamageEffectType = Attacker.SpiritCaveModifiers?.GetDamageEffectType(Weapon) ?? default,
        FirstHit = FirstHit,
        IsEffective = result.IsEffective,
    };
}
