using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Of a pack that is bought in the web shop, which also delivers it.</summary>
public sealed class ShopV2WebShopPayment(ShopV2PackModel pack, ShopV2WebShopPaymentDescription own, World world) : ShopV2Payment(pack, own, world)
{
    public override string TransactionId { get; } = own.TransactionId;
}
