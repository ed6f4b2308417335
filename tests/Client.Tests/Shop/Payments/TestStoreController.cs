/*
 * Plays the paying platform from memory. PurchaseProduct stores an order and reports it to the
 * listener as pending, ConfirmPurchase settles it, and FetchPurchases sorts the stored orders by
 * whether their transaction id has been confirmed. Replies go through Answer, which runs each one
 * twice on a fresh thread and waits for it, so a callback has already run when the call returns,
 * though not on the caller's thread.
 */
using System.Text.Json;
using Murvel.Client.Shop;

namespace Murvel.Client.Tests.Shop;

/// <summary>
/// A platform that takes no money. It answers on another thread, and everything twice. It outlives the game, as a real one does.
/// </summary>
internal sealed class TestStoreController : IStoreController
{
    private readonly List<PlatformOrder> _orders = [];
    private IStoreControllerListener? _listener;
    private int _lastOrder;

    /// <summary>None: purchases are paid at once.</summary>
    public BrkStorePurchaseFailureReason? Failure { get; set; }

    public bool Defers { get; set; }

    /// <summary>Of the orders that follow; 4 while they aren't paid.</summary>
    public int PurchaseState { get; set; }

    /// <summary>Nobody answers the first so many questions of a start.</summary>
    public int Silence { get; set; }

    public List<string> Confirmed { get; } = [];

    public List<string> Upgrades { get; } = [];

    public PlatformOrder LastOrder => _orders[^1];

    /// <summary>
    /// Subscriptions stay stored after they are confirmed, so they are left out of the count.
    /// </summary>
    public int OpenOrders => _orders.Count(order => order.Subscription is null);

    public void SetListener(IStoreControllerListener? listener) => _listener = listener;

    public void Connect(Action<bool> onEnd) => Answer(() => onEnd(true));

    public void SetAccountId(string accountId)
    {
    }

    public void FetchProducts(IReadOnlyList<PlatformProductDefinition> catalogue, Action<IReadOnlyList<PlatformProduct>?> onAnswer) =>
        Answer(() => onAnswer([.. catalogue.Select(product => new PlatformProduct(product, "$1.99", "USD", 1.99m, IsAvailable: true))]));

    public void FetchPurchases(Action<PlatformOrders?> onAnswer) => Answer(() => onAnswer(new PlatformOrders(
        [.. _orders.Where(order => Confirmed.Contains(order.TransactionId))],
        [.. _orders.Where(order => !Confirmed.Contains(order.TransactionId))],
        [])));

    public void PurchaseProduct(string productId)
    {
        // A failure takes precedence over a deferral, and neither stores an order, so a later
        // fetch finds nothing of them.
        if (Failure is { } reason)
            Answer(() => _listener?.OnPurchaseFailed(productId, reason, "no"));
        else if (Defers)
            Answer(() => _listener?.OnPurchaseDeferred(new PlatformOrder(productId, "", "")));
        else
            Report(Add(productId));
    }

    public void UpgradeSubscription(PlatformOrder current, string productId)
    {
        Upgrades.Add($"{current.ProductId} -> {productId}");
        PurchaseProduct(productId);
    }

    public void ConfirmPurchase(PlatformOrder order)
    {
        Confirmed.Add(order.TransactionId);
        // A one-time order is dropped once confirmed. A subscription stays, and from then on is
        // fetched among the confirmed ones.
        if (order.Subscription is null)
            _orders.Remove(order);
    }

    public void RestoreTransactions(Action<(bool Success, string Error)> onEnd) => Answer(() => onEnd((true, "")));

    public IReadOnlyDictionary<string, string>? GetIntroductoryPrices() => null;

    /// <summary>It was paid, and the game doesn't know.</summary>
    public PlatformOrder Add(string productId, PlatformSubscription? subscription = null)
    {
        var id = $"order-{++_lastOrder}";
        // The receipt is JSON in three layers: this text becomes the string "json", which is
        // wrapped as the string "Payload". The first order gets the id "order-1" and the token
        // "token-order-1".
        var purchase = JsonSerializer.Serialize(new { orderId = id, productId, purchaseState = PurchaseState });
        var order = new PlatformOrder(
            productId, "token-" + id, JsonSerializer.Serialize(new { Payload = JsonSerializer.Serialize(new { json = purchase }) }), Subscription: subscription);
        _orders.Add(order);
        return order;
    }

    public void Report(PlatformOrder order) => Answer(() => _listener?.OnPurchasePending(order));

    private void Answer(Action answer)
    {
        // With Silence at 2, the next two replies are dropped without a callback and the third one
        // arrives.
        if (Silence > 0)
        {
            Silence--;
            return;
        }

        var thread = new Thread(() =>
        {
            answer();
            answer();
        });
        thread.Start();
        // The caller is blocked here until both replies have run, so a reply must not wait for the
        // calling thread.
        thread.Join();
    }
}
