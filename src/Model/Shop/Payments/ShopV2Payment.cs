using Murvel.Model.Core;

namespace Murvel.Model.Shop;

/// <summary>The paying of one pack. The client's kinds talk to stores and servers and report back; as it is, it never completes.</summary>
public class ShopV2Payment(ShopV2PackModel pack, ShopV2PaymentDescription description, World world)
{
    private Action? _onPaymentComplete;

    /// <summary>The pack was paid without a store, and is to be delivered now.</summary>
    public event Action<ShopV2PackModel>? NonTransactionPaymentComplete;

    public event Action? OnPriceInitialized;

    public ShopV2PaymentDescription Description { get; } = description;

    /// <summary>The store product that it buys, if any.</summary>
    public virtual string? TransactionId => null;

    public virtual bool IsSubscription => false;

    protected ShopV2PackModel Pack { get; } = pack;
    protected World World { get; } = world;

    /// <summary>That of the latest <see cref="Pay"/>.</summary>
    protected ShopV2AnalyticsContext? AnalyticsContext { get; private set; }

    public virtual string FormatPrice() => "";

    public virtual string FormatOldPrice() => "";

    /// <summary>Reads the price from the store anew.</summary>
    public virtual void CacheTransactionProps() { }

    /// <summary>Every kind calls this first.</summary>
    /// <param name="onComplete">Called once when the pack is paid, and never on failure.</param>
    public virtual void Pay(ShopV2AnalyticsContext analyticsContext, Action? onComplete)
    {
        AnalyticsContext = analyticsContext;
        analyticsContext.StashPackContentBeforePay(Pack.GetPotentialItems().ConvertAll(item => item.GetData()), World);
        _onPaymentComplete = onComplete;
    }

    protected void CallPaymentComplete()
    {
        var onComplete = _onPaymentComplete;
        _onPaymentComplete = null;
        onComplete?.Invoke();
    }

    protected void DropPaymentComplete() => _onPaymentComplete = null;

    protected void CallNonTransactionPaymentComplete() => NonTransactionPaymentComplete?.Invoke(Pack);

    protected void CallPriceInitialized() => OnPriceInitialized?.Invoke();
}
