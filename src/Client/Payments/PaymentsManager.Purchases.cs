/*
 * Takes a purchase from the buyer's click to its end, with one awaited purchase at a time in
 * _awaitingState. BuyItem starts it at the store, whose answers return through the listener
 * methods and are handed to the main thread. A success goes on through HandlePurchaseSucceeded and
 * SendTransactionRequest to the server, and OnRequestComplete judges the reply. Finishing with the
 * store (FinishPurchase) and finishing with the buyer (Finish) are separate steps, and some paths
 * take just one of them.
 */
using Murvel.Client.Payments.Stores;
using Murvel.Client.Server.Transactions;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Payments;

/// <content>The road of a purchase: to the store, to the server, and back to the store and the buyer.</content>
public sealed partial class PaymentsManager
{
    /// <summary>
    /// The purchase whose buyer still waits for the callback, or null. While it is set, BuyItem
    /// refuses another.
    /// </summary>
    private StoreProductState? _awaitingState;

    public event Action? OnStartPurchasing;

    /// <param name="callback">Called once, when the purchase has ended.</param>
    public void BuyItem(string id, ShopV2AnalyticsContext? analyticsContext, Action<BuyItemResult> callback, bool isPrimaryStore = true)
    {
        // Both refusals answer their own callback directly and leave an awaited purchase
        // untouched.
        if (GetStore(isPrimaryStore) is not { IsInitialized: true } store)
        {
            callback(BuyItemResult.FailResult("not_initialized"));
        }
        else if (_awaitingState is not null)
        {
            callback(BuyItemResult.FailResult("error_already_paying"));
        }
        else
        {
            Log("BuyItem " + id);
            // The argument is evaluated first, so the request is already awaited when the store
            // starts. If the start fails, Finish can therefore find it, clear it and call back.
            if (store.StartPurchase(_awaitingState = store.CreatePurchaseRequest(id, analyticsContext, callback)))
                OnStartPurchasing?.Invoke();
            else
                Finish(id, BuyItemResult.FailResult("not_found_player"));
        }
    }

    void IBrkStoreListener.OnPurchaseSucceeded(BrkBaseStore store, BrkStoreProduct product) =>
        _manager.DispatchToMainThreadIfNeeded(() => HandlePurchaseSucceeded(store, product));

    void IBrkStoreListener.OnPurchaseFailed(BrkBaseStore store, BrkStoreProduct product, BrkStorePurchaseFailureReason reason, string errorMessage) =>
        _manager.DispatchToMainThreadIfNeeded(() =>
        {
            Log($"OnPurchaseFailed id:{product.Id}, reason:{reason} message:{errorMessage}");
            Finish(product.Id, BuyItemResult.FailResult("cancel_purchase", reason));
        });

    /// <summary>
    /// Ends the buyer's wait without closing the order at the store. A later success for it no
    /// longer finds an awaited request and is handled as an unasked one.
    /// </summary>
    void IBrkStoreListener.OnPurchaseDeferred(BrkBaseStore store, BrkStoreProduct product) =>
        _manager.DispatchToMainThreadIfNeeded(() => Finish(product.Id, BuyItemResult.DeferredResult));

    /// <summary>
    /// Matches by product id, so news about another product can't end the purchase that is being
    /// waited for.
    /// </summary>
    private StoreProductState? Awaited(string productId) => _awaitingState?.ProductId == productId ? _awaitingState : null;

    /// <summary>Between two games it stays unfinished, and the store offers it again.</summary>
    private void HandlePurchaseSucceeded(BrkBaseStore store, BrkStoreProduct product)
    {
        if (Player is not { } player)
            return;

        Log("ProcessPurchase " + product.Id);
        // The store may report a purchase that nobody here awaits. It gets a request of its own
        // and takes the same road, but Finish then finds no callback to call.
        var request = Awaited(product.Id) ?? store.CreateUnaskedRequest(product, player.ShopV2Model);
        BrkBaseStore.UpdatePurchaseRequest(request, product);
        if (product.Type != BrkStoreProductType.Subscription || IsNewSubscription(request, product, player))
            SendTransactionRequest(request);
    }

