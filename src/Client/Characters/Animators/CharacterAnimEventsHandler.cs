/*
 * Passes events from a character's clips on to the character or to the sub-controller that handles
 * them. Clips find these methods by name, so renaming one or changing its parameter breaks the
 * clips that call it.
 */
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>The methods that the events of a character's clips call by name.</summary>
public sealed class CharacterAnimEventsHandler : Component
{
    /// <summary>
    /// Null until Init; events that arrive earlier are dropped, since each method goes through a
    /// null check.
    /// </summary>
    private GameCharacterController? _character;

    private CharacterAnimatorController? Animation => _character?.Animation;

    public void Init(GameCharacterController character) => _character = character;

    public void OnAnimationEventFired(string eventName) => _character?.OnAnimationEventFired(eventName);

    public void ShakeCamera(float power) => _character?.ShakeCamera(power, 0);

    public void InvokeDecorAction() => Animation?.LowLevel.AnimCb_InvokeDecorAction();

    public void PlayToolSfx() => Animation?.GatherAnimationController.AnimCb_PlayToolSfx();

    public void PlayToolFx() => Animation?.GatherAnimationController.AnimCb_PlayToolFx();

    public void PlayAttackSound() => Animation?.AttackAnimationController.AnimCb_PlayAttackSound();

    public void WeaponTrailsOn() => Animation?.AttackAnimationController.AnimCb_WeaponTrailsOn();

    public void WeaponTrailsOff(float fadeTime) => Animation?.AttackAnimationController.AnimCb_WeaponTrailsOff(fadeTime);

    /// <summary>
    /// Skeletons without props have no such controller and ignore the event.
    /// </summary>
    public void UpdateAnimItem(ClipEvent happening) => Animation?.AnimatedObjectsController?.AnimCb_UpdateAnimItem(happening);
}
