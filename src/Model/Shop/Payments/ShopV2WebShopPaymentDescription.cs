using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A product of the web shop, which is paid outside the game.</summary>
[TypeKey<ShopV2PaymentDescription>("web_shop")]
public sealed class ShopV2WebShopPaymentDescription(RawNode node) : ShopV2PaymentDescription(node)
{
    public string TransactionId { get; } = node.GetTransaction("transaction_id");
}
