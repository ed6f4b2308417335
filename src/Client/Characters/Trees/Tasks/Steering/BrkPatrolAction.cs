/*
 * Keeps one waypoint index between updates and orders a walk to that point, moving on when it is
 * reached. It never succeeds: it runs until it is broken off, or fails without a controller or
 * points, or when the current command is an attack.
 */
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Walks round a path for ever, beginning at the nearest point.</summary>
public sealed class BrkPatrolAction : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedVector3List path = new();
    public float indent = 0.5f;
    public SharedFloat externalSpeedModifier = new() { Value = 1 };

    private int _currentWaypoint;

    public override void OnStart() => _currentWaypoint = -1;

    public override BehaviorStatus OnUpdate()
    {
        var points = path.Value;
        if (Context.ControllerOf(owner.Unwrap) is not { Model: var walker } controller || points.Count == 0
            || controller.Command.IsCurrentTarget<AttackCharacterCommandTarget>())
            return BehaviorStatus.Failure;

        // Catches the -1 from OnStart, and also an index that is too high because the path has
        // become shorter.
        if (!points.IsInRange(_currentWaypoint))
        {
            _currentWaypoint = 0;
            for (var i = 1; i < points.Count; i++)
            {
                if (walker.Position.IsNearestXZ(points[i], points[_currentWaypoint]))
                    _currentWaypoint = i;
            }
        }

        var reached = walker.Position.IsInRangeXZ(points[_currentWaypoint], indent);
        // Wraps at the end: with three points, 2 is followed by 0.
        if (reached)
            _currentWaypoint = (_currentWaypoint + 1) % points.Count;
        // A walk that has stopped short of its point is ordered again.
        if (reached || !walker.Movement.IsLockAsAction)
            walker.Movement.SetDestination(points[_currentWaypoint], externalSpeedModifier.Value, indent);
        return BehaviorStatus.Running;
    }
}
