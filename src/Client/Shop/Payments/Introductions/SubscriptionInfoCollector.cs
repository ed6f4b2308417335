namespace Murvel.Client.Shop;

/// <summary>Finds out which subscriptions begin with a cheaper period. A store waits for that before it shows prices.</summary>
public sealed class SubscriptionInfoCollector
{
    private readonly PlatformSubscriptionInfoCollectorImpl _platform;

    public SubscriptionInfoCollector(PlatformSubscriptionInfoCollectorImpl platform)
    {
        _platform = platform;
        platform.OnSubscriptionsCached += () => OnSubscriptionsCached?.Invoke();
    }

    public event Action? OnSubscriptionsCached;

    /// <summary>Raises <see cref="OnSubscriptionsCached"/>, at once if there is nothing to ask for.</summary>
    public void CollectOffers(IReadOnlyList<string> subscriptions)
    {
        if (_platform.IsSupported() && !_platform.IsCached)
            _platform.CollectOffers(subscriptions);
        else
            OnSubscriptionsCached?.Invoke();
    }

    public bool TryGetSubscriptionIntroductoryPrice(string productId, out decimal introPrice, out string localizedPrice) =>
        _platform.TryGetSubscriptionIntroductoryPrice(productId, out introPrice, out localizedPrice);
}
