using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The player has bought the global VIP at least once.</summary>
[TypeKey<IRequirement>("vip_bought_once")]
public sealed class VipBoughtOnceRequirement(RawNode node) : Requirement(node)
{
    public override bool Check(IEntity entity, World world) => world.Player.Vips.Global.Time is { WasBoughtOnce: true };
}
