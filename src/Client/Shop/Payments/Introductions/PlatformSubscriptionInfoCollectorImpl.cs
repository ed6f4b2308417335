namespace Murvel.Client.Shop;

/// <summary>One platform's way to learn the introductory prices, which it then keeps for the rest of the run.</summary>
public abstract class PlatformSubscriptionInfoCollectorImpl
{
    public event Action? OnSubscriptionsCached;

    public bool IsCached { get; private set; }

    protected Dictionary<string, (decimal Amount, string Text)> Prices { get; } = [];

    public abstract bool IsSupported();

    public abstract void CollectOffers(IReadOnlyList<string> subscriptions);

    public bool TryGetSubscriptionIntroductoryPrice(string productId, out decimal introPrice, out string localizedPrice)
    {
        var isKnown = Prices.TryGetValue(productId, out var price);
        (introPrice, localizedPrice) = (price.Amount, price.Text ?? string.Empty);
        return isKnown;
    }

    protected void RaiseOnSubscriptionsCached()
    {
        IsCached = true;
        OnSubscriptionsCached?.Invoke();
    }
}

/// <summary>For a platform without introductory prices.</summary>
public sealed class DummySubscriptionInfoCollectorImpl : PlatformSubscriptionInfoCollectorImpl
{
    public override bool IsSupported() => false;

    public override void CollectOffers(IReadOnlyList<string> subscriptions) => RaiseOnSubscriptionsCached();
}
