using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>What a pet's ability does in the scene. The host is who it is cast for, the companion the pet that casts it.</summary>
public abstract class MurvelAbility(BattleController battle, MurvelAbilityModel model)
{
    public bool IsActive => Model.IsActive;

    public bool IsBusy => Model.IsBusy;

    protected BattleController Battle { get; } = battle;

    protected MurvelAbilityModel Model { get; } = model;

    public virtual bool CanCast(CharacterModel host, CharacterModel? companion) => true;

    public abstract void Cast(CharacterModel host, CharacterModel? companion);

    public virtual void PlaySummonFx(CharacterModel host, CharacterModel? companion) =>
        SpawnFx(Model.Description.SummonFxPrefab, (companion ?? host).Position);

    public virtual void Tick(double dt)
    {
    }

    /// <summary>It ends as soon as that looks right.</summary>
    public void RequestEnd() => Model.EndActive();

    public virtual bool CanEnd() => true;

    public virtual void End()
    {
    }

    /// <summary>Ends it at once, without any animation.</summary>
    public virtual void ForceEnd()
    {
    }

    protected void SpawnFx(string? asset, Vector3 position)
    {
        if (!string.IsNullOrEmpty(asset))
            Battle.FxManager.Spawn(new FxSpawnArgs { PrefabPath = asset, Position = position });
    }
}