    /// <summary>Ends a purchase of a subscription that is no news to the server.</summary>
    private bool IsNewSubscription(StoreProductState request, BrkStoreProduct product, Player player)
    {
        var info = request.Store.GetSubscriptionInfo(product);
        // Needs both flags: a subscription that is expired but still active goes on, and so does
        // one without info.
        if (info is { IsExpired: true, IsActive: false })
        {
            // A buyer goes on waiting: the fresh receipt follows the stale one.
            Log($"consumed stale expired subscription receipt. id: {product.Id}, expired on {info.ExpireDate:u}");
            request.Store.FinishPurchase(request);
            return false;
        }

        // Recorded before the check below, so the history also gets a subscription that is already
        // active.
        player.SubscriptionsHistory.AddSubscription(
            product.Id, product.Purchase?.TransactionId, info, request.IsSubscriptionUpgrade, request.SubscriptionUpgradeFromProductId);
        if (!_manager.SubscriptionManager.HasActiveSubscriptionState(product.Id))
            return true;

        Log($"subscription already active, id: {product.Id}");
        // The server needs no transaction here, so the order is closed with the store and the
        // buyer gets a success at once.
        request.Store.FinishPurchase(request);
        Finish(product.Id, BuyItemResult.SuccessResult);
        return false;
    }

    private void SendTransactionRequest(StoreProductState request)
    {
        switch (request.PurchasingProduct?.Type)
        {
            case BrkStoreProductType.Subscription:
                // The reply comes back later, so the lambda keeps the request; by then
                // _awaitingState may be empty or hold another purchase.
                _manager.SubscriptionManager.EnqueueSubscriptionPurchase(request, result => OnRequestComplete(request, result));
                break;
            case BrkStoreProductType.Consumable:
                _manager.TransactionManager.EnqueuePayment(new TransactionRequest(
                    request.Store.StoreType.GetPayCommand(), request.ProductId, request.OrderId, request.Payload,
                    request.AnalyticsContext?.PackId, request.AnalyticsContext?.PackContent, result => OnRequestComplete(request, result)));
                break;
            // Also catches a request without a PurchasingProduct, whose type is null.
            case var type:
                throw new ArgumentException($"Can't handle transaction request for payment Type:{type}", nameof(request));
        }
    }

    /// <summary>An order that the server could not judge stays open with the store.</summary>
    private void OnRequestComplete(StoreProductState request, string result)
    {
        Log($"OnRequestComplete {request.ProductId}: {result}");
        // These three replies are final for the order. With "bad_order" it is closed, nothing is
        // reported and the buyer gets a failure; with any other reply, such as a failed
        // connection, it stays open too.
        if (result is "ok" or "already_exists" or "bad_order")
            request.Store.FinishPurchase(request);
        if (result is "ok" or "already_exists")
            SendAnalytics(request);
        // Just "ok" counts as a success for the buyer; "already_exists" closes the order and is
        // reported, yet returns as a failure carrying that text.
        Finish(request.ProductId, result == "ok" ? BuyItemResult.SuccessResult : BuyItemResult.FailResult(result));
    }

    private void SendAnalytics(StoreProductState request)
    {
        if (Player?.SubscriptionsHistory is not { } history)
            return;

        try
        {
            if (request.PurchasingProduct?.Type != BrkStoreProductType.Subscription)
            {
                _manager.AnalyticsManager.SendPurchaseAnalytics(request, sendAfPurchase: true);
            }
            else if (!history.IsReported(request.ProductId))
            {
                _manager.AnalyticsManager.SendSubscriptionAnalytics(request, history.GetLastSubscriptionStatus(request.ProductId));
                // Marked after sending, so a report that throws stays unmarked and can be tried
                // again.
                history.SetReported(request.ProductId);
            }
        }
        catch (Exception e) // The purchase matters more than its report.
        {
            Stage.Log.Exception(e);
        }
    }

    private void Finish(string id, BuyItemResult result)
    {
        Log($"Finish {id} success:{result.Success} deferred:{result.Deferred} error:{result.ErrorMessage}");
        if (Awaited(id) is not { } request)
            return;

        // Cleared before the callback, so that the callback itself may start a new purchase
        // without "error_already_paying".
        _awaitingState = null;
        request.Callback?.Invoke(result);
    }
}
