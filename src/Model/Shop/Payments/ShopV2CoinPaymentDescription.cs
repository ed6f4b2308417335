/*
 * Holds a price in coins and sets the flags that keep it apart from real-money payments.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Gold from the wallet on the server.</summary>
[TypeKey<ShopV2PaymentDescription>("server_wallets_shop")]
public sealed class ShopV2CoinPaymentDescription(RawNode node) : ShopV2PaymentDescription(node)
{
    public int Coins { get; } = node.GetInt("coins");
    public override bool IsServerBoughtTimer => true;
    public override bool IsRealMoney => false;
}
