/*
 * Sets the tracer's particle size at each spawn from the range to a living target, and hands each
 * tick to a time scaler that is made on the first one.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A tracer that is longer for a far shot.</summary>
public sealed class BulletTrailFxComponent : FxComponent
{
    [Authored] private ParticleRenderer _bulletFx;
    [Authored] private float _maxTraceSize = 7;
    [Authored] private float _minRangeToStartScaling = 6;

    private ParticleSystemTimeScaler? _timeScaler;
    private float? _originalTrailSize;

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        // Read only once, because the line below overwrites Size and a reused effect would
        // otherwise take its last size for the original.
        _originalTrailSize ??= _bulletFx.Size.Y;
        var range = fxObject.SpawnArgs.Target is { } target && target.Alive()
            ? Vector2.Distance(new Vector2(Transform.Position.X, Transform.Position.Y), new Vector2(target.Position.X, target.Position.Y))
            : 0;
        // With a minimum of 6, a range of 6 gives 0, 9 gives 0.5, and 12 or more gives 1.
        var part = range <= _minRangeToStartScaling ? 0 : Math.Min((range - _minRangeToStartScaling) / _minRangeToStartScaling, 1);
        _bulletFx.Size = new Vector2(float.Lerp(_originalTrailSize.Value, _maxTraceSize, part));
    }

    public override void Tick() => (_timeScaler ??= new ParticleSystemTimeScaler(_bulletFx)).Tick();
}
