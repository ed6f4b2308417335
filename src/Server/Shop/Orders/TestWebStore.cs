/*
 * Plays a web store in memory. StartAsync records an open order, Pay or Cancel changes its state,
 * and VerifyAsync reports that state when the game asks again; paying by itself delivers nothing.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Murvel.Server.Shop;

/// <summary>A web store that takes no money, for developers and tests: they say what is paid.</summary>
public sealed class TestWebStore : IWebStore
{
    private readonly ConcurrentDictionary<string, (string Uid, StoreOrder Order)> _orders = new();

    public Dictionary<string, decimal> Products { get; } = [];

    /// <summary>The newest order.</summary>
    public string? LastOrder { get; private set; }

    /// <summary>While it is set, nobody gets an answer.</summary>
    public bool IsAway { get; set; }

    public void Pay(string orderId) => Set(orderId, OrderState.Paid);

    public void Cancel(string orderId) => Set(orderId, OrderState.Cancelled);

    public Task<IReadOnlyList<WebProduct>> GetProductsAsync(string uid, string platform, CancellationToken late) =>
        Answer<IReadOnlyList<WebProduct>>(() => [.. Products.Select(product => new WebProduct(product.Key, product.Value, "USD"))]);

    public Task<WebCheckout> StartAsync(string uid, string productId, string language, CancellationToken late) => Answer(() =>
    {
        // Ids count up from "1". They are numbers because TransactionRuStoreStartCommand parses
        // the id as one.
        string id = (_orders.Count + 1).ToString(CultureInfo.InvariantCulture);
        _orders[id] = (uid, new StoreOrder(OrderState.Open, id, productId));
        LastOrder = id;
        return new WebCheckout(id, new Uri("https://pay.example/" + id));
    });

    /// <summary>
    /// An unknown order and one begun by another player get the same answer, Refused.
    /// </summary>
    public Task<StoreOrder> VerifyAsync(OrderClaim claim, CancellationToken late) => Answer(() =>
        _orders.TryGetValue(claim.OrderId, out var known) && known.Uid == claim.Uid
            ? known.Order
            : new StoreOrder(OrderState.Refused, claim.OrderId, claim.ProductId));

    /// <summary>
    /// Takes a function so that nothing runs while the store is away: a failed StartAsync leaves no
    /// order behind. StoreOrders.AskAsync turns the exception into null.
    /// </summary>
    private Task<T> Answer<T>(Func<T> answer) => IsAway ? Task.FromException<T>(new IOException("It is away.")) : Task.FromResult(answer());

    /// <summary>
    /// The order must have been started, since reading an unknown id throws.
    /// </summary>
    private void Set(string orderId, OrderState state) =>
        _orders[orderId] = _orders[orderId] with { Order = _orders[orderId].Order with { State = state } };
}
