using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The root of an effect. It comes from a pool, so nothing of one life may stay for the next.</summary>
public sealed class FxObject : ControllerBase
{
    [Authored] private float _lifeTime;

    private FxComponent[]? _components;
    private bool _requestDespawn;

    public bool IsSpawned { get; private set; }

    public FxSpawnArgs SpawnArgs { get; private set; }

    /// <summary>In game time.</summary>
    public double SpawnTime { get; private set; }

    /// <summary>Seconds of this life; without limit unless positive.</summary>
    public float LifeTime { get; private set; }

    /// <summary>Seconds since the spawn.</summary>
    public float Age => (float)(Stage.Time.Now - SpawnTime);

    public bool ReadyToDespawn => _requestDespawn || (LifeTime > 0 && Age > LifeTime);

    private FxComponent[] Components => _components ??= Owner.GetAll<FxComponent>();

    public void RequestDespawn() => _requestDespawn |= CheckSpawned();

    /// <summary>It goes no later than so many seconds from now.</summary>
    public void RequestDespawnIn(float delay)
    {
        if (!CheckSpawned())
            return;
        var lifeTime = Math.Max(Age + delay, float.Epsilon);
        LifeTime = LifeTime > 0 ? Math.Min(LifeTime, lifeTime) : lifeTime;
    }

    /// <summary>Asks a looping effect to come to its end by itself.</summary>
    public void SoftInterrupt()
    {
        foreach (var component in Components)
            component.SoftInterrupt();
    }

    internal void OnSpawn(GameManager? gameManager, in FxSpawnArgs args)
    {
        LifeTime = args.LifeTimeOverride > 0 ? args.LifeTimeOverride : _lifeTime;
        SpawnArgs = args;
        SpawnTime = Stage.Time.Now;
        _requestDespawn = false;
        foreach (var component in Components)
            component.OnSpawn(gameManager, this);
        IsSpawned = true;
    }

    internal void Tick()
    {
        foreach (var component in Components)
            component.Tick();
    }

    internal void OnDespawn()
    {
        IsSpawned = false;
        foreach (var component in Components)
            component.OnDespawn();
    }

    private bool CheckSpawned()
    {
        if (!IsSpawned)
            Stage.Log.Warning("attempt to request despawn from inactive fx", this);
        return IsSpawned;
    }
}
