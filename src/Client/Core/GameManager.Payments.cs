using Murvel.Client.Shop;

namespace Murvel.Client.Core;

/// <content>Real money, offers and adverts.</content>
public sealed partial class GameManager
{
    private AdsManager? _ads;

    public PaymentsManager PaymentsManager { get; private set; } = null!;

    /// <summary>Made anew for each game.</summary>
    public ServerSubscriptionManager SubscriptionManager { get; private set; } = null!;

    /// <summary>None between two games.</summary>
    public ServerOfferManager? ServerOfferManager { get; private set; }

    public IAdsManager AdsManager => _ads?.Current ?? new UnavailableAdsManager(this);

    private void DisposePayments()
    {
        PaymentsManager.Dispose();
        ServerOfferManager = null;
        _ads = null;
    }
}
