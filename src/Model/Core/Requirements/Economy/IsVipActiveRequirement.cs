/*
 * Reads the state of the global VIP from the world's player at each check, whatever entity is
 * passed.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The global VIP is active.</summary>
[TypeKey<IRequirement>("is_vip_active")]
public sealed class IsVipActiveRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.Vips.Global.IsActive;
}
