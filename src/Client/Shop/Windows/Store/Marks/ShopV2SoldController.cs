using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Marks a pack that is sold out, unless it is about to come back.</summary>
public sealed class ShopV2SoldController : ShopV2PackPart
{
    protected override void Show(ShopV2PackModel pack) => Owner.SetActive(!pack.IsCooldown && pack.IsSold());
}
