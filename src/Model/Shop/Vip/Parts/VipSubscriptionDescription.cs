using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The store products that subscribe to the VIP.</summary>
public sealed class VipSubscriptionDescription(RawNode node)
{
    public IReadOnlyList<string> SubscriptionIds { get; } = node.GetStringList("subscription_ids");
}
