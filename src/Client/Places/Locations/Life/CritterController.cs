using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>What a critter does. Each state fires the animator's trigger of its name, in lower case.</summary>
public enum CritterAnimState { Idle, Walk, Run, Wait, ComeBack }

/// <summary>
/// An animal that potters about its place, bolts or flies off when the player comes, and returns later. Lengths are metres.
/// </summary>
public sealed class CritterController : CritterControllerBase
{
    private const int StrollAttempts = 3;
    private const int RunAttempts = 20;
    private const int SlopeSamples = 10;

    /// <summary>Seconds that it takes to begin or to stop swimming.</summary>
    private const float WaterBlendTime = 0.75f;

    private static readonly int[] Triggers = Array.ConvertAll(Enum.GetNames<CritterAnimState>(),
        static name => Animator.Hash(name.ToLowerInvariant()));

    [Authored] private BodyAnimator _animator;

    /// <summary>With one its clips give its pace, in place of the speeds below.</summary>
    [Authored] private CritterRootMotion? _rootMotion;

    [Authored] private WaterSplashEmitter? _waterSplashEmitter;

    /// <summary>Seconds between two strolls, give or take three tenths.</summary>
    [Authored] private float _idleWaitTime = 3;
    [Authored] private float _idleGoDestinationScatter = 1.5f;

    /// <summary>It strolls on a ring around its place, not anywhere within.</summary>
    [Authored] private bool _fixedScatter;
    [Authored] private float _idleGoSpeed = 0.6f;

    /// <summary>It comes towards the player instead of fleeing.</summary>
    [Authored] private bool _runToPlayer;

    /// <summary>Where it strolls to, flees to and is at home it stands on the ground; and on all its ways, if the last two hold.</summary>
    [Authored] private bool _idleGoSnapToTerrain = true;
    [Authored] private bool _waitSnapToTerrain = true;
    [Authored] private bool _idleSnapToTerrain = true;

    /// <summary>How much higher it flees to.</summary>
    [Authored] private float _runDestinationYOffset;
    [Authored] private float _runDirectionRandomHalfAngle = 40;
    [Authored] private float _runDistance = 6;
    [Authored] private float _runSpeed = 5;
    [Authored] private float _comeBackDestinationScatter = 1;
    [Authored] private float _comeBackSpeed = 2;

    /// <summary>How far the ground on its way may drop and rise; a negative most lets it go anywhere.</summary>
    [Authored] private float _minTerrainHeightDiff = -0.5f;
    [Authored] private float _maxTerrainHeightDiff = 0.5f;

    /// <summary>With one it swims, that far above the water's surface.</summary>
    [Authored] private float? _waterOffset;
    [Authored] private float _waterSpeedDamping = 1;

    /// <summary>The animator's layer that shows while it swims.</summary>
    [Authored] private string? _layerName;

    /// <summary>It swims up to that far above the water's surface.</summary>
    [Authored] private float _waterLayerBlendOffset = 0.02f;

    /// <summary>It is gone for good at the end of its first run.</summary>
    [Authored] private bool _deactivateOnRunEnd;

    /// <summary>It goes on while nobody sees it.</summary>
    [Authored] private bool _alwaysVisible;

    /// <summary>At first it stands still for a while, and doesn't set off at once.</summary>
    [Authored] private bool _setIdleOnInit = true;

    private Vector3 _home;
    private Vector3 _nextPos;
    private double _strollTime;
    private int _waterLayer;

    /// <summary>From 0, on dry ground, to 1.</summary>
    private float _swimming;

    [NotAuthored] public CritterAnimState State { get; private set; }

    /// <summary>Metres a second at which it flees or comes back.</summary>
    private float CurrentSpeed => State switch
    {
        not (CritterAnimState.Run or CritterAnimState.ComeBack) => 0,
        _ when _rootMotion is not null => _rootMotion.AnimatorDeltaOffset.Length() / Math.Max(Stage.Time.Delta, 1e-3f),
        CritterAnimState.Run => Damped(_runSpeed),
        _ => Damped(_comeBackSpeed),
    };

