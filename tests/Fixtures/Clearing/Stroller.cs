using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Somebody who walks and runs: along the path to a place, or straight on in a direction.</summary>
public sealed class Stroller : Component, IStepped
{
    // The index of the animator's clips: 0 stands, 1 walks, 2 runs.
    private static readonly int MoveIndex = Animator.Hash("MoveAnimIdx");
    private static readonly int MoveSpeed = Animator.Hash("MoveAnimSpeed");

    [Authored] private BodyAnimator _animator;
    [Authored] private NavMeshAgent _agent;

    private Vector3 _direction;
    private float _speed;
    private float _index;

    /// <summary>Metres a second at which the walking clip's feet don't slide.</summary>
    public float WalkSpeed { get; set; } = 1.4f;

    public float RunSpeed { get; set; } = 4;

    /// <summary>Short legs have to move faster than their clips.</summary>
    public float Haste { get; set; } = 1;

    /// <summary>Degrees a second.</summary>
    public float TurnSpeed { get; set; } = 540;

    public bool IsRunningFast { get; set; }

    public bool IsMoving => _agent.HasPath || _direction != Vector3.Zero;

    public float Speed => _speed;

    public BodyAnimator Body => _animator;

    public void GoTo(Vector3 place)
    {
        _direction = Vector3.Zero;
        Rise();
        _agent.SetDestination(place);
    }

    /// <summary>Goes on in a direction until it is told otherwise; zero stops.</summary>
    public void Steer(Vector3 direction)
    {
        if (direction != Vector3.Zero)
        {
            _agent.ResetPath();
            Rise();
        }
        _direction = direction;
    }

    public void Stop()
    {
        _agent.ResetPath();
        _direction = Vector3.Zero;
    }

    public void Face(Vector3 place)
    {
        var way = (place - Transform.Position) with { Y = 0 };
        if (way.LengthSquared() > 0.01f)
            Transform.Rotation = Angles.LookRotation(way, Vector3.UnitY);
    }

    public void Do(string action, int variant = 0)
    {
        Stop();
        _animator.SetInt("ActionAnimIdx", variant);
        _animator.SetTrigger(action);
    }

    public void Step(float seconds)
    {
        if (!IsRunning || !_agent.Enabled)
            return;
        var left = _agent.HasPath ? _agent.RemainingDistance : _direction == Vector3.Zero ? 0 : float.MaxValue;
        var way = _agent.HasPath ? (_agent.SteeringTarget - Transform.Position) with { Y = 0 } : _direction;
        // It brakes in time to stop at the end of the path.
        var wanted = left == 0 ? 0 : Math.Min(IsRunningFast ? RunSpeed : WalkSpeed, 0.4f + 3 * left);
        _speed += Math.Clamp(wanted - _speed, -12 * seconds, 7 * seconds);
        if (way.LengthSquared() > 1e-6f)
        {
            Turn(way, seconds);
            _agent.Move(Vector3.Normalize(way) * Math.Min(_speed * seconds, _agent.HasPath && left < 1 ? left : float.MaxValue));
        }
        Animate(seconds);
    }

    /// <summary>Ends what the body was busy with.</summary>
    private void Rise()
    {
        if (!_animator.IsIn("ActionMove"))
            _animator.SetTrigger("ActionMove");
    }

    private void Turn(Vector3 way, float seconds)
    {
        var yaw = Transform.LocalEuler.Y;
        var goal = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
        var turn = Angles.Delta(yaw, goal);
        var most = TurnSpeed * seconds * Math.Min(MathF.Abs(turn) / 30 + 0.3f, 1);
        Transform.LocalEuler = new Vector3(0, yaw + Math.Clamp(turn, -most, most), 0);
    }

    private void Animate(float seconds)
    {
        var index = _speed < WalkSpeed ? _speed / WalkSpeed : 1 + (_speed - WalkSpeed) / (RunSpeed - WalkSpeed);
        _index += (index - _index) * Math.Min(12 * seconds, 1);
        _animator.SetFloat(MoveIndex, _index < 0.02f ? 0 : _index);
        _animator.SetFloat(MoveSpeed, Math.Clamp(_speed / WalkSpeed, 0.6f, 1) * Haste);
    }
}
