using Murvel.Client.Core;

namespace Murvel.Client.Shop;

public static class BillingClientFactory
{
    /// <summary>A new connection; none on a device without the service.</summary>
    public static IBillingClient? CreateBillingClient(GameManager manager) => manager.Settings.Outside.Billing?.Invoke();
}
