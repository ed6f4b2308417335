/*
 * Writes the value of a perk into one modifier of the character while the effect lasts. Value
 * takes the number from the perk in the settings, and the inherited Activate passes it to Write,
 * which each subclass points at its own setter. The inherited Deactivate passes 0 to that same
 * setter. The subclasses differ only in this setter and in their type key.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>A pet's perk that the pet and the player share for a while after a meal.</summary>
public abstract class PerkTwinStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    /// <summary>
    /// Replaces Settings.Modifier, which the base class would read. It throws if the settings have
    /// no perk, as is the case for a copy made by StatusEffectSettings.Clone until a perk is set on
    /// it.
    /// </summary>
    protected sealed override float Value => Required(Settings.Perk).Value;
}

/// <summary>Shared attack speed.</summary>
[TypeKey<StatusEffect>("perk_twin_attack_speed")]
public sealed class PerkTwinAttackSpeedStatusEffect(StatusEffectSettings settings) : PerkTwinStatusEffect(settings)
{
    /// <summary>
    /// Not the setter that StackingAttackSpeedStatusEffect uses on the same stat.
    /// </summary>
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.AttackSpeedModifier.SetModifierFromPerkTwinAttackSpeed(value);
}

/// <summary>Shared critical chance.</summary>
[TypeKey<StatusEffect>("perk_twin_critical_chance")]
public sealed class PerkTwinCriticalChanceStatusEffect(StatusEffectSettings settings) : PerkTwinStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.CriticalChance.SetModifierFromPerkTwinCriticalChance(value);
}

/// <summary>Shared damage.</summary>
[TypeKey<StatusEffect>("perk_twin_damage")]
public sealed class PerkTwinDamageStatusEffect(StatusEffectSettings settings) : PerkTwinStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) => character.Stats.Damage.SetModifierFromPerkTwinDamage(value);
}

/// <summary>Shared reflection.</summary>
[TypeKey<StatusEffect>("perk_twin_damage_reflection")]
public sealed class PerkTwinDamageReflectionStatusEffect(StatusEffectSettings settings) : PerkTwinStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.DamageReflection.SetModifierFromPerkTwinReflection(value);
}

/// <summary>Shared evasion.</summary>
[TypeKey<StatusEffect>("perk_twin_evasion")]
public sealed class PerkTwinEvasionStatusEffect(StatusEffectSettings settings) : PerkTwinStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) => character.Stats.Evasion.SetModifierFromPerkTwinEvasion(value);
}

/// <summary>Shared absorption.</summary>
[TypeKey<StatusEffect>("perk_twin_resistance")]
public sealed class PerkTwinResistanceStatusEffect(StatusEffectSettings settings) : PerkTwinStatusEffect(settings)
{
    /// <summary>
    /// A perk value of 0.1 is written here as 0.1 at the start and replaced by 0 at the end.
    /// </summary>
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.DamageAbsorb.SetModifierFromPerkTwinResistance(value);
}
