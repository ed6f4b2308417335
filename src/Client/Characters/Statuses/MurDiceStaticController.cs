using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The bubble in which a murvel struggles while it is being caught.</summary>
public sealed class MurDiceStaticController : PoolItemController
{
    /// <summary>Seconds in which the shell opens, and in which it closes.</summary>
    private const float Opening = 1;

    [Authored] private Transform _soul;
    [Authored] private Renderer _shellRenderer;

    /// <summary>Metres around the middle in which the soul darts about, and its metres a second.</summary>
    [Authored] private float _radius = 0.3f;
    [Authored] private float _speed = 2;

    /// <summary>The shell's size over the seconds of its opening.</summary>
    [Authored] private Curve _startFxCurve = Curve.Smooth();
    [Authored] private FxSpawner? _fxSpawnerStart;
    [Authored] private FxSpawner? _fxSpawnerSoul;

    /// <summary>What plays around the shell for as long as it is there.</summary>
    [Authored] private FxSpawner? _fxSpawnerSphere;

    private Renderer[] _shell = [];
    private Transform? _playerTransform;
    private Action? _onEnd;
    private Vector3 _targetSoulPos;
    private float _timer;
    private float _time;
    private bool _isSuccess;
    private bool _isBreaking;

    /// <summary>It ends by itself after <paramref name="time"/> seconds, and calls <paramref name="onEnd"/> however it ends.</summary>
    public void Init(GameCharacterController caught, float time, bool successCatch, Action onEnd)
    {
        InnerInit(caught.GameManager);
        (_time, _timer, _isSuccess, _isBreaking, _onEnd, _shell) = (time, 0, successCatch, false, onEnd, [_shellRenderer]);
        caught.BattleController.TryGetCharacterController(caught.World.Player.Character, out var player);
        _playerTransform = player?.ActiveSkeleton.FirstBone("hand_l");
        Transform.SetWorld(caught.Transform.Position, Quaternion.Identity, Vector3.One);
        _shellRenderer.Transform.LocalScale = Vector3.Zero;
        Dissolve.Set(_shell, 0);
        _fxSpawnerStart?.Spawn();
        _fxSpawnerSphere?.SpawnWithLifeTimeOverride(time);
    }

    /// <summary>A soul that was caught flies to the player's hand.</summary>
    public void Finish()
    {
        if (IsInited && _isSuccess && _timer > _time - Opening && _fxSpawnerSoul is { } soul)
            FxSpawner.Spawn(soul.SpawnArgs with { Position = _soul.Position, MoveToTransform = _playerTransform });

        Dispose();
    }

    public override void Dispose()
    {
        _onEnd?.Invoke();
        (_onEnd, _playerTransform) = (null, null);
        foreach (var fx in Owner.Down<FxObject>()) // The catch may end early.
            FxManager.Instance?.ForcedDespawn(fx);
        base.Dispose();
    }

    protected override void OnLateUpdate()
    {
        if (!IsInited)
            return;

        _timer += Stage.Time.Delta;
        _soul.LocalPosition = _soul.LocalPosition.MoveTowards(_targetSoulPos, _speed * Stage.Time.Delta);
        if (Vector3.Distance(_soul.LocalPosition, _targetSoulPos) < 0.001f)
        {
            var place = Stage.Random.InSphere(_radius);
            _targetSoulPos = place with { Z = Math.Abs(place.Z) };
        }

        var left = _time - _timer;
        _shellRenderer.Transform.LocalScale =
            new Vector3(left < Opening ? _startFxCurve.At(left) : _timer <= Opening ? _startFxCurve.At(_timer) : 1);
        if (!_isSuccess && left < Opening)
        {
            if (!_isBreaking)
                _fxSpawnerStart?.Spawn();

            _isBreaking = true;
            Dissolve.Set(_shell, Math.Clamp(_startFxCurve.At(Opening - left), 0, 1));
        }

        if (left <= 0)
            Finish();
    }
}
