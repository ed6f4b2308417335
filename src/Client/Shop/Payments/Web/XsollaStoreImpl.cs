using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>Sells on the pages of a payment service, in countries whose players can't pay in the platform's store.</summary>
public sealed class XsollaStoreImpl(GameManager manager) : WebCheckout(manager)
{
    /// <summary>Seconds after which the player has probably paid.</summary>
    private const float PaymentTime = 10;

    private readonly XsollaPurchasesServerApi _api = new(manager);

    public override BrkStoreType StoreType => BrkStoreType.Xsolla;

    public override void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions) =>
        _api.GetInAppItems(items => OnCatalogue(items, transactions));

    public override void StartPurchase(string id) => _api.GetXsollaPaymentUrl(
        id, page => OnCheckoutUrlReceived(id, page), error => Listener.OnPurchaseFailed(id, BrkStorePurchaseFailureReason.Unknown, error));

    protected override IEnumerator AwaitPayment(string productId, string orderId)
    {
        yield return Wait.Seconds(PaymentTime);
        Listener.OnPurchaseSuccess(productId, "{}", orderId);
    }
}
