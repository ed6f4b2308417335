using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Holds the place of the food that is chosen when the pack is generated; it gives nothing itself.</summary>
[TypeKey<ShopV2ItemDescription>("fill_feeder")]
public sealed class ShopV2FillFeederItemDescription(RawNode node, References references) : ShopV2ItemDescription(node, references)
{
    public override ShopV2ItemData ToData() => InitData(new ShopV2ItemData());
}