    private float WaterHeight =>
        BattleController.LocationController is { Water: true } location && _waterOffset is { } offset
            ? location.WaterPlane + offset
            : float.MinValue;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _waterSplashEmitter?.Init(battleController, () => CurrentSpeed);
        _animator.Enabled = false;
        _waterLayer = _layerName is null ? -1 : _animator.FindLayer(_layerName);
        if (_setIdleOnInit)
            GoTo_Idle();
    }

    public override void SetPosition(Vector3 position, Quaternion rotation, Vector3 scale) =>
        base.SetPosition(_home = Snapped(position, _idleSnapToTerrain), rotation, scale);

    public override void SetMetronome(CyclesMetronome? metronome)
    {
        base.SetMetronome(metronome);
        _waterSplashEmitter?.SetMetronome(metronome);
        _animator.Enabled = IsFast(metronome);
    }

    public override bool AlwaysVisible() => _deactivateOnRunEnd || _alwaysVisible;

    public override void AdjustAnimationSpeed() => _animator.AdjustToGameSpeed(GameManager.GameSpeed);

    public override void Tick(Vector3 playerPosition)
    {
        Act(playerPosition);
        var isInWater = BattleController.LocationController is { Water: true } location
            && Transform.Position.Y < location.WaterPlane + _waterLayerBlendOffset;
        _swimming = Math.Clamp(_swimming + (isInWater ? 1 : -1) * Stage.Time.Delta / WaterBlendTime, 0, 1);
        _animator.SetLayerWeight(_waterLayer, _swimming);
    }

    public override void Dispose()
    {
        _waterSplashEmitter?.Dispose();
        base.Dispose();
    }

    private void Act(Vector3 playerPosition)
    {
        var isNear = State != CritterAnimState.Run && IsNear(playerPosition);
        if (isNear && TryRun(playerPosition))
            return;
        switch (State)
        {
            case CritterAnimState.Idle when Stage.Time.Now > _strollTime:
                TryStroll();
                break;
            case CritterAnimState.Walk when Move(_idleGoSpeed):
            case CritterAnimState.ComeBack when !isNear && Move(_comeBackSpeed):
                GoTo_Idle();
                break;
            case CritterAnimState.Run when Move(_runSpeed):
                Enter(CritterAnimState.Wait);
                Owner.SetActive(!_deactivateOnRunEnd);
                break;
            case CritterAnimState.Wait when !isNear && HasWaited:
                var place = _home + Stage.Random.InCircle(_comeBackDestinationScatter).ToV3(0);
                GoTo(Snapped(place, _idleSnapToTerrain), CritterAnimState.ComeBack);
                break;
        }
    }

    private Vector3 Snapped(Vector3 position, bool toTerrain) =>
        toTerrain ? position with { Y = Math.Max(Ground.SampleTerrain1(position), WaterHeight) } : position;

    private void GoTo_Idle()
    {
        _strollTime = Stage.Time.Now + _idleWaitTime * Stage.Random.Range(0.7f, 1.3f);
        Enter(CritterAnimState.Idle);
    }

    private void Enter(CritterAnimState state)
    {
        State = state;
        StartWaiting();
        _animator.SetTrigger(Triggers[(int)state]);
    }

    private void GoTo(Vector3 destination, CritterAnimState state)
    {
        _nextPos = destination;
        Transform.LookAt(destination with { Y = Transform.Position.Y });
        Enter(state);
    }

    /// <summary>True once it is there. Its place on the grid stays its home, so it is never left asleep in the middle of a run.</summary>
    private bool Move(float speed)
    {
        var step = _rootMotion?.AnimatorDeltaOffset.Length() ?? Damped(speed) * Stage.Time.Delta;
        var position = Transform.Position.MoveTowards(_nextPos, step);
        Transform.Position = Snapped(position, _idleSnapToTerrain && _waitSnapToTerrain);
        return position.IsInRangeXZ(_nextPos, _rootMotion is null ? 0.03f : 0.5f);
    }

    private float Damped(float speed) => speed * float.Lerp(1, _waterSpeedDamping, _swimming);

    private void TryStroll()
    {
        for (var i = 0; i < StrollAttempts; i++)
        {
            var aside = Stage.Random.InCircle(_idleGoDestinationScatter);
            if (_fixedScatter && aside != Vector2.Zero)
                aside = Vector2.Normalize(aside) * _idleGoDestinationScatter;
            var place = _home + aside.ToV3(0);
            if (place.IsInRange(Transform.Position, _idleGoDestinationScatter / 2) || !IsLevelTo(place))
                continue;
            GoTo(Snapped(place, _idleGoSnapToTerrain), CritterAnimState.Walk);
            return;
        }
    }

    private bool TryRun(Vector3 playerPosition)
    {
        var away = (Transform.Position - playerPosition) with { Y = 0 };
        away = (away.Length() < 1e-5f ? Transform.Forward : Vector3.Normalize(away)) * (_runToPlayer ? -_runDistance : _runDistance);
        for (var i = 0; i < RunAttempts; i++)
        {
            var turn = Angles.FromEuler(0, Stage.Random.Range(-_runDirectionRandomHalfAngle, _runDirectionRandomHalfAngle), 0);
            var place = Transform.Position + Vector3.UnitY * _runDestinationYOffset + Vector3.Transform(away, turn);
            if (!IsLevelTo(place))
                continue;
            GoTo(Snapped(place, _waitSnapToTerrain), CritterAnimState.Run);
            PlayFrightSound();
            return true;
        }
        return false;
    }

    private bool IsLevelTo(Vector3 destination)
    {
        var start = Ground.SampleTerrain1(Transform.Position);
        for (var i = 1; i < SlopeSamples && _maxTerrainHeightDiff >= 0; i++)
        {
            var rise = Ground.SampleTerrain1(Vector3.Lerp(Transform.Position, destination, (float)i / SlopeSamples)) - start;
            if (rise > _maxTerrainHeightDiff || rise < _minTerrainHeightDiff)
                return false;
        }
        return true;
    }
}
