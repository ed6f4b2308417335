namespace Murvel.Model.Core;

/// <summary>The port to the prices of the store's products.</summary>
public abstract class PaymentsProvider
{
    /// <summary>Without a store, packs that cost real money aren't offered.</summary>
    public virtual bool HasStore => false;

    /// <summary>In the store's currency.</summary>
    public virtual double GetItemPrice(string id) => 0;

    public virtual string GetItemPriceCurrencyCode(string id) => string.Empty;
}

public sealed class DummyPaymentsProvider : PaymentsProvider;
