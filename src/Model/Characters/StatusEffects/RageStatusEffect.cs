/*
 * Raises damage and absorption by increments keyed to this effect, and both speeds through the
 * single value of the base class. Activate sets the increments, then the base calls Write with the
 * third modifier; Deactivate resets them, and the base calls Write with 0.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Rage. Its three modifiers raise damage, absorption, and the speed of moves and attacks.</summary>
[TypeKey<StatusEffect>("rage")]
public sealed class RageStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    /// <summary>
    /// Settings.Modifier, the default, is already the damage increment here.
    /// </summary>
    protected override float Value => Settings.ThirdModifier;

    public override void Activate(CharacterModel character)
    {
        character.Stats.DmgModifier.SetIncrementFromStatusEffect(this, Settings.Modifier);
        character.Stats.DamageAbsorb.SetIncrementFromStatusEffect(this, Settings.SecondaryModifier);
        base.Activate(character);
    }

    public override void Deactivate(CharacterModel character)
    {
        character.Stats.DmgModifier.ResetIncrementFromStatusEffect(this);
        character.Stats.DamageAbsorb.ResetIncrementFromStatusEffect(this);
        base.Deactivate(character);
    }

    protected override void Write(CharacterModel character, float value)
    {
        character.Stats.MoveSpeed.SetRageEffectModifier(value);
        character.Stats.AttackSpeedModifier.SetRageEffectModifier(value);
    }
}
