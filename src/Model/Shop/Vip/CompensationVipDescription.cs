using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>VIP time that is given as a compensation or gift.</summary>
public sealed class CompensationVipDescription(string id, RawNode node, References references) : Description(id)
{
    public VipDescription Vip { get; } = references.Vips[node.GetString("vip_id")];

    public int Amount { get; } = node.GetInt("amount");
}
