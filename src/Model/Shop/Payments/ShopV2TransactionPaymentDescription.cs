/*
 * Takes one fixed store product, named by `transaction_id`, as the way to pay; the base class
 * decides on real money and availability.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A product of the store.</summary>
[TypeKey<ShopV2PaymentDescription>("transaction")]
public sealed class ShopV2TransactionPaymentDescription(RawNode node) : ShopV2PaymentDescription(node)
{
    public string TransactionId { get; } = node.GetTransaction("transaction_id");
}
