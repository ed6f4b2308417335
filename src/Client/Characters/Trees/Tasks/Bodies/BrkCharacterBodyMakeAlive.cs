/*
 * OnStart begins the get-up animation, and OnUpdate then polls the parkour state, which counts as
 * still getting up while activated. Without a controller for the owner, OnStart does nothing and
 * OnUpdate fails.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets a fallen body get up, and runs until it stands.</summary>
public sealed class BrkCharacterBodyMakeAlive : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBool autoReleaseCinematicMode = new() { Value = true };

    public override void OnStart() => Context.ControllerOf(owner.Unwrap)?.AliveBodyAnimation(autoReleaseCinematicMode.Value);

    public override BehaviorStatus OnUpdate() => Context.ControllerOf(owner.Unwrap)?.Model switch
    {
        null => BehaviorStatus.Failure,
        { States.Parkour.Activated: true } => BehaviorStatus.Running,
        _ => BehaviorStatus.Success,
    };
}
