using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>
/// Moves a character's body. The model holds the order; this follows it tick by tick with the agent, writes the place reached back,
/// and once a frame turns the body and feeds its gait. Knockbacks, jumps and teleports take over from walking while they last.
/// </summary>
public sealed partial class CharacterMovement(GameManager manager)
{
    // Per second.
    private const float SpeedSmoothing = 10;

    private readonly Subscriptions _subscriptions = new();
    private GameCharacterController _character = null!;
    private CharacterModel _model = null!;
    private CharacterMoveCalculator? _walk;
    private CharacterKnockbackCalculator? _knockback;
    private KnockdownCalculator? _knockdown;
    private CharacterParkourCalculator? _parkour;
    private CharacterTeleportCalculator? _teleport;

    /// <summary>The character's root.</summary>
    public Transform Transform { get; private set; } = null!;

    /// <summary>Metres per second, smoothed.</summary>
    public float CurrentSpeed { get; private set; }

    /// <summary>The same as a share of the character's move speed.</summary>
    public float CurrentNormSpeed { get; private set; }

    public float CurrentRealSpeed => _walk?.RealSpeed ?? 0;

    public bool IsMoving => _walk?.IsMoving ?? false;

    public bool IsTeleporting => _teleport?.IsInProgress ?? false;

    private bool IsHeld => _model.States.Stun.Activated || _model.States.Stasis.Activated;

    private MovementAnimationController Gait => _character.Animation.MovementAnimationController;

    public void Init(GameCharacterController character)
    {
        var container = character.CharacterContainer;
        (_character, _model, Transform) = (character, character.Model, container.Transfrom);
        (_agent, _obstacle) = (container.NavMeshAgent, container.NavMeshObstacle);
        _parkour = new CharacterParkourCalculator(character);
        _walk = _agent is null ? null : new CharacterMoveCalculator(_model, _agent, CreateAdaptiveMovement(_parkour));
        _knockback = new CharacterKnockbackCalculator(character, _agent);
        _knockdown = new KnockdownCalculator(character);
        _teleport = new CharacterTeleportCalculator(character, manager.References!.Teleport);

        _subscriptions.Add(_model, nameof(_model.OnChangePosition), OnChangePosition);
        _subscriptions.Add(_model, nameof(_model.OnUpdate), OnUpdate);
        _subscriptions.Add(_model, nameof(_model.OnKnockback), HandleKnockback);
        _subscriptions.Add(_agent, nameof(_agent.Displaced), () => _model.SyncPosition(Transform.Position));
        Place(mayWalk: !IsWakingUp());
    }

    /// <summary>For a model that got new settings.</summary>
    public void Reinit()
    {
        Disable();
        Place(mayWalk: true);
    }

    /// <param name="dt">Seconds.</param>
    public void OnUpdate(double dt)
    {
        if (_knockback is { IsActive: true })
        {
            _knockback.OnUpdate((float)dt);
            return;
        }
        if (_walk is null || _agent is not { IsRunning: true })
            return;
        UpdateNavMeshAvoidance(_agent, isStanding: _walk.DesiredSpeed == 0);
        if (_walk is { IsNeedToMove: true, IsMoving: false })
        {
            _character.Animation.GatherAnimationController.PrepareTool(null, _character);
            _character.LoadWeaponVisual();
            _walk.StartMove();
        }
        if (!IsHeld)
            _walk.OnUpdate((float)dt);
    }

    public void LateUpdate()
    {
        _parkour?.OnLateUpdate();
        _teleport?.OnLateUpdate();
        var states = _model.States;
        if (states.Parkour.Activated || states.Knockdown.Activated)
            return;
        var delta = manager.Stage.Time.Delta;
        if (!IsHeld)
        {
            var share = CharacterMath.Clamp01(delta * _character.RotationSpeedModifier);
            Transform.LocalRotation = Quaternion.Lerp(Transform.LocalRotation, Angles.FromEuler(_model.Rotation), share);
        }
        if (!states.Cinematic.Activated)
            UpdateGait(delta);
    }

