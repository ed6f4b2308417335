/*
 * Orders a walk and then waits for it, taking IsLockAsAction as the sign that it is under way.
 * Success depends only on the distance to the point, and OnEnd resets the movement.
 */
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Walks to a point. It keeps trying if there is no way, so give it a time limit.</summary>
public sealed class BrkMoveToPointOfInterest : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedVector3 pointOfInterest = new();
    public SharedBool queryPathfinding = new();
    public float indent = 0.5f;
    public SharedFloat externalSpeedModifier = new() { Value = 1 };

    public override BehaviorStatus OnUpdate()
    {
        if (owner.Unwrap is not { } walker)
            return BehaviorStatus.Failure;
        var goal = pointOfInterest.Value;
        if (walker.Position.IsInRangeXZ(goal, indent))
            return BehaviorStatus.Success;

        // No new order is given during a walk, so a changed point reaches the movement only after
        // the lock is gone.
        if (!walker.Movement.IsLockAsAction)
        {
            var destination = queryPathfinding.Value ? Context.Paths.GetAccessiblePointOnNavMesh(walker.Position, goal) : goal;
            walker.Movement.SetDestination(destination, externalSpeedModifier.Value, indent);
        }

        // Read again because the order above may have set the lock; without it no walk has begun,
        // and the task fails.
        return walker.Movement.IsLockAsAction ? BehaviorStatus.Running : BehaviorStatus.Failure;
    }

    public override void OnEnd() => owner.Unwrap?.Movement.Reset();
}
