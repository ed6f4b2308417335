namespace Murvel.Model.Weapons;

/// <summary>Takes any of the hit states.</summary>
[TypeKey<WeaponHitStateSelector>("random")]
public sealed class RandomWeaponHitStateSelector(RawNode node) : WeaponHitStateSelector(node)
{
    public override int GetCurrentHitState(World world) => world.Randoms.EngineRange(0, HitStates.Count);
}
