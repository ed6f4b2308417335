namespace Murvel.Client.Interface;

/// <summary>Fires whenever its object is switched on.</summary>
// Unused: for templates; ours fire their effects by events.
public sealed class FxSpawnerOnEnable : FxSpawner
{
    protected override void OnEnable() => Spawn();
}
