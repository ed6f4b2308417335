/*
 * Sells through a checkout page in the browser. StartPurchase asks for the page, and the base
 * class opens it and runs AwaitPayment, stopping the wait for any earlier page. AwaitPayment waits
 * for a new deep link or for the player to stay in the game, then asks about the invoice up to
 * three times. Unless it is stopped, it ends with one report to Listener, success or failure.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Routines;

namespace Murvel.Client.Shop;

/// <summary>
/// Sells on the pages of a store that may lead the player back by a link. Any web page can send such a link, so it only ends the wait:
/// what became of the order is always asked.
/// </summary>
public sealed class RuStoreIosWebShopImpl(GameManager manager) : WebCheckout(manager)
{
    /// <summary>Seconds in the game without a break after which the player has probably come back.</summary>
    private const int WaitTimeoutSeconds = 7;

    private const int CheckMaxAttempts = 3;
    private const float CheckIntervalSeconds = 3;
    private const string DeepLinkFail = "rustore-fail";
    private const string DeepLinkCancel = "rustore-cancel";

    private readonly BkRuStoreIosWebApiProvider _apiProvider = new(manager);

    public override BrkStoreType StoreType => BrkStoreType.RuStoreIosWeb;

    /// <summary>
    /// Subscriptions aren't passed on, so only ids in transactions are offered. An empty catalogue
    /// ends in OnSetupFailed too, by way of OnCatalogue.
    /// </summary>
    public override void FetchProducts(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions) =>
        _apiProvider.FetchProducts(items => OnCatalogue(items, transactions), Listener.OnSetupFailed);

    public override void StartPurchase(string id) => _apiProvider.StartTransaction(
        id,
        page => OnCheckoutUrlReceived(id, page),
        error => Listener.OnPurchaseFailed(id, BrkStorePurchaseFailureReason.ProductUnavailable, error));

    protected override IEnumerator AwaitPayment(string productId, string orderId)
    {
        // The count at the start tells a new link from one that came before this page was opened.
        var (links, link) = (Manager.DeepLinks, Manager.DeepLinks.LinksCount);
        // Losing focus sets the count back to 0: after 5 seconds in the game and a look at the
        // browser, the player must stay 7 more seconds in a row. A new link ends the wait within
        // about a second.
        for (var seconds = 0; seconds < WaitTimeoutSeconds && links.LinksCount == link; seconds = Manager.ApplicationFocus ? seconds + 1 : 0)
            yield return Wait.Seconds(1);

        // Without a new link the word is empty and matches neither deep link case below, so an old
        // link can't decide this order.
        var word = links.LinksCount == link ? string.Empty : links.DeeplinkURL!;
        for (var attempt = 1; attempt <= CheckMaxAttempts; attempt++)
        {
            var answer = new Answer<string>(Manager.Stage.Time, double.PositiveInfinity); // The request has its own limit.
            _apiProvider.CheckTransaction(orderId, answer.Give);
            yield return answer;
            // The server's words come first, so a link that says "fail" can't overrule an "ok".
            // The link counts only when the server's answer is none of the three, and then it ends
            // the check at once.
            switch (answer.Value)
            {
                case "ok":
                    Listener.OnPurchaseSuccess(productId, "{}", orderId);
                    yield break;
                case "cancelled":
                    Fail(BrkStorePurchaseFailureReason.UserCancelled, "Payment cancelled");
                    yield break;
                case "error":
                    Fail(BrkStorePurchaseFailureReason.ProductUnavailable, "Transaction check error");
                    yield break;
                case var _ when word.Contains(DeepLinkFail, StringComparison.Ordinal):
                    Fail(BrkStorePurchaseFailureReason.ProductUnavailable, "Payment failed via deeplink");
                    yield break;
                case var _ when word.Contains(DeepLinkCancel, StringComparison.Ordinal):
                    Fail(BrkStorePurchaseFailureReason.UserCancelled, "Payment cancelled via deeplink");
                    yield break;
            }

            // No pause after the last attempt, so three attempts have two pauses, 6 seconds in all
            // besides the requests.
            if (attempt < CheckMaxAttempts)
                yield return Wait.Seconds(CheckIntervalSeconds);
        }

        Fail(BrkStorePurchaseFailureReason.Unknown, $"Transaction check failed after {CheckMaxAttempts} attempts");

        void Fail(BrkStorePurchaseFailureReason reason, string error) => Listener.OnPurchaseFailed(productId, reason, error);
    }
}
