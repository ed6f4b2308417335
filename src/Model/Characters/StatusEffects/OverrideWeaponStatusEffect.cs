using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Lends the character a weapon in place of its own.</summary>
[TypeKey<StatusEffect>("override_weapon")]
public sealed class OverrideWeaponStatusEffect(StatusEffectSettings settings) : StatusEffect(settings)
{
    public override void Activate(CharacterModel character) => character.Weapon.Override(Settings.WeaponDescription);
    public override void Deactivate(CharacterModel character) => character.Weapon.Override(null);
}
