namespace Murvel.Client.Interface;

/// <summary>Fires whenever its object is switched on.</summary>
public sealed class FxSpawnerOnEnable : FxSpawner
{
    protected override void OnEnable() => Spawn();
}
