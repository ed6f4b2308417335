using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>The pack whose store payment last came to nothing. A restart forgets it.</summary>
public sealed class ShopV2AbandonedCartModel(ShopV2AbandonedCartData data)
{
    public event Action<ShopV2PackModel>? OnCartAbandoned;

    public ShopV2PackModel? AbandonedPack { get; private set; }

    public void OnPaymentCanceled(ShopV2PackModel pack)
    {
        AbandonedPack = pack;
        OnCartAbandoned?.Invoke(pack);
    }

    /// <summary>Any purchase empties the cart.</summary>
    public void OnPaymentCompleted(ShopV2PackModel pack) => AbandonedPack = null;

    public void OnAbandonedPackSold(string packId) => data.LastSoldPackId = packId;

    public bool CheckAbandonedCartIsAvailable() => AbandonedPack is not null && AbandonedPack.Description.Id != data.LastSoldPackId;
}
