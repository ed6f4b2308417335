namespace Murvel.Client.Shop;

/// <summary>A connection to the billing service of a device, for what its purchases don't tell. It answers on any thread, if at all.</summary>
public interface IBillingClient
{
    /// <param name="onBillingSetupFinished">Gets the service's code: 0 if it can be used.</param>
    void StartConnection(Action<int> onBillingSetupFinished);

    /// <param name="onProductDetailsResponse">Gets the products that could be read; none without a list.</param>
    void QueryProductDetails(IReadOnlyList<string> subscriptions, Action<IEnumerable<ProductDetailsData>?> onProductDetailsResponse);

    /// <param name="onBillingConfigResponse">Gets the service's code, and the country of the player's account.</param>
    void GetBillingConfig(Action<(int Code, string? Country)> onBillingConfigResponse);

    void EndConnection();
}
