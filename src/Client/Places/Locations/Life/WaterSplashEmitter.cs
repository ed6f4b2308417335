using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Splashes around its object while that wades, as long as its owner ticks on the fast metronome.</summary>
public sealed class WaterSplashEmitter : ControllerBase, IMetronomeFollower
{
    [Authored] private float _scale = 1.5f;

    private readonly List<ParticleRenderer>?[] _particles = new List<ParticleRenderer>?[2];
    private readonly FxObject?[] _effects = new FxObject?[2];
    private BattleController? _battle;
    private Func<float>? _speed;
    private float _reach;

    /// <summary>Which of the two effects shows; null on dry ground.</summary>
    private int? _shown;

    [NotAuthored] public bool InsideWaterSurface { get; private set; }

    [NotAuthored] public bool IsGhost { get; private set; }

    /// <summary>The share of its pace at which a person goes, or a critter's metres a second.</summary>
    public float CurrentSpeed => _speed?.Invoke() ?? 0;

    [NotAuthored] public double LastWaterSplashesTime { get; set; }

    public bool IsActive => _shown is not null;

    /// <param name="reach">Metres in front of the object at which it splashes.</param>
    public void Init(BattleController battle, Func<float> speed, bool isGhost = false, float reach = 0) =>
        (_battle, _speed, IsGhost, _reach) = (battle, speed, isGhost, reach);

    public void SetMetronome(CyclesMetronome? metronome)
    {
        if (_battle is null)
            return;
        var isNear = metronome is not null && metronome == _battle.Manager.Engine?.FastMetronome;
        _battle.WaterSplashManager.UnregisterEmitter(this);
        if (isNear)
            _battle.WaterSplashManager.RegisterEmitter(this);
        else
            Hide();
    }

    /// <summary>Told by the triggers of shaped water.</summary>
    public void SetInsideWaterSurfaceState(bool inside) => InsideWaterSurface = inside;

    public void Dispose()
    {
        SetMetronome(null);
        foreach (var effect in _effects)
        {
            if (effect.Alive())
                _battle?.FxManager.ForcedDespawn(effect);
        }
        Array.Clear(_effects);
        Array.Clear(_particles);
        (_battle, _speed) = (null, null);
    }

    /// <summary>An effect is made when it is first needed, and stays for the emitter's life.</summary>
    /// <param name="height">Of the water's surface.</param>
    internal void Show(WaterSplashEffect settings, bool additional, float height)
    {
        var kind = additional ? 1 : 0;
        if (_shown != kind)
        {
            Hide();
            _shown = kind;
            _effects[kind] ??= Spawn(additional ? settings.AdditionalWaterSplashFxPath : settings.MainWaterSplashFxPath);
            (_particles[kind] ??= _effects[kind]?.Owner.Down<ParticleRenderer>())?.ForEach(static particles =>
                particles.Play(withChildren: false));
        }
        _effects[kind]?.Transform.Position = (Transform.Position + Transform.Forward * _reach) with { Y = height };
    }

    internal void Hide()
    {
        if (_shown is { } kind)
            _particles[kind]?.ForEach(static particles => particles.Stop(withChildren: false));
        _shown = null;
    }

    internal void ForceEmit()
    {
        if (_shown is { } kind)
            _particles[kind]?.ForEach(static particles => particles.Emit(1));
    }

    private FxObject? Spawn(string path) => path.Length == 0 ? null : _battle?.FxManager.Spawn(new FxSpawnArgs
    {
        PrefabPath = path,
        Parent = Transform,
        Position = Transform.Position,
        Scale = new Vector3(_scale),
        SpawnIfOutOfCamera = true,
    });
}
