/*
 * Passes the temperature debuff of the player's character to its animations. The constructor
 * subscribes to changes and applies the present state at once; for other characters it does
 * neither.
 */
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Lets the player's character shiver and sweat as it goes.</summary>
public sealed class ColdStateChecker
{
    private readonly GameCharacterController _character;
    private readonly Subscriptions _subscriptions = new();

    public ColdStateChecker(GameCharacterController character)
    {
        _character = character;
        if (!character.Model.IsPlayer)
            return;

        var temperature = character.Model.Temperature;
        _subscriptions.Add(temperature, nameof(temperature.OnDebuffChanged), UpdateState);
        UpdateState();
    }

    public void Dispose() => _subscriptions.End();

    private void UpdateState()
    {
        var temperature = _character.Model.Temperature;
        // Freezing is asked first and so wins if both flags are set. With neither, None is sent,
        // which replaces the effect set before.
        var effect = temperature.IsFreezing ? AnimationEffectType.Freezing
            : temperature.IsBoiling ? AnimationEffectType.Boiling
            : AnimationEffectType.None;
        foreach (var skeleton in _character.CharacterContainer.SkeletonContainers)
            skeleton.AnimatorController.MovementAnimationController.SetStatusEffect(effect);
    }
}
