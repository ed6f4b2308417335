using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The price of skipping time at a building whose augmentations give a certain discount.</summary>
public sealed class SkipPriceWithDiscountDescription(RawNode node, References references)
{
    public DonutTimeCoinDefinitionDescription Price { get; } =
        (DonutTimeCoinDefinitionDescription)references.CoinDefinitions[node.GetString("price")];

    public float Discount { get; } = node.GetFloat("discount");
}
