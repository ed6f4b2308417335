using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Takes the hit states in turn, counting the hits of all who use the weapon in a world together.</summary>
[TypeKey<WeaponHitStateSelector>("serial")]
public sealed class SerialWeaponHitStateSelector(RawNode node) : WeaponHitStateSelector(node)
{
    public override int GetCurrentHitState(World world) =>
        world.CurrentHitStates[this] = (world.CurrentHitStates.GetValueOrDefault(this) + 1) % HitStates.Count;
}
