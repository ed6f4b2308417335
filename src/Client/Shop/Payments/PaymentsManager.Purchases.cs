/*
 * Keeps the one purchase that a buyer awaits in _awaitingState, while paid orders that nobody
 * awaits travel the same way with a request made for them. BuyItem sets the state and starts the
 * store, which answers later through the listener methods. A success passes
 * HandlePurchaseSucceeded and, for a subscription, IsNewSubscription; SendTransactionRequest then
 * queues it for the server, whose result reaches OnRequestComplete. That confirms the order to the
 * store or leaves it open, and Finish clears the state and calls the buyer back. Restored
 * purchases join at SendTransactionRequest.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Stages;

namespace Murvel.Client.Shop;

/// <content>The road of a purchase: to the store, to the server, and back to the store and the buyer.</content>
public sealed partial class PaymentsManager
{
    /// <summary>
    /// Shared by both stores, so a purchase in one blocks BuyItem for the other until Finish or
    /// Dispose clears it.
    /// </summary>
    private StoreProductState? _awaitingState;

    /// <summary>
    /// Raised after the store has accepted the request, and not for a purchase that is refused at
    /// once.
    /// </summary>
    public event Action? OnStartPurchasing;

    /// <param name="callback">Called once, when the purchase has ended.</param>
    public void BuyItem(string id, ShopV2AnalyticsContext? analyticsContext, Action<BuyItemResult> callback, bool isPrimaryStore = true)
    {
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
            Stage.Log.Info("PaymentsManager: BuyItem " + id);
            // The state is set before the store is called, so that an answer that comes before
            // StartPurchase returns still finds its request.
            if (store.StartPurchase(_awaitingState = store.CreatePurchaseRequest(id, analyticsContext, callback)))
                OnStartPurchasing?.Invoke();
            else
                Finish(id, BuyItemResult.FailResult("not_found_player"));
        }
    }

    void IBrkStoreListener.OnPurchaseSucceeded(BrkBaseStore store, BrkStoreProduct product) =>
        _manager.DispatchToMainThreadIfNeeded(() => HandlePurchaseSucceeded(store, product));

    void IBrkStoreListener.OnPurchaseFailed(BrkBaseStore store, BrkStoreProduct product, BrkStorePurchaseFailureReason reason, string errorMessage) =>
        _manager.DispatchToMainThreadIfNeeded(() => HandleOnPurchaseFailed(product, reason, errorMessage));

    void IBrkStoreListener.OnPurchaseDeferred(BrkBaseStore store, BrkStoreProduct product) =>
        _manager.DispatchToMainThreadIfNeeded(() =>
        {
            Log("OnDeferredPurchase " + product.Id);
            // The buyer's wait ends here without goods. If the payment comes later,
            // HandlePurchaseSucceeded finds no awaited request and makes a new one.
            Finish(product.Id, BuyItemResult.DeferredResult);
        });

    /// <summary>The App Store reports an upgrade by way of the subscription that it replaces.</summary>
    private static bool IsAppStoreUpgrade(StoreProductState request) =>
        request is { IsSubscriptionUpgrade: true, Store.StoreType: BrkStoreType.AppleAppStore };

    private StoreProductState? Awaited(string productId) => _awaitingState?.ProductId == productId ? _awaitingState : null;

    /// <summary>Between two games it stays unfinished, and the store offers it again.</summary>
    private void HandlePurchaseSucceeded(BrkBaseStore store, BrkStoreProduct product)
    {
        if (Player is not { } player)
            return;

        Log("ProcessPurchase " + product.Id);
        if (product.Purchase is { AppleProductIsRestored: true })
            Log($"restoring {product.Id} product");
        // A request that was sent keeps its own order. If it went out with T1 and T2 of the same
        // product arrives, T2 gets a request of its own; otherwise the answer for T1 would confirm
        // T2. T1 reported again uses the same request.
        if (Awaited(product.Id) is not { } request || (request.IsSent && request.TransactionId != product.Purchase?.TransactionId))
        {
            Log($"deferred from another session or device {product.Id}, type {product.Type}");
            request = store.CreateUnaskedRequest(product, player.ShopV2Model);
        }

        // Must come before the checks below, which read the order's data from the request, and
        // before sending, which passes its order id and payload on.
        BrkBaseStore.UpdatePurchaseRequest(request, product);
        if (product.Type == BrkStoreProductType.Subscription && !IsNewSubscription(store, request, product, player))
            return;

        // Only the buyer's wait ends here; the order still goes to the server. As this clears the
        // awaited request, the server's answer doesn't call the same callback again.
        if (_manager.ServerConfig.ValidateGoogleDeferredReceiptByClient && IsUnpaid(request))
            Finish(product.Id, BuyItemResult.DeferredResult);
        SendTransactionRequest(request);
    }

    /// <summary>The buyer needn't wait for the server to find that out.</summary>
    private bool IsUnpaid(StoreProductState request)
    {
        if (request.IsGooglePurchasedProductDeferred)
            Log("Deferred IAP passed to ProcessPurchase");
        if (request.GooglePurchaseState == BrkStorePurchase.UnpaidState)
            Log("Deferred IAP, Not bought yet! purchaseState:" + request.GooglePurchaseState);
        return request.IsGooglePurchasedProductDeferred || request.GooglePurchaseState == BrkStorePurchase.UnpaidState;
    }

    private void HandleOnPurchaseFailed(BrkStoreProduct product, BrkStorePurchaseFailureReason reason, string errorMessage)
    {
        Log($"OnPurchaseFailed id:{product.Id}, reason:{reason} message:{errorMessage}");
        var isDuplicate = reason == BrkStorePurchaseFailureReason.DuplicateTransaction;
        if (isDuplicate && product.Type == BrkStoreProductType.Subscription)
            Log("On duplicated transaction during restoring");
        // While an upgrade from "basic" to "premium" is awaited, a duplicate reported for "basic"
        // ends the wait for "premium" as a success. Finishing by the reported id would find nobody
        // waiting.
        if (isDuplicate && _awaitingState is { } upgrade && IsAppStoreUpgrade(upgrade) && upgrade.SubscriptionUpgradeFromProductId == product.Id)
            Finish(upgrade.ProductId, BuyItemResult.SuccessResult);
        else
            Finish(product.Id, BuyItemResult.FailResult("cancel_purchase", reason));
    }

    /// <summary>Ends a purchase of a subscription that is no news to the server.</summary>
    private bool IsNewSubscription(BrkBaseStore store, StoreProductState request, BrkStoreProduct product, Player player)
    {
        var info = store.GetSubscriptionInfo(product);
        Stage.Log.Info($"{product.Id}: exp date={info.ExpireDate:u}, expired={info.IsExpired}, active: {info.IsActive}");
        // Both must hold for a receipt to count as stale. It is confirmed all the same, or the
        // store would go on offering it.
        if (info is { IsExpired: true, IsActive: false })
        {
            store.FinishPurchase(request);
            EndStaleReceipt(request, info);
            return false;
        }

        player.SubscriptionsHistory.AddSubscription(
            product.Id, product.Purchase?.TransactionId, info, request.IsSubscriptionUpgrade, request.SubscriptionUpgradeFromProductId);
        // The server already counts this subscription as active, so the order is confirmed without
        // being sent, and the buyer gets a success.
        if (_manager.SubscriptionManager.HasActiveSubscriptionState(product.Id))
        {
            Log($"subscription already active, id: {product.Id} expired on {info.ExpireDate:u}");
            store.FinishPurchase(request);
            Finish(product.Id, BuyItemResult.SuccessResult);
            return false;
        }

        if (info.IsActive && !request.IsSubscriptionUpgrade)
            Log($"trying to restore subscription {product.Id} by order {request.OrderId}");
        return true;
    }

    private void EndStaleReceipt(StoreProductState request, BrkSubscriptionInfo info)
    {
        var id = request.ProductId;
        // Compares the request itself, not its product id, as an unasked request may be of the
        // same product as the awaited one. In the last case below the awaited request has not been
        // sent, so the fresh receipt can still take it over, even with another transaction id.
        if (request != _awaitingState)
        {
            Log($"consumed stale expired subscription receipt. id: {id}, expired on {info.ExpireDate:u}");
            Finish(id, BuyItemResult.FailResult("expired_receipt"));
        }
        else if (IsAppStoreUpgrade(request))
        {
            Log($"stale receipt during subscription upgrade, treating as success. id: {id}, from: {request.SubscriptionUpgradeFromProductId}");
            Finish(id, BuyItemResult.SuccessResult);
        }
        else
        {
            // The buyer goes on waiting: the fresh receipt follows the stale one.
            Log($"discarded stale expired receipt during active purchase, waiting for fresh one. id: {id}, expired on {info.ExpireDate:u}");
        }
    }

    private void SendTransactionRequest(StoreProductState request)
    {
        // Set before queueing: from here on HandlePurchaseSucceeded gives this request to no other
        // transaction.
        request.IsSent = true;
        switch (request.PurchasingProduct?.Type)
        {
            case BrkStoreProductType.Subscription:
                _manager.SubscriptionManager.EnqueueSubscriptionPurchase(request, result => OnRequestComplete(request, result));
                break;
            case BrkStoreProductType.Consumable:
                _manager.TransactionManager.EnqueuePayment(new TransactionRequest(
                    request.Store.StoreType.GetPayCommand(), request.ProductId, request.OrderId, request.Payload,
                    request.AnalyticsContext?.PackId, request.AnalyticsContext?.PackContent, result => OnRequestComplete(request, result)));
                break;
            // Also catches null, when the request has no product.
            case var type:
                throw new ArgumentException($"Can't handle transaction request for payment Type:{type}", nameof(request));
        }
    }

    /// <summary>An order that the server could not judge stays open with the store.</summary>
    private void OnRequestComplete(StoreProductState request, string result)
    {
        Log("OnRequestComplete " + request.ProductId);
        // "ok" confirms, reports and succeeds; "bad_order" confirms and fails, without analytics;
        // "already_exists" reports, confirms and then fails with that text. Any other result fails
        // and leaves the order unconfirmed.
        if (result is "ok" or "bad_order")
            request.Store.FinishPurchase(request);
        if (result is "ok" or "already_exists")
            SendAnalytics(request);
        if (result == "already_exists")
            request.Store.FinishPurchase(request);
        Finish(request.ProductId, result == "ok" ? BuyItemResult.SuccessResult : BuyItemResult.FailResult(result));
    }

    private void SendAnalytics(StoreProductState request)
    {
        if (Player is not { SubscriptionsHistory: { } history } player)
            return;

        try
        {
            // A context from BuyItem is kept; only a request without one, as for an order from an
            // earlier run, gets it from the shop's model.
            request.AnalyticsContext ??= player.ShopV2Model.GetAnalyticsContextForTransaction(request.ProductId);
            if (request.PurchasingProduct?.Type != BrkStoreProductType.Subscription)
            {
                _manager.AnalyticsManager.SendPurchaseAnalytics(request, sendAfPurchase: true);
            }
            else if (!history.IsReported(request.ProductId))
            {
                _manager.AnalyticsManager.SendSubscriptionAnalytics(request, history.GetLastSubscriptionStatus(request.ProductId));
                // Marked only after sending, so if that throws, the subscription stays unreported
                // and a later call can send it. Consumables have no such mark and are reported on
                // each call.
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
        Log($"Finish success:{result.Success} deferred:{result.Deferred} error:{result.Error}/{result.ErrorMessage} "
            + $"userCanceled:{result.ErrorIsUserCanceled}");
        // Orders that nobody awaits end here, with only the log line above.
        if (Awaited(id) is not { } request)
            return;

        // Cleared before the callback, which may itself call BuyItem; with the state still set,
        // that would fail with "error_already_paying".
        _awaitingState = null;
        request.Callback?.Invoke(result);
    }

    private void Log(string text) => Stage.Log.Info("PaymentManager: " + text);
}
