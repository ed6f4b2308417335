/*
 * Puts the item that ticks the status effects on the metronome or takes it off as the character
 * dies and revives. The constructor sets the first state and then subscribes. Both handlers and
 * Dispose go through SetStatusEffectEnabled, which ignores a call that changes nothing.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Client.Characters;

/// <summary>Advances a character's status effects, whether it has a body or not. Death stops them, except a pet's.</summary>
public sealed class PartialGameCharacterController
{
    private readonly CharacterModel _character;
    private readonly CyclesMetronome _statusEffectMetronome;
    private readonly CharacterStatusEffectMetronomeItem _statusEffectItem;
    private bool _statusEffectsEnabled;

    public PartialGameCharacterController(CharacterModel character, CyclesMetronome statusEffectMetronome)
    {
        (_character, _statusEffectMetronome, _statusEffectItem) = (character, statusEffectMetronome, new(character));
        // Does nothing for a dead character, as the flag starts out false.
        SetStatusEffectEnabled(!character.IsDead);
        character.OnDeath += OnDeath;
        character.OnRevive += OnRevive;
    }

    public void SetStatusEffectEnabled(bool enabled)
    {
        if (enabled == _statusEffectsEnabled)
            return;

        _statusEffectsEnabled = enabled;
        _statusEffectItem.SetMetronome(enabled ? _statusEffectMetronome : null);
        // Only a real switch from off to on clears them. A pet whose ticking went on through its
        // death gets no clearing here when it revives.
        if (enabled)
            _character.StatusEffects.ClearNonPersistentStatusEffects();
    }

    public void Dispose()
    {
        _character.OnDeath -= OnDeath;
        _character.OnRevive -= OnRevive;
        SetStatusEffectEnabled(false);
    }

    private void OnDeath() => SetStatusEffectEnabled(_character.IsPet);

    private void OnRevive() => SetStatusEffectEnabled(true);
}
