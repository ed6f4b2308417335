namespace Murvel.Model.Workbenches;

/// <summary>The price of skipping time at a building whose augmentations give a certain discount.</summary>
public sealed class SkipPriceWithDiscountDescription(RawNode node, References references)
{
    public DonutTimeCoinDefinitionDescription Price { get; } =
        (DonutTimeCoinDefinitionDescription)references.CoinDefinitions[node.GetString("price")];

    public float Discount { get; } = node.GetFloat("discount");
}
