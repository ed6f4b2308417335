/*
 * Picks an index into the hit states from the world's random source and keeps no state, so the
 * same one may come twice running.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Takes any of the hit states.</summary>
[TypeKey<WeaponHitStateSelector>("random")]
public sealed class RandomWeaponHitStateSelector(RawNode node) : WeaponHitStateSelector(node)
{
    public override int GetCurrentHitState(World world) => world.Randoms.EngineRange(0, HitStates.Count);
}
