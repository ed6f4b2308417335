/*
 * Each update first checks whether the chaser has arrived, then waits while a destination is set,
 * and only then picks a new one: towards the target, or a step by the offset if it stands too
 * close. OnEnd clears a destination that is left over.
 */
using System.Numerics;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Runs after a character until it is within reach, and can back away from one that is too close.</summary>
public sealed class BrkChaseAction : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBrkCharacterModelVariable character = new();
    public float indent = 0.5f;
    public SharedFloat radius = new();
    public bool checkMinDistance;
    public SharedFloat minDistance = new() { Value = 0.15f };
    public SharedFloat speedModifier = new() { Value = 1 };

    public override BehaviorStatus OnUpdate()
    {
        if (owner.Unwrap is not { } chaser || character.Unwrap is not { } target || !Context.IsInBattle(target))
            return BehaviorStatus.Failure;

        // Measures the gap between the two bodies, not their centres: centres 2 apart with radii
        // 0.5 and 0.4 leave 1.1.
        var farEnough = !checkMinDistance || chaser.DistanceTo(target) - target.Radius - chaser.Radius > minDistance.Value;
        if (farEnough && chaser.Position.IsInRangeXZ(target.Position, indent))
            return BehaviorStatus.Success;
        // The course is not recalculated until the current destination is gone.
        if (chaser.Movement.Destination is not null)
            return BehaviorStatus.Running;

        var range = chaser.GetFollowRangeForAttack(radius.Value, target, out var offset, possibleToBackwardPos: !farEnough);
        if (farEnough)
            chaser.Movement.SetDestination(target, speedModifier.Value, offset, range);
        else
        {
            var step = offset.LengthSquared() > chaser.Radius ? Vector3.Normalize(offset) * 1.5f * chaser.Radius : offset;
            // This goes to a fixed point, whereas the other branch is given the target itself.
            chaser.Movement.SetDestination(chaser.Position + step, speedModifier.Value, chaser.Radius / 2);
        }

        return BehaviorStatus.Running;
    }

    public override void OnEnd()
    {
        if (owner.Unwrap?.Movement is { Destination: not null } movement)
            movement.Reset();
    }
}
