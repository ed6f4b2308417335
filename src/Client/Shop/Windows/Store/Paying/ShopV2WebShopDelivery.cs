/*
 * Delivers web shop orders through a single routine that runs while the battle part lives. A
 * received item, or the end of the loading screen, starts Deliver, which waits until no dialog is
 * open and then pops completed orders one by one. Each order's packs are applied in one go, each
 * under its own ShopV2RewardResultObserver, and only then are their result windows shown in turn.
 * While orders are pending but none is complete, the server is asked again at intervals.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Shop;

/// <summary>Hands over what the player bought in the web shop, a pack at a time, whenever no window is open.</summary>
public sealed class ShopV2WebShopDelivery : IBattlePart
{
    /// <summary>Seconds after which the server is asked again to complete an order.</summary>
    private const int CompletionTime = 10;

    private readonly GameManager _manager;
    private readonly ShopV2WebShopModel _webShop;
    /// <summary>
    /// Null before the first delivery; a finished routine may be replaced by a new one.
    /// </summary>
    private Routine? _delivery;

    public ShopV2WebShopDelivery(GameManager manager)
    {
        (_manager, _webShop) = (manager, manager.RunningPlayer.ShopV2Model.WebShop);
        // Must be undone in Dispose, or the web shop model and the manager would keep calling this
        // object.
        _webShop.OnItemsReceived += TryStartProcessing;
        manager.OnApplicationFocus += HandleOnApplicationFocus;
        manager.WebShop?.TryRequestState(force: true);
    }

    public bool EndsBeforeCharacters => true;

    public void AfterLoadingScreenVanishes() => TryStartProcessing();

    public void Dispose()
    {
        _delivery?.Stop();
        _manager.OnApplicationFocus -= HandleOnApplicationFocus;
        _webShop.OnItemsReceived -= TryStartProcessing;
    }

    private void HandleOnApplicationFocus() => _manager.WebShop?.TryRequestState(force: false);

    private void TryStartProcessing()
    {
        // Only one routine runs at a time. Orders that arrive during a run need no second one,
        // since the loop checks the count again on each pass.
        if (_delivery is null or { IsDone: true } && _webShop.ItemsCount > 0)
            _delivery = _manager.Run(Deliver());
    }

    private IEnumerator Deliver()
    {
        yield return WaitForWindows();
        // Counts the seconds spent waiting for a complete order. The server is asked at 0, 10, 20
        // and so on. After an order is popped the counter is set to -1, which the loop raises to
        // 0, so the next wait begins with a request.
        for (var waited = 0; _webShop.ItemsCount > 0; waited++)
        {
            if (_webShop.PopCompleteItem() is not { } item)
            {
                if (waited % CompletionTime == 0)
                    _manager.WebShop?.RequestCompleteTransaction();
                yield return Wait.Seconds(1);
                continue;
            }

            // All of it is handed over before the scene has a chance to end, and saved with its receipt.
            waited = -1;
            // A transaction id that is already recorded means the order was delivered before; it
            // has been popped and is passed over without giving anything.
            if (!_manager.RunningPlayer.Deliveries.TryAdd(item.TransactionId))
                continue;

            // ToList forces every pack to be applied here, before the first yield. Without it each
            // pack would be applied only as its window came up, and stopping the routine could
            // leave an order half delivered.
            var results = item.PackIds.Select(id => DeliverWebShopPack(id, item.TransactionId, item.IsPromo)).OfType<Action>().ToList();
            foreach (var showResult in results)
            {
                showResult();
                // The pause comes before the check for open dialogs, so the next window isn't
                // judged by the very moment this one was asked to open.
                yield return Wait.Seconds(0.5f);
                yield return WaitForWindows();
            }
        }
    }

    private IEnumerator WaitForWindows()
    {
        while (_manager.DialogsManager.HasDialogs)
            yield return Wait.Seconds(0.1f);
    }

    /// <returns>What opens its result window.</returns>
    private Action? DeliverWebShopPack(string packId, string webShopTransactionId, bool isPromo)
    {
        var player = _manager.RunningPlayer;
        // An unknown pack gives null, which the caller filters out, so the other packs of the
        // order still go through.
        if (player.ShopV2Model.TryCreateAndAddNewPack(packId) is not { } pack)
        {
            GameLog.Error($"ShopV2WebShopDelivery: pack with id {packId} not found");
            return null;
        }

        // Serves the log line below; the pack is applied without it.
        var context = new ShopV2ApplyContext(pack.Description, _manager.References!.ShopV2Common, pack.GetDiscount()) { IsWebShopPromo = isPromo };
        GameLog.Info(
            $"ShopV2WebShopDelivery: {packId} of order {webShopTransactionId}, {context.GetAnalyticsSource()} {context.GetAnalyticsSubSource()}, "
            + $"{context.Discount}% off, goes to the inbox as {context.GetInboxItemType()}");
        var observer = new ShopV2RewardResultObserver(_manager);
        // Watching must begin before the pack is applied, to catch its events and the balances
        // before it. Collecting ends straight after, so that the next pack's items aren't counted
        // here.
        observer.StartWatching(pack);
        player.ShopV2Model.ApplyNonTransaction(pack);
        observer.StopCollecting();
        SendPackAnalytics(pack, webShopTransactionId);
        _manager.TransactionManager.IncrementWebShopUsedTransactionsCount();
        player.ShopV2Model.UpdateMaxSoldTransaction(pack.Payment.TransactionId);
        player.DemandingSave.SetShopSave();
        return observer.OnComplete;
    }

    private void SendPackAnalytics(ShopV2PackModel pack, string webShopTransactionId)
    {
        if (pack.Description.Payment.IsFreeOrAds)
            return;
        var id = pack.Payment.TransactionId ?? "";
        // The product is looked up by the pack's own payment id, while the web order's id is sent
        // as the order id.
        if (_manager.PaymentsManager.GetStore() is { } store && store.GetProduct(id) is { } product)
            _manager.AnalyticsManager.SendPurchaseAnalytics(
                new(store, id, null) { PurchasingProduct = product, OrderId = webShopTransactionId }, false);
        else
            GameLog.Error($"ShopV2WebShopDelivery: store product with id {id} not found, or store is not initialized");
    }
}
