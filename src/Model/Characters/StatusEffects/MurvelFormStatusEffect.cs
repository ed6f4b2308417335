/*
 * Sets four values of the character from the settings on activation and resets the same four on
 * deactivation. Only the absorption increment is passed with this effect as its key; the damage,
 * move speed and attack speed calls name no owner. A value added to one method needs its
 * counterpart in the other.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>A borrowed form. Its four modifiers are the damage factor, absorption, move speed and attack speed.</summary>
[TypeKey<StatusEffect>("murvel_form")]
public sealed class MurvelFormStatusEffect(StatusEffectSettings settings) : StatusEffect(settings)
{
    public override void Activate(CharacterModel character)
    {
        character.SetCombatDamageModifier(Settings.Modifier);
        character.Stats.DamageAbsorb.SetIncrementFromStatusEffect(this, Settings.SecondaryModifier);
        character.Stats.MoveSpeed.SetFormModifier(Settings.ThirdModifier);
        character.Stats.AttackSpeedModifier.SetFormModifier(Settings.FourthModifier);
    }

    public override void Deactivate(CharacterModel character)
    {
        character.ResetCombatDamageModifier();
        character.Stats.DamageAbsorb.ResetIncrementFromStatusEffect(this);
        character.Stats.MoveSpeed.ResetFormModifier();
        character.Stats.AttackSpeedModifier.ResetFormModifier();
    }
}
