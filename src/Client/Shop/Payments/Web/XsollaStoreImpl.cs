using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>Sells on the pages of a payment service, in countries whose players can't pay in the platform's store.</summary>
public sealed class XsollaStoreImpl(GameManager manager) : WebCheckout(manager)
{
    /// <summary>Seconds after which the player has probably paid.</summary>
    private const float PaymentTime = 10;

    /// <summary>Seconds until an empty catalogue is asked for again.</summary>
    private const float RefetchTime = 5;
    private const int RefetchLimit = 6;

    private readonly XsollaPurchasesServerApi _api = new(manager);
    private int _refetchCatalogCount;

    public override BrkStoreType StoreType => BrkStoreType.Xsolla;

    public override void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions) => _api.GetInAppItems(items =>
    {
        if (items.Count == 0 && _refetchCatalogCount < RefetchLimit)
        {
            _refetchCatalogCount++;
            BrkStoreLogger.LogTelemetry("[Xsolla] Received empty response. Resend fetch request.");
            Manager.DeferredCall(RefetchTime, () => FetchProducts(transactions, subscriptions));
            return;
        }

        if (items.Count == 0)
        {
            BrkStoreLogger.LogError("[Xsolla] Received empty response. Resend limit reached.");
            return;
        }

        BrkStoreLogger.LogTelemetry($"[Xsolla] Received all items '{items.Count}' count");
        OnCatalogue(items, transactions);
    });

    public override void StartPurchase(string id) => _api.GetXsollaPaymentUrl(
        id, page => OnCheckoutUrlReceived(id, page), error => Listener.OnPurchaseFailed(id, BrkStorePurchaseFailureReason.Unknown, error));

    protected override IEnumerator AwaitPayment(string productId, string orderId)
    {
        yield return Wait.Seconds(PaymentTime);
        Listener.OnPurchaseSuccess(productId, "{}", orderId);
    }
}
