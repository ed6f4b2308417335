/*
 * Reads the state of the global VIP anew on each check and ignores the entity.
 */
namespace Murvel.Model.Requirements.Economy;

/// <summary>The global VIP is active.</summary>
[TypeKey<IRequirement>("is_vip_active")]
public sealed class IsVipActiveRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.Vips.Global.IsActive;
}
