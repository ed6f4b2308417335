using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A subscription of the store; its trial counts as free.</summary>
[TypeKey<ShopV2PaymentDescription>("subscription")]
public sealed class ShopV2SubscriptionPaymentDescription(RawNode node) : ShopV2PaymentDescription(node)
{
    public string SubscriptionId { get; } = node.GetId<ShopV2SubscriptionDescription>("subscription_id");
    public override bool IsFreeOrAds { get; } = node.GetBool("is_trial");
}
