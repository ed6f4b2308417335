/*
 * Loads a catalogue page by page and sells through a checkout page in the browser. FetchProducts
 * asks for the page that starts at the number of items held, and OnPage adds what came, then
 * either asks for the next or reports the whole list. A missing page goes through Refetch, which
 * asks again after a pause. Once a checkout page is open, the success that AwaitPayment reports
 * rests on elapsed time alone.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>Sells on the pages of a payment service, in countries whose players can't pay in the platform's store.</summary>
public sealed class XsollaStoreImpl(GameManager manager) : WebCheckout(manager)
{
    /// <summary>Seconds after which the player has probably paid.</summary>
    private const float PaymentTime = 10;

    /// <summary>Seconds until a page that didn't come is asked for again.</summary>
    private const float RefetchTime = 5;
    /// <summary>
    /// With 5 seconds before each, six repeats add about 30 seconds of pauses.
    /// </summary>
    private const int RefetchLimit = 6;

    /// <summary>Items of a page.</summary>
    private const int CatalogFetchLimit = 50;

    private readonly XsollaPurchasesServerApi _api = new(manager);
    private readonly List<WebStoreItem> _items = [];
    private int _refetchCatalogCount;

    public override BrkStoreType StoreType => BrkStoreType.Xsolla;

    /// <summary>Its own catalogue, whatever the game asks for.</summary>
    public override void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions) =>
        _api.GetCatalog(_items.Count, CatalogFetchLimit, OnPage, OnProductDefinitionsLoadedError);

    public override void FinishPurchase(string id, string transactionId) =>
        BrkStoreLogger.LogTelemetry("(Unsupported) FinishPurchase " + id);

    public override void StartPurchase(string id) => _api.GetXsollaPaymentUrl(
        id, page => OnCheckoutUrlReceived(id, page), error => Listener.OnPurchaseFailed(id, BrkStorePurchaseFailureReason.Unknown, error));

    private void OnPage(List<WebStoreItem>? page)
    {
        if (page is null)
        {
            Refetch();
            return;
        }

        BrkStoreLogger.LogTelemetry($"[Xsolla] Received items '{page.Count}' count");
        // Must come before the next request, whose offset is the count of this list.
        _items.AddRange(page);
        // A full page may have a successor: 120 items come as 50, 50 and 20, and the short page
        // ends the loading. With exactly 100, a third page that is empty but not null ends it.
        if (page.Count >= CatalogFetchLimit)
        {
            // The arguments are empty because FetchProducts reads neither.
            FetchProducts([], []);
            return;
        }

        BrkStoreLogger.LogTelemetry($"[Xsolla] Received all items '{_items.Count}' count");
        Listener.OnProductsFetched([.. _items.Select(Describe)]);
    }

    private void OnProductDefinitionsLoadedError(string error)
    {
        BrkStoreLogger.LogError($"[XsollaStoreImpl][{nameof(OnProductDefinitionsLoadedError)}] {error}");
        Listener.OnSetupFailed(error);
    }

    private void Refetch()
    {
        if (_refetchCatalogCount == RefetchLimit)
        {
            BrkStoreLogger.LogError("[Xsolla] Received empty response. Resend limit reached.");
            return;
        }

        _refetchCatalogCount++;
        BrkStoreLogger.LogTelemetry("[Xsolla] Received empty response. Resend fetch request.");
        // Nothing was added for the missing page, so the offset is unchanged and the same page is
        // asked for.
        Manager.DeferredCall(RefetchTime, () => FetchProducts([], []));
    }

    protected override IEnumerator AwaitPayment(string productId, string orderId)
    {
        // Runs from the opening of the page, whether or not the game has focus. Opening another
        // page stops this routine, and the earlier order then gets no report from it.
        yield return Wait.Seconds(PaymentTime);
        Listener.OnPurchaseSuccess(productId, "{}", orderId);
    }
}
