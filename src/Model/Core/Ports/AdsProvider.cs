namespace Murvel.Model.Core;

/// <summary>The port to adverts and to the offers that the server makes.</summary>
public abstract class AdsProvider
{
    public virtual bool HasOfferwall => false;

    public virtual bool CheckEnable(string placementId) => true;

    public virtual void RequestShopV2Offer(string packId, string serverShopOfferId) { }

    public virtual void SendPersonalOfferBuy(string offerUid) { }
}

public sealed class DummyAdsProvider : AdsProvider;
