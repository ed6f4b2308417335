using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Decides in each frame who near the player wades, which splashes they make, and when those are heard.</summary>
public sealed class WaterSplashManager : ControllerBase, IBattlePart
{
    /// <summary>Metres above the bed at which shaped water splashes.</summary>
    private const float SurfaceDepth = 0.5f;

    private readonly List<WaterSplashEmitter> _emitters = [];

    /// <summary>The <see cref="WaterSplashEmitter.CurrentSpeed"/> from which wading is heard, and seconds between two sounds.</summary>
    [Authored] private float _minSpeedForWaterSplashes = 0.5f;
    [Authored] private float _minTimesForWaterSplashes = 0.35f;
    [Authored] private WaterSplashEffects _waterSplashEffects;
    [Authored] private string[] _waterSplashSounds = [];

    private BattleController? _battle;
    private WaterSplashEffect _settings = new();
    private bool _useWaterSurface;

    public bool EndsBeforeCharacters => true;

    public void Init(BattleController battleController)
    {
        _battle = battleController;
        var type = battleController.Location.Description.WaterType;
        if (_waterSplashEffects.WaterSplashFxs.Find(effect => effect.WaterType == type) is { } settings)
            _settings = settings;
        else
            Stage.Log.Error($"Water type effect doesn't exits: {type}", this);
    }

    /// <summary>From now on only the triggers of shaped water count, and not the height of the water plane.</summary>
    public void SetUseWaterSurface() => _useWaterSurface = true;

    public void Dispose() => _battle = null;

    /// <summary>One more particle of each kind, if it splashes.</summary>
    public void ForceEmit(WaterSplashEmitter? emitter) => emitter?.ForceEmit();

    /// <summary>Ghosts don't splash.</summary>
    internal void RegisterEmitter(WaterSplashEmitter emitter)
    {
        if (!emitter.IsGhost)
            _emitters.Add(emitter);
    }

    internal void UnregisterEmitter(WaterSplashEmitter emitter) => _emitters.Remove(emitter);

    protected override void OnUpdate()
    {
        if (_battle?.LocationController is not { Water: true } location)
            return;
        foreach (var emitter in _emitters)
        {
            var position = emitter.Transform.Position;
            if (!emitter.InsideWaterSurface && (_useWaterSurface || position.Y > location.WaterPlane))
            {
                emitter.Hide();
                continue;
            }
            var height = emitter.InsideWaterSurface
                ? location.LocationTerrain.SampleTerrain1(position) + SurfaceDepth
                : location.WaterPlane;
            emitter.Show(_settings, WantsAdditionalEffect(location, position), height);
            Sound(emitter, _battle.Manager.SoundManager);
        }
    }

    private bool WantsAdditionalEffect(NewLocationController location, Vector3 position)
    {
        if (location.WaterMask is not { } mask || _settings.AdditionalWaterSplashFxPath.Length == 0)
            return false;
        var place = position.xz() * location.WaterMaskTile;
        return mask.Blend(place.X, place.Y).R >= _settings.AdditionalEffectOffset;
    }

    private void Sound(WaterSplashEmitter emitter, SoundManager sounds)
    {
        if (emitter.CurrentSpeed < _minSpeedForWaterSplashes || Stage.Time.Now - emitter.LastWaterSplashesTime < _minTimesForWaterSplashes)
            return;
        emitter.LastWaterSplashesTime = Stage.Time.Now;
        if (_waterSplashSounds.Length > 0)
            sounds.PlaySound(_waterSplashSounds[Stage.Random.Next(_waterSplashSounds.Length)], emitter.Transform, is3D: true);
    }
}
