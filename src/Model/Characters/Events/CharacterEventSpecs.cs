namespace Murvel.Model.Characters;

// What each kind of view hears from the character that it shows. A view implements one and registers with the character's dispatcher.

/// <summary>The health bar above a creature.</summary>
public interface ICharacterEventSpecPetHealthBar
{
    void ReceiveUpdateHealth();
    void ReceiveUpdateState();
}

/// <summary>The floating numbers.</summary>
public interface ICharacterEventSpecHealthChanges
{
    void ReceiveHealthChanged(double oldHealth, double newHealth, HitParams hit);
    void ReceiveHit(HitParams hit);
    void ReceiveRevive();
}

/// <summary>The icons of status effects.</summary>
public interface ICharacterEventSpecStatusEffects
{
    void ReceiveStatusEffectAdded(StatusEffect effect);
    void ReceiveStatusEffectRemoved(StatusEffect effect);
    void ReceiveStatusEffectIncrementsApplied(StatusEffect effect);
    void ReceiveDeath();
}

/// <summary>The speech bubble.</summary>
public interface ICharacterEventSpecSpeech
{
    void ReceiveSpeechAdded();
    void ReceiveSpeechClear();
}

/// <summary>A plain health bar.</summary>
public interface ICharacterEventSpecHealthBar
{
    void ReceiveUpdateHealth();
    void ReceiveUpdateState();
}

/// <summary>The name.</summary>
public interface ICharacterEventSpecName
{
    void ReceiveUpdateState();
    void ReceiveActiveWorkChanged(CharacterModel character);
}

/// <summary>Another player's title.</summary>
public interface ICharacterEventSpecTitle
{
    void ReceiveUpdateState();
}

/// <summary>The panel that names a pet's attack.</summary>
public interface ICharacterEventSpecPetCastAttack
{
    void ReceiveActionsChanged(CharacterActions actions, CharacterAction action);
}

/// <summary>Another player's VIP badge.</summary>
public interface ICharacterEventSpecVip
{
    void ReceiveUpdateState();
}

/// <summary>The status widget.</summary>
public interface ICharacterEventSpecStatusWidget
{
    void ReceiveHealthChanged();
    void ReceiveRegenEffectAdded();
    void ReceiveUpdateCharacterWorkState();
}

/// <summary>Another player's achievements.</summary>
public interface ICharacterEventSpecAchievements
{
    void ReceiveUpdateState();
}
