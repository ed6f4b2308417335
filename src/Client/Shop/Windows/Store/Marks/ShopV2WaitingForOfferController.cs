using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Marks a pack that the offer server hasn't filled yet.</summary>
public sealed class ShopV2WaitingForOfferController : ShopV2PackPart
{
    protected override void Show(ShopV2PackModel pack) => Owner.SetActive(pack.IsHangedOffer());
}
