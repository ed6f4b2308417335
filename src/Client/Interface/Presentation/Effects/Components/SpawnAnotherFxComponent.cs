using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Fires a second effect, once in a life: at the spawn, after some seconds, or at the end.</summary>
public sealed class SpawnAnotherFxComponent : FxComponent
{
    [Authored] private bool _onSpawn;
    [Authored] private float _onTime;
    [Authored] private bool _onDespawn;
    [Authored] private FxSpawner _fxSpawner;

    private bool _spawned;

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        _spawned = false;
        FireIf(_onSpawn);
    }

    public override void Tick() => FireIf(_onTime > 0 && FxObject.Age >= _onTime);

    public override void OnDespawn()
    {
        FireIf(_onDespawn);
        base.OnDespawn();
    }

    private void FireIf(bool due)
    {
        if (!due || _spawned)
            return;
        _spawned = true;
        _fxSpawner.Spawn();
    }
}
