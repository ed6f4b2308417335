using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor that plays an effect now and then, unless the graphics are at their lowest.</summary>
public sealed class LocationDecorPeriodicEffectController : LocationDecorController
{
    [Authored] private FxSpawner _fxSpawner;

    /// <summary>Least and most seconds from the end of one effect to the next.</summary>
    [Authored] private Vector2 _randWaitTime;

    /// <summary>Seconds that an effect takes.</summary>
    [Authored] private float _idleTime;

    private double _nextTime = double.PositiveInfinity;
    private double _playedUntil;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        if (manager.QualityManager.CurrentQualityType != QualityType.Low)
            _nextTime = Stage.Time.Now + Stage.Random.Range(0, _randWaitTime.Y);
    }

    /// <summary>Begins the present wait anew. An effect that is playing isn't cut short.</summary>
    public void ResetWaitTimers(float min, float max)
    {
        if (_nextTime < double.PositiveInfinity && Stage.Time.Now >= _playedUntil)
            _nextTime = Stage.Time.Now + Stage.Random.Range(min, max);
    }

    protected override void OnUpdate()
    {
        if (!IsInited || Stage.Time.Now < _nextTime)
            return;
        _fxSpawner.Spawn();
        _playedUntil = Stage.Time.Now + _idleTime;
        _nextTime = _playedUntil + Stage.Random.Range(_randWaitTime.X, _randWaitTime.Y);
    }
}
