using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Marks a pack whose time ran out before it was sold out.</summary>
public sealed class ShopV2ExpiredController : ShopV2PackPart
{
    protected override void Show(ShopV2PackModel pack) => Owner.SetActive(pack.IsExpired() && !pack.IsSold());
}
