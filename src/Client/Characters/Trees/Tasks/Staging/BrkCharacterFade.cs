/*
 * Starts the fade once in OnStart and then polls the character's death effect controller until
 * IsFading turns false.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Fades a ghost out, and runs until it is gone.</summary>
public sealed class BrkCharacterFade : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedFloat duration = new() { Value = 3 };

    public override void OnStart() =>
        Context.ControllerOf(owner.Unwrap)?.DeathEffectController.FadeGhostMesh(duration.Value, linear: true, onEnd: null);

    /// <summary>
    /// The controller is looked up anew at each update, so a character that loses it midway ends in
    /// failure.
    /// </summary>
    public override BehaviorStatus OnUpdate() => Context.ControllerOf(owner.Unwrap)?.DeathEffectController switch
    {
        null => BehaviorStatus.Failure,
        { IsFading: true } => BehaviorStatus.Running,
        _ => BehaviorStatus.Success,
    };
}
