/*
 * Builds up a perk's bonus stack by stack and writes the running total into one modifier. The
 * first hit comes through Activate, later ones through ApplyEffectIncrements; both lead to
 * AddStack, where Grow computes the new total and Write passes it on. The inherited Deactivate
 * writes 0.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>A perk's bonus that grows with every hit up to a limit. Each hit also restarts its time.</summary>
public abstract class StackingPerkStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    /// <summary>
    /// The total so far, from 0. It belongs to the instance, and Deactivate leaves it as it is.
    /// </summary>
    protected float PerkModifier { get; set; }
    protected sealed override float Value => PerkModifier;

    public override void Activate(CharacterModel character) => AddStack(character);

    public sealed override void ApplyEffectIncrements()
    {
        RemainingTime = Settings.Duration;
        // Takes the character from the settings, so it must be set there by now.
        AddStack(Character);
    }

    /// <summary>
    /// Cuts the last stack at the limit: a Value of 0.2 and a MaxValue of 0.5 give 0.2, 0.4, 0.5.
    /// </summary>
    protected virtual float Grow(float bonus, PerkAbilityDescription ability) => Math.Min(bonus + ability.Value, ability.MaxValue);

    private void AddStack(CharacterModel character)
    {
        PerkModifier = Grow(PerkModifier, Required(Settings.Perk?.PerkAbilityDescription));
        Write(character, Value);
    }
}

/// <summary>Stacks of attack speed. The last stack is whole, even if it passes the limit.</summary>
[TypeKey<StatusEffect>("perk_attack_speed")]
public sealed class StackingAttackSpeedStatusEffect(StatusEffectSettings settings) : StackingPerkStatusEffect(settings)
{
    /// <summary>
    /// Checks the limit before adding, so the same numbers give 0.2, 0.4, 0.6 and then stay at 0.6.
    /// </summary>
    protected override float Grow(float bonus, PerkAbilityDescription ability) => bonus < ability.MaxValue ? bonus + ability.Value : bonus;

    protected override void Write(CharacterModel character, float value) =>
        character.Stats.AttackSpeedModifier.SetModifierFromPerkAttackSpeed(value);
}

/// <summary>Stacks of damage.</summary>
[TypeKey<StatusEffect>("perk_damage")]
public sealed class StackingDamageStatusEffect(StatusEffectSettings settings) : StackingPerkStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) => character.Stats.Damage.SetModifierFromPerkDamage(value);
}

/// <summary>Stacks of absorption.</summary>
[TypeKey<StatusEffect>("perk_resistance")]
public sealed class StackingDamageAbsorbStatusEffect(StatusEffectSettings settings) : StackingPerkStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.DamageAbsorb.SetModifierFromPerkResistance(value);
}
