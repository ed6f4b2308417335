/*
 * Sets the direction anew in each update, so a moving target is tracked, and succeeds once the
 * walker is within indent of it. OnEnd resets the movement, or the last direction would stay set.
 */
using System.Numerics;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Walks straight at a character or a point, without looking for a way.</summary>
public sealed class BrkMoveToDirection : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBrkCharacterModelVariable characterTarget = new();
    public SharedVector3 positionTarget = new();
    public SharedFloat indent = new() { Value = 0.5f };
    public SharedFloat speedModifier = new() { Value = 1 };

    /// <summary>Nobody staggers in this game, so it makes no difference.</summary>
    public SharedBool useDrunkDisorientation = new();

    public override BehaviorStatus OnUpdate()
    {
        // Needs a controller for the owner; a character without one fails here.
        if (Context.ControllerOf(owner.Unwrap) is not { Model: var walker })
            return BehaviorStatus.Failure;
        var goal = characterTarget.PositionOr(positionTarget);
        // Measured on the ground plane, so a difference in height doesn't delay success.
        if (walker.Position.IsInRangeXZ(goal, indent.Value))
            return BehaviorStatus.Success;

        var offset = goal - walker.Position;
        // Normalizing a zero vector gives NaN, hence the fixed direction for a tiny offset.
        walker.Movement.SetDirection(offset.Length() > 0.00001f ? Vector3.Normalize(offset) : Vector3.UnitX, speedModifier.Value);
        return BehaviorStatus.Running;
    }

    public override void OnEnd() => owner.Unwrap?.Movement.Reset();
}
