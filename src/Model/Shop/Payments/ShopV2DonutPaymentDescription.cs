/*
 * Resolves the price in premium currency from the coin definitions when the settings are read.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Premium currency.</summary>
[TypeKey<ShopV2PaymentDescription>("donut")]
public sealed class ShopV2DonutPaymentDescription(RawNode node, References references) : ShopV2PaymentDescription(node)
{
    /// <summary>
    /// Null when the lookup finds no coin; a coin definition of another type makes the cast throw.
    /// </summary>
    public DonutCoinDefinitionDescription? DonutPrice { get; } =
        (DonutCoinDefinitionDescription?)references.CoinDefinitions.GetOptional(node, "coin_id");

    public override bool IsRealMoney => false;
}