    /// <summary>Hands the body to an animation or a script.</summary>
    public void SetCinematicMotionMode(bool navMeshAgentActive)
    {
        InterruptMovement(navMeshAgentActive);
        _model.States.Cinematic.Activate();
    }

    public void SetCinematicMotionModeTo(Vector3 destination)
    {
        _model.SetDirectionTo(destination);
        SetCinematicMotionMode(false);
    }

    public void FinishAnyUnmoveMotionMode()
    {
        _model.States.Cinematic.Deactivate();
        SetAgentEnabled(true);
    }

    public void InterruptMovement(bool navMeshAgentActive)
    {
        Stand();
        ForceSyncModelRotation();
        SetAgentEnabled(navMeshAgentActive);
    }

    public void SetKnockdownMode() => InterruptMovement(false);

    public void ForceSyncModelRotation() => Transform.LocalEuler = _model.Rotation;

    /// <summary>Puts the body at a place, or on the ground next to it while it walks.</summary>
    public void SyncPosition(Vector3 position)
    {
        if (_agent is { IsRunning: true })
            _agent.Warp(position);
        else
            Transform.Position = position;
        _walk?.ForgetPath();
    }

    public void HandleKnockback(Vector3 displacement, WeaponAttackActionDescription attackAction) =>
        _knockback?.Start(displacement, attackAction.KnockbackFx);

    /// <inheritdoc cref="CharacterParkourCalculator.StartAction"/>
    public void StartParkour(
        string profile, Vector3 start, Vector3 end, bool autoReleaseCinematicMode, bool isLookAtEnd, Action? onComplete) =>
        _parkour?.StartAction(
            manager.References!.ParkourMotionViews[profile], start, end, autoReleaseCinematicMode, isLookAtEnd, onComplete);

    public void InterruptParkourManually() => _parkour?.Finish();

    public void StartTeleportation(Vector3 end) => _teleport?.StartAction(end);

    /// <summary>What is left of the way, if it leads all the way to the destination.</summary>
    public bool TryGetEstimationPathLength(out float length)
    {
        length = CompletePath?.RemainingDistance ?? 0;
        return CompletePath is not null;
    }

    /// <summary>The whole way from where it was found, if it leads all the way to the destination.</summary>
    public bool TryGetPathLengthExpensive(out float length)
    {
        length = CompletePath?.Path.Length ?? 0;
        return CompletePath is not null;
    }

    public void Dispose()
    {
        Disable();
        _subscriptions.End();
        _parkour?.Dispose();
        _knockdown?.Dispose();
        _teleport?.Dispose();
        (_walk, _knockback, _knockdown, _parkour, _teleport) = (null, null, null, null, null);
    }

    private AdaptiveMovement? CreateAdaptiveMovement(CharacterParkourCalculator parkour) =>
        _model.IsPlayer && manager.Player is { } player && player.IsAdaptiveMovementEnabled()
            ? new AdaptiveMovement(player, parkour, manager.Stage)
            : null;

    private void OnChangePosition(Vector3 old, Vector3 position, bool byModel)
    {
        if (byModel)
            SyncPosition(position);
    }

    private void Stand()
    {
        (CurrentSpeed, CurrentNormSpeed) = (0, 0);
        Gait.SetMoveSpeed(0, 1, 0);
    }

    private void UpdateGait(float delta)
    {
        if (_model.AvatarDescription.Immobile)
        {
            Stand();
            Gait.UpdateMovementState(false);
            return;
        }
        var stat = _model.Stats.MoveSpeed;
        CurrentSpeed = CharacterMath.LerpClamped(CurrentSpeed, IsHeld ? 0 : CurrentRealSpeed, delta * SpeedSmoothing);
        CurrentNormSpeed = stat.Amount > 0 ? CurrentSpeed / (float)stat.Amount : 0;
        Gait.SetMoveSpeed(
            CurrentNormSpeed, (float)(stat.Amount * stat.GetModifierTotal() / stat.GetModifierBuiltInAnimation()), CurrentSpeed);

        // An order that was withdrawn since the last tick must not cut short the action that took its place.
        Gait.UpdateMovementState(_walk is { IsMoving: true, IsNeedToMove: true });
    }
}
