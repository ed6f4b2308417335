using Murvel.Model.Shop;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>A pack's time ran out before the player bought it.</summary>
[TypeKey<IRequirement>("shop_v2_pack_expired")]
public sealed class ShopV2PackExpiredRequirement(RawNode node) : Requirement(node)
{
    private readonly string _packId = node.GetId<ShopV2PackDescription>("pack_id");

    public override bool Check(IEntity entity, World world) => world.Player.ShopV2Model.IsPackExpired(_packId);
}
