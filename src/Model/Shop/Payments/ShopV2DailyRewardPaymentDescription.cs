using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A gift that the server grants again after each cooldown.</summary>
[TypeKey<ShopV2PaymentDescription>("daily_reward")]
public sealed class ShopV2DailyRewardPaymentDescription(RawNode node) : ShopV2PaymentDescription(node)
{
    public override bool IsFreeOrAds => true;
    public override bool IsServerBoughtTimer => true;
    public override bool IsRealMoney => false;
}
