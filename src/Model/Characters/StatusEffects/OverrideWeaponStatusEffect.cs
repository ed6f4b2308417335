using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Lends the character a weapon in place of its own.</summary>
[TypeKey<StatusEffect>("override_weapon")]
public sealed class OverrideWeaponStatusEffect(StatusEffectSettings settings) : SingleValueStatusEffect(settings)
{
    protected override void Apply(CharacterModel character) => character.Weapon.Override(Settings.WeaponDescription);
    protected override void Reset(CharacterModel character) => character.Weapon.Override(null);
}
