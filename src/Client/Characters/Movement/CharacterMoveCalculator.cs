using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Navigation;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>
/// Follows a model's movement order with an agent. Whoever gave the order hears of an arrival through its completion callback, and
/// through its rollback callback when the way is given up.
/// </summary>
public sealed class CharacterMoveCalculator(CharacterModel model, NavMeshAgent agent, AdaptiveMovement? adaptive = null)
{
    // Metres that a destination may drift before the way is looked for anew.
    private const float RepathDistance = 1;

    // Metres by which the ground may miss a destination that still counts as reachable.
    private const float GroundTolerance = 2;
    private const float SamePlace = 0.02f;
    private const float MinStartSeconds = 0.1f;

    // How long it waits where an incomplete way ends, in case the target comes within reach.
    private const int PatienceTicks = 61;

    private readonly MovementModel _order = model.Movement;
    private Vector3? _requested;
    private Vector3 _velocity;
    private int _ticksAtDeadEnd;
    private bool _isParking;

    public bool IsNeedToMove => _order is { IsLockAsAction: true, DesiredSpeed: not null };

    public bool IsMoving { get; private set; }

    /// <summary>Metres per second that the last step asked for; 0 while it stands or is blocked.</summary>
    public float DesiredSpeed { get; private set; }

    public float RealSpeed => _velocity.Length();

    private Vector3 Position => agent.Transform.Position;

    private float Range => Math.Max(_order.Range, SamePlace);

    public void StartMove()
    {
        (IsMoving, _isParking, _ticksAtDeadEnd, _requested) = (true, false, 0, null);
        adaptive?.StartMove();
    }

    /// <summary>The agent has lost its way; the next tick looks for it anew.</summary>
    public void ForgetPath() => _requested = null;

    /// <param name="dt">Seconds.</param>
    public void OnUpdate(float dt)
    {
        if (!IsMoving)
            return;
        var speed = _order.DesiredSpeed?.GetSpeed() ?? 0;
        if (!_order.IsLockAsAction || !(agent.IsOnNavMesh || model.AvatarDescription.Immobile || agent.Warp(Position)))
            Finish(false);
        else if (model.AvatarDescription.Immobile)
            UpdateImmobile();
        else if (_order.Direction is { } direction)
            FollowDirection(direction.GetDirection(), speed, dt);
        else if (_order.Destination is { } destination)
            FollowDestination(destination.GetPosition(), speed, dt);
    }

    public void Finish(bool callCompleted)
    {
        if (!IsMoving)
            return;
        agent.ResetPath();
        (IsMoving, DesiredSpeed, _velocity) = (false, 0, Vector3.Zero);
        if (callCompleted)
            _order.CallCompleted();
        _order.Reset();
    }

    private Vector3 TargetOf(Vector3 destination) => destination + (_order.RangeOffset?.GetRangeOffset() ?? Vector3.Zero);

    private void UpdateImmobile()
    {
        var way = _order.Direction?.GetDirection() ?? TargetOf(_order.Destination!.GetPosition()) - Position;
        if (way.SqrMagnitudeXZ() >= 0.0001f)
            model.SetRotation(way.RotationVector());
    }

    private void FollowDirection(Vector3 direction, float speed, float dt)
    {
        agent.ResetPath();
        ForgetPath();
        var from = Position;
        _velocity = speed * direction;
        if (adaptive is null)
            agent.Move(_velocity * dt);
        else
            adaptive.MoveStep(agent, direction, speed, dt);
        model.SetRotation(direction.RotationVector());
        model.SyncPosition(Position);
        DesiredSpeed = from.IsInRangeXZ(Position, 0.001f) ? 0 : speed;
    }

    private void FollowDestination(Vector3 destination, float speed, float dt)
    {
        var target = TargetOf(destination);
        if (_requested?.IsInRange(target, RepathDistance) != true)
        {
            _requested = target;
            agent.SetDestination(target);
        }

        var isGroundNear = target.IsInRange(agent.Destination, GroundTolerance);
        if (Position.IsInRange(destination, Range) || (!agent.HasPath && isGroundNear && Position.IsInRange(agent.Destination, Range)))
        {
            Finish(true);
        }
        else if (agent.HasPath)
        {
            (_ticksAtDeadEnd, DesiredSpeed) = (0, speed);
            ProcessDirectionalFollowingStep(target, dt);
        }
        else if (agent.PathStatus == NavMeshPathStatus.Partial && ++_ticksAtDeadEnd <= PatienceTicks)
        {
            (DesiredSpeed, _velocity) = (0, Vector3.Zero);
        }
        else
        {
            Finish(false);
        }
    }

    /// <summary>One step towards the next corner. Within range of the last one it parks: it goes on while that leads nearer.</summary>
    private void ProcessDirectionalFollowingStep(Vector3 target, float dt)
    {
        var way = agent.SteeringTarget - Position;
        var length = way.Length();
        var isLast = agent.SteeringTarget.IsInRange(agent.PathEndPosition, SamePlace);
        var isNear = isLast && (Position.IsInRange(target, Range)
            || (!target.IsInRange(agent.Destination, Range / 2) && Position.IsInRange(agent.Destination, Range)));
        var isStopped = (isNear || _isParking) && Vector3.Dot(way, _velocity) < 0.2f;
        if (!isStopped)
        {
            var acceleration = DesiredSpeed / Math.Max(model.AvatarDescription.SmoothStartMovementTime, MinStartSeconds);
            _velocity = CharacterMath.NormalizeOrZero(way) * Math.Min(RealSpeed + acceleration * dt, DesiredSpeed);
            agent.Move((_velocity * dt).ClampLength(length));
            if (length > SamePlace)
                model.SetRotation(way.RotationVector());
            model.SyncPosition(Position);
        }

        if (isNear && !_isParking)
        {
            _isParking = true;
        }
        else if (_isParking && (isStopped || !isNear))
        {
            _isParking = false;
            if (isLast && CheckPathCompletedSnappedWithY(target))
                Finish(true);
            else
                ForgetPath();
        }
    }

    private bool CheckPathCompletedSnappedWithY(Vector3 point) => agent.PathStatus switch
    {
        NavMeshPathStatus.Complete => true,
        NavMeshPathStatus.Partial => point.IsInRangeXZ(agent.Destination, 0.5f) && Math.Abs(point.Y - agent.Destination.Y) < 4,
        _ => false,
    };
}
