using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>An effect that switches a state or flag of the character on. The first of several to end switches it off.</summary>
public abstract class SwitchStatusEffect(StatusEffectSettings settings) : StatusEffect(settings)
{
    public sealed override void Activate(CharacterModel character) => Switch(character, true);
    public sealed override void Deactivate(CharacterModel character) => Switch(character, false);
    protected abstract void Switch(CharacterModel character, bool on);
}

/// <summary>Makes the character drunk.</summary>
[TypeKey<StatusEffect>("alcohol")]
public sealed class AlcoholStatusEffect(StatusEffectSettings settings) : SwitchStatusEffect(settings)
{
    public void Prolong(double seconds) => RemainingTime += seconds;

    protected override void Switch(CharacterModel character, bool on) => character.Drunk.Set(on);
}

/// <summary>The character can't be caught.</summary>
[TypeKey<StatusEffect>("catch_immune")]
public sealed class CatchImmuneStatusEffect(StatusEffectSettings settings) : SwitchStatusEffect(settings)
{
    protected override void Switch(CharacterModel character, bool on) => character.SetCatchImmune(on);
}

/// <summary>Keeps a creature from being killed while a catch ball flies at it.</summary>
[TypeKey<StatusEffect>("catching")]
public sealed class CatchingStatusEffect(StatusEffectSettings settings) : SwitchStatusEffect(settings)
{
    protected override void Switch(CharacterModel character, bool on) => character.Immortal.SetImmortalCatchingStatusEffect(on);
}

/// <summary>Throws the character to the ground.</summary>
[TypeKey<StatusEffect>("knockdown")]
public sealed class KnockdownStatusEffect(StatusEffectSettings settings) : SwitchStatusEffect(settings)
{
    protected override void Switch(CharacterModel character, bool on) => character.States.Knockdown.Set(on);
}

/// <summary>Forbids charged attacks.</summary>
[TypeKey<StatusEffect>("silence")]
public sealed class SilenceStatusEffect(StatusEffectSettings settings) : SwitchStatusEffect(settings)
{
    protected override void Switch(CharacterModel character, bool on) => character.States.Silence.Set(on);
}

/// <summary>Keeps the character from acting.</summary>
[TypeKey<StatusEffect>("stun")]
public sealed class StunStatusEffect(StatusEffectSettings settings) : SwitchStatusEffect(settings)
{
    protected override void Switch(CharacterModel character, bool on) => character.States.Stun.Set(on);
}

/// <summary>Protects a character that has just arrived.</summary>
[TypeKey<StatusEffect>("teleport_invincibility")]
public sealed class TeleportInvincibilityStatusEffect(StatusEffectSettings settings) : SwitchStatusEffect(settings)
{
    protected override void Switch(CharacterModel character, bool on) => character.Immortal.SetImmortalAfterTeleportation(on);
}
