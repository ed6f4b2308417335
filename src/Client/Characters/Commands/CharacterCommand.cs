using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;
using ExecutionMode = Murvel.Client.Characters.CharacterCommandTarget.ExecutionMode;

namespace Murvel.Client.Characters;

/// <summary>
/// Walks a character into range of something and starts an action there. A new command waits until the running action is over.
/// Whoever issues one passes a lock object of its own, and learns from <see cref="IsCurrentOwner"/> that it has ended or was replaced.
/// </summary>
public sealed partial class CharacterCommand
{
    // A move that gets no farther than this many metres in this many seconds is stuck.
    private const float ProgressDistance = 1;
    private const double StuckSeconds = 3;

    private readonly GameManager _manager;
    private readonly GameCharacterController _character;
    private readonly Dictionary<Type, CharacterCommandTarget> _instances = [];
    private readonly Action _moveCompleted;
    private readonly Action _moveFailed;
    private CharacterModel? _model;
    private CharacterCommandTarget? _target;
    private CharacterCommandTarget? _nextTarget;
    private int _movementTries;
    private bool _isMoving;
    private bool _isMovingCompleted;
    private (double Ts, Vector3 Position) _progress;

    public CharacterCommand(GameManager manager, GameCharacterController character)
    {
        (_manager, _character) = (manager, character);
        _moveCompleted = () => (_isMoving, _isMovingCompleted) = (false, true);
        _moveFailed = () => _isMoving = false;
    }

    /// <summary>Raised just before a target's action is created.</summary>
    public event Action<CharacterCommandTarget>? OnAction;

    public bool IsActive => CurrentTarget is not null;

    /// <summary>The one that was issued last.</summary>
    public CharacterCommandTarget? CurrentTarget => _nextTarget ?? _target;

    /// <summary>Call it after the movement's, which then steps first in each tick.</summary>
    public void Init()
    {
        _model = _character.Model;
        _model.OnUpdate += OnUpdate;
    }

    public void LateUpdate() => Advance(ExecutionMode.Runtime);

    public void Dispose()
    {
        Stop();
        _model?.OnUpdate -= OnUpdate;
        _model = null;
    }

    public bool IsCurrentOwner(object? ownerLock) => CurrentTarget?.IsOwner(ownerLock) ?? false;

    public bool IsCurrentTarget<T>() where T : CharacterCommandTarget => _target is T;

    public bool IsCurrentTarget<T>([NotNullWhen(true)] out T? value) where T : CharacterCommandTarget => (value = _target as T) is not null;

    public bool IsCurrentTarget<T>(object? ownerLock, [NotNullWhen(true)] out T? value) where T : CharacterCommandTarget =>
        (value = IsCurrentOwner(ownerLock) ? _target as T : null) is not null;

    /// <summary>Ends the command and its walk. An action that has begun goes on.</summary>
    public void Stop()
    {
        _nextTarget = null;
        Drop();
    }

    /// <summary>Makes the character's one target of that class the next command; the caller fills it in.</summary>
    private T Issue<T>(bool isPlayer, object? ownerLock) where T : CharacterCommandTarget, new()
    {
        if (!_instances.TryGetValue(typeof(T), out var target))
            _instances[typeof(T)] = target = new T();
        target.Init(isPlayer ? ExecutionMode.Runtime : ExecutionMode.EngineBased, ownerLock);
        _nextTarget = target;
        return (T)target;
    }

    private void OnUpdate(double dt) => Advance(ExecutionMode.EngineBased);

    private void Advance(ExecutionMode mode)
    {
        if (_model is not { } model)
            return;
        _target?.CheckTermination(_character);
        if (_target is { IsTerminated: true })
            Drop();
        if (_target is null && _nextTarget?.CurrentExecutionMode == mode)
        {
            (_target, _nextTarget) = (_nextTarget, null);
            (_movementTries, _isMoving, _isMovingCompleted) = (_target.GetMovementRetries(), false, false);

            // What it aims at may have gone while it waited.
            _target.CheckTermination(_character);
        }
        if (_target is { IsTerminated: false } target && target.CurrentExecutionMode == mode && !target.IsActionInProgress(_character))
            Process(target, model);
    }

    private void Process(CharacterCommandTarget target, CharacterModel model)
    {
        if (_nextTarget is not null || target.IsFinished(_character))
            Drop();
        else if (_isMoving)
            WatchProgress(model);
        else if (_movementTries < 0 && !_isMovingCompleted)
            Drop();
        else if (target.IsInRangeToApply(_character, _isMovingCompleted))
            Apply(target, model);
        else if (_movementTries < 0)
            Drop();
        else if (!model.AvatarDescription.Immobile)
            Move(target, model);
    }

    private void Move(CharacterCommandTarget target, CharacterModel model)
    {
        (_isMoving, _isMovingCompleted, _progress) = (true, false, (_manager.TsNow.Now, model.Position));
        _movementTries--;
        target.CreateMove(_character, _moveCompleted, _moveFailed);
    }

    private void WatchProgress(CharacterModel model)
    {
        if (!model.Position.IsInRange(_progress.Position, ProgressDistance))
            _progress = (_manager.TsNow.Now, model.Position);
        else if (_manager.TsNow.Now - _progress.Ts > StuckSeconds)
            StopMove();
    }

    private void Apply(CharacterCommandTarget target, CharacterModel model)
    {
        model.Actions.Clear();
        model.Movement.Reset();
        _isMovingCompleted = false;
        OnAction?.Invoke(target);
        target.CreateAction(_character);
    }

    private void StopMove()
    {
        if (!_isMoving)
            return;
        _isMoving = false;
        _model?.Movement.Reset();
    }

    private void Drop()
    {
        StopMove();
        _target?.OnDropped();
        _target = null;
    }
}
