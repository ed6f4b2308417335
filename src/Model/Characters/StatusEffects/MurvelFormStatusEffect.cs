using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>A borrowed form. Its four modifiers are the damage factor, absorption, move speed and attack speed.</summary>
[TypeKey<StatusEffect>("murvel_form")]
public sealed class MurvelFormStatusEffect(StatusEffectSettings settings) : SingleValueStatusEffect(settings)
{
    public override void Activate(CharacterModel character)
    {
        character.Stats.DamageAbsorb.SetIncrementFromStatusEffect(this, Settings.SecondaryModifier);
        base.Activate(character);
    }

    public override void Deactivate(CharacterModel character)
    {
        character.Stats.DamageAbsorb.ResetIncrementFromStatusEffect(this);
        base.Deactivate(character);
    }

    protected override void Apply(CharacterModel character)
    {
        character.SetCombatDamageModifier(Settings.Modifier);
        character.Stats.MoveSpeed.SetFormModifier(Settings.ThirdModifier);
        character.Stats.AttackSpeedModifier.SetFormModifier(Settings.FourthModifier);
    }

    protected override void Reset(CharacterModel character)
    {
        character.ResetCombatDamageModifier();
        character.Stats.MoveSpeed.ResetFormModifier();
        character.Stats.AttackSpeedModifier.ResetFormModifier();
    }
}
