using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Fires spawners at once and then again and again, a second or more apart.</summary>
public sealed class FxSpawnerLoop : Component
{
    [Authored] private float _loopTime;
    [Authored] private FxSpawner[] _fxSpawners = [];

    private float _timer;

    protected override void OnEnable() => _timer = _loopTime;

    protected override void OnUpdate()
    {
        _timer += Stage.Time.Delta;
        if (_loopTime < 1 || _timer < _loopTime)
            return;
        _timer = 0;
        foreach (var spawner in _fxSpawners)
            spawner.Spawn();
    }
}
