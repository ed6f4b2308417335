/*
 * Keeps only the kiosk's id and asks the player's shop model at each check whether it has a pack
 * for that kiosk.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A kiosk has something to sell.</summary>
[TypeKey<IRequirement>("kiosk_active")]
public sealed class KioskActiveRequirement(RawNode node) : Requirement(node)
{
    private readonly string _kioskId = node.GetId<ShopV2KioskDescription>("kiosk_id");

    public override bool Check(IEntity entity, World world) => world.Player.ShopV2Model.HasPackForCharacterKiosk(_kioskId);
}
