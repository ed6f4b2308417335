using Murvel.Client.Shop;

namespace Murvel.Client.Core;

/// <content>Real money, offers and adverts.</content>
public sealed partial class GameManager
{
    public PaymentsManager PaymentsManager { get; private set; } = null!;

    /// <summary>Made anew for each game.</summary>
    public ServerSubscriptionManager SubscriptionManager { get; private set; } = null!;

    /// <summary>None between two games.</summary>
    public ServerOfferManager? ServerOfferManager => Parts.Find<ServerOfferManager>();

    /// <summary>None between two games.</summary>
    public WebShopManager? WebShop => Parts.Find<ShopV2Manager>()?.WebShop;

    public IOfferwallManager Offerwall => Parts.Find<OfferwallsManager>()?.Current ?? new UnavailableOfferwallManager(this);

    public IAdsManager AdsManager => Parts.Find<AdsManager>()?.Current ?? new UnavailableAdsManager(this);
}
