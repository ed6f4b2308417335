using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Forces the character to fight the attacker, until the time is up or the attacker is wounded.</summary>
[TypeKey<StatusEffect>("taunt")]
public sealed class TauntStatusEffect(StatusEffectSettings settings) : StatusEffect(settings)
{
    public override bool Updatable => true;

    private CharacterModel Taunter => Required(Settings.Attacker);

    public override void Activate(CharacterModel character)
    {
        character.Taunt.Taunt(Taunter);
        if (character.Movement.IsLockAsAction)
            character.Movement.Reset();
    }

    public override void Deactivate(CharacterModel character) => character.Taunt.RemoveTaunt(Taunter, Settings.Cooldown);

    public override void Update(double dt)
    {
        base.Update(dt);
        if (Taunter.States.Wounded.Activated)
            IsActive = false;
    }
}
