/*
 * Starts the action's emotion on init, without waiting for the start, and gently stops the current
 * animation on disposal.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Plays an emotion.</summary>
[TypeKey<IActionView>("emotion")]
public sealed class EmotionActionView(GameCharacterController character) : CharacterActionView<EmotionAction>(character)
{
    protected override void OnInit() => Character.PlayEmotion(Action.EmotionId);

    protected override void OnDispose() => Animation.LowLevel.StopCurrentActionGently();
}
