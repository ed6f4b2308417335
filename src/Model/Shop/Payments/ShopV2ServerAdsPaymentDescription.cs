using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Watching an advert that the server confirms.</summary>
[TypeKey<ShopV2PaymentDescription>("server_ads")]
public sealed class ShopV2ServerAdsPaymentDescription(RawNode node) : ShopV2AdsPaymentDescription(node)
{
    public override bool IsServerBoughtTimer => true;
}
