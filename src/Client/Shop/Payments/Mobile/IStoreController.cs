namespace Murvel.Client.Shop;

/// <summary>
/// The purchases of a mobile platform, as far as the game uses them. It may answer on any thread, late, or more than once. An answer of
/// null says that it failed.
/// </summary>
public interface IStoreController
{
    /// <summary>Hears what happens to orders; none: nobody does any more.</summary>
    void SetListener(IStoreControllerListener? listener);

    void Connect(Action<bool> onEnd);

    /// <summary>What the platform notes with the purchases that follow, to tell players of one device apart.</summary>
    void SetAccountId(string accountId);

    void FetchProducts(IReadOnlyList<PlatformProductDefinition> catalogue, Action<IReadOnlyList<PlatformProduct>?> onAnswer);

    void FetchPurchases(Action<PlatformOrders?> onAnswer);

    /// <summary>The listener hears the outcome.</summary>
    void PurchaseProduct(string productId);

    /// <summary>The same for a subscription that takes the place of another one, for its full price.</summary>
    void UpgradeSubscription(PlatformOrder current, string productId);

    /// <summary>Uses up what was bought. An order that isn't confirmed is reported again at every start.</summary>
    void ConfirmPurchase(PlatformOrder order);

    /// <summary>Reports all purchases again.</summary>
    void RestoreTransactions(Action<(bool Success, string Error)> onEnd);

    /// <summary>For each subscription that begins with a cheaper period a JSON text; none where the platform tells it elsewhere.</summary>
    IReadOnlyDictionary<string, string>? GetIntroductoryPrices();
}

public interface IStoreControllerListener
{
    void OnStoreDisconnected(string error);

    /// <summary>It is paid, and waits for the game.</summary>
    void OnPurchasePending(PlatformOrder order);

    void OnPurchaseConfirmed(PlatformOrder order);

    /// <summary>It will be paid outside the game.</summary>
    void OnPurchaseDeferred(PlatformOrder order);

    void OnPurchaseFailed(string? productId, BrkStorePurchaseFailureReason reason, string details);
}

public sealed record PlatformProductDefinition(string Id, BrkStoreProductType Type);

public sealed record PlatformProduct(PlatformProductDefinition Definition, string PriceText, string IsoCurrencyCode, decimal Price, bool IsAvailable);

/// <summary>The player's orders, by how far they are.</summary>
public sealed record PlatformOrders(
    IReadOnlyList<PlatformOrder> Confirmed, IReadOnlyList<PlatformOrder> Pending, IReadOnlyList<PlatformOrder> Deferred)
{
    public static PlatformOrders None { get; } = new([], [], []);

    public PlatformOrder? Find(string productId) => Confirmed.Concat(Pending).Concat(Deferred).FirstOrDefault(order => order.ProductId == productId);
}

/// <param name="ProductId">None for an order without a product.</param>
/// <param name="Receipt">A JSON object, whose "Payload" the game's server verifies.</param>
/// <param name="SignedTransaction">What the server verifies in its place, where the platform signs each purchase.</param>
/// <param name="OriginalTransactionId">The purchase that a renewed or restored one began with, where the platform tells it.</param>
public sealed record PlatformOrder(
    string? ProductId,
    string TransactionId,
    string Receipt,
    string? SignedTransaction = null,
    string? OriginalTransactionId = null,
    PlatformSubscription? Subscription = null)
{
    /// <summary>It is the same order, reported again.</summary>
    public bool IsSame(PlatformOrder other) => TransactionId.Length > 0 && TransactionId == other.TransactionId;
}

/// <summary>What the platform tells of a subscription. An answer of null says that it can't tell.</summary>
public sealed record PlatformSubscription(
    bool? IsSubscribed,
    bool? IsExpired,
    DateTime ExpireDate,
    bool? IsCancelled = null,
    bool? IsFreeTrial = null,
    bool? IsAutoRenewing = null,
    string IntroductoryPrice = "",
    TimeSpan Period = default)
{
    public bool IsActive => IsExpired == false;
}
