/*
 * Keeps the player's subscription states as the server reports them and sends new purchases for
 * checking. LoadStates empties the states and fetches them again; EnqueueSubscriptionPurchase
 * queues a purchase, SendFirst posts the head of the queue, and OnPayReply either retries it or
 * removes it and sends the next. Both kinds of reply pass through ReceiveStates, which stores the
 * states and sets a timer for the earliest end, and that timer calls LoadStates.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>
/// The server's view of the player's subscriptions, for one game. It is loaded again when the first of them runs out. Purchases go to
/// the server one at a time.
/// </summary>
public sealed class ServerSubscriptionManager(ServerLine line)
{
    public const string BadOrderResult = "bad_order";

    /// <summary>
    /// The head stays in the queue while it is being sent or waits for a retry, so a count of one
    /// right after adding means that nothing else was under way.
    /// </summary>
    private readonly Queue<(StoreProductState Request, Action<string> Callback)> _requestQueue = [];
    /// <summary>
    /// The delay before a retry; it moves on a stage after each failure and is reset once a
    /// purchase gets a result.
    /// </summary>
    private readonly ProgressiveTimeOut _progressiveTimeOut = ProgressiveTimeOut.Create();

    /// <summary>Counts the changes of the states, so that only the wait that began after the last one counts.</summary>
    private int _watch;

    public SubscriptionStatesModel States { get; } = new();

    /// <summary>Other stores sell no subscriptions.</summary>
    public bool IsAvailableOnPlatform => Store is TypeSocial.GameCenter or TypeSocial.GPGS or TypeSocial.Macos;

    public bool IsTrialAvailable { get; private set; }

    /// <summary>False while the states are loaded, and while a purchase is sent.</summary>
    public bool IsStatesSync { get; private set; }

    private TypeSocial Store => line.Manager.Settings.ConfiguredSocialType;

    private double Now => line.Manager.TsNow.Now;

    public bool IsTrialSupportedByPlatform() => Store == TypeSocial.GPGS;

    /// <summary>The store takes a subscription back unless the game confirms it.</summary>
    public bool ShouldCheckAcknowledge() => Store is TypeSocial.GPGS or TypeSocial.Local;

    /// <param name="value">Whether the player may still try a subscription; it counts only where the store knows trials.</param>
    public void SetTrialAvailable(bool value) => IsTrialAvailable = value && IsTrialSupportedByPlatform();

    public SubscriptionState? GetState(string productId) => States.GetState(productId);

    public IEnumerable<SubscriptionState> GetStates() => States.GetStates();

    /// <summary>
    /// A product without a state gives null here, and comparing null with a number is false. The
    /// end moment itself still counts as active.
    /// </summary>
    public bool HasActiveSubscriptionState(string productId) => GetState(productId)?.EndTs >= Now;

    /// <summary>After a failure the player has no subscription until the next load.</summary>
    public void LoadStates(Action? onSyncComplete)
    {
        IsStatesSync = false;
        // Emptied before the request goes out, so old states don't outlive a failed load.
        States.Clear();
        if (!IsAvailableOnPlatform)
        {
            onSyncComplete?.Invoke();
            return;
        }

        foreach (var id in line.Manager.References?.GetShopV2Subscriptions() ?? [])
            line.Manager.PaymentsManager.GetStore()?.LogSubscription(id);
        line.Post(line.Urls.PaymentUrl, CommandType.subscriptions_get, null, (arrived, reply) =>
        {
            if (arrived && reply.IsAccepted())
            {
                // The server tells whether there was ever a subscription, so the value is turned
                // round: true means no trial.
                SetTrialAvailable(!reply.GetBool("had_any_subscriptions"));
                ReceiveStates(() => reply.GetNodeList("subscriptions"), "subscriptions node", reply);
            }
            else
            {
                line.Log.Error("[Subscription Server] get subscriptions error:" + reply.Text("error"));
            }

            // Set after a failure too, and before the callback, so that the callback finds the
            // load finished.
            IsStatesSync = true;
            onSyncComplete?.Invoke();
        }, log: true);
    }

    /// <param name="callback">Gets the server's result.</param>
    public void EnqueueSubscriptionPurchase(StoreProductState request, Action<string> callback)
    {
        // Here and in the next check the refusal reaches the callback before this method returns,
        // and nothing is queued.
        if (!IsAvailableOnPlatform)
        {
            callback(BadOrderResult);
            return;
        }

        if (!IsSubscriptionProductActive(request) || HasActiveSubscriptionState(request.ProductId))
        {
            line.Log.Info("[Subscriptions] subscription product not active or manager has active state (history data handled)");
            callback(BadOrderResult);
            return;
        }

        IsStatesSync = false;
        _requestQueue.Enqueue((request, callback));
        // A second purchase added while the first is under way makes the count 2 and only waits;
        // OnPayReply sends it later.
        if (_requestQueue.Count == 1)
            SendFirst();
    }

    private static bool IsApple(StoreProductState request) => request.Store.StoreType == BrkStoreType.AppleAppStore;

    /// <summary>The App Store names the purchase that a subscription began with; elsewhere the receipt counts.</summary>
    private static bool IsSubscriptionProductActive(StoreProductState request) =>
        request.PurchasingProduct is { Type: BrkStoreProductType.Subscription } product
        && (IsApple(request) ? product.Purchase is { AppleOriginalTransactionID.Length: > 0 } : product.HasReceipt);

    private void SendFirst()
    {
        // Peek rather than Dequeue, so that a retry sends the same purchase again.
        var request = _requestQueue.Peek().Request;
        line.Log.Info($"SubscriptionManager: SendPayment {request.ProductId}/{request.OrderId}.{request.AnalyticsContext?.PackContent}");
        var pack = line.Manager.References?.ShopV2Packs.GetValueOrDefault(request.AnalyticsContext?.PackId ?? string.Empty);
        var fields = new Dictionary<string, string?>
        {
            ["item"] = request.ProductId,
            ["order"] = request.OrderId,
            ["payload"] = request.Payload,
            ["request_revision"] = line.Revision,
        };
        if (request.AnalyticsContext?.PackContent is { Length: > 0 } content)
            fields["intent"] = content;
        if (pack?.ServerPayItem is { } payItem)
            fields["pay_item_id"] = payItem.Id;
        // Ties a renewal or restored purchase to the one it began with; left out when the store
        // gave no such id.
        if (IsApple(request) && request.PurchasingProduct?.Purchase?.AppleOriginalTransactionID is { Length: > 0 } original)
            fields["apple_original_transaction_id"] = original;
        var command = IsApple(request) ? CommandType.subscription_pay_ios : CommandType.subscription_pay_gpgs;
        line.Post(line.Urls.PaymentUrl, command, fields, OnPayReply, log: true);
    }

    private void OnPayReply(bool arrived, RawNode reply)
    {
        line.Log.Info("[Subscription Server] got server response: " + JSONUtil.ToJsonText(reply, minify: true));
        // No arrival and a reply without a readable status are treated alike: the purchase stays
        // at the head and is sent again later. No number of attempts ends this.
        if ((arrived ? line.Manager.TransactionManager.ReadStatus(reply) : null) is not { } result)
        {
            line.Log.Info("[Subscription Server] " + (arrived ? reply.Text("result") : reply.Text("error")));
            // The current delay is used before the stage moves on, so the first retry waits the
            // first stage's time.
            line.Later(_progressiveTimeOut.CurrentTimeOut, SendFirst);
            _progressiveTimeOut.SetNextTimeoutStage();
            return;
        }

        line.Log.Info("[Subscription Server] handle server response");
        if (reply.ContainsKey("subscription_state"))
        {
            ReceiveStates(() => [reply.GetNode("subscription_state")], "subscription state", reply);
            // Having just bought a subscription, the player can't try one any more.
            SetTrialAvailable(false);
        }

        _progressiveTimeOut.Reset();
        // The finished purchase leaves the queue before the count is read and the next is sent;
        // otherwise SendFirst would post it again. Its callback runs last, when the queue and
        // IsStatesSync are up to date.
        var callback = _requestQueue.Dequeue().Callback;
        IsStatesSync = _requestQueue.Count == 0;
        if (!IsStatesSync)
            SendFirst();
        line.Log.Info("[Subscriptions] subscription product purchase finished with result " + result);
        callback(result);
    }

    private void ReceiveStates(Func<List<RawNode>> read, string source, RawNode reply)
    {
        try
        {
            // The nodes are read inside the try, which is why callers pass a function rather than
            // a list. They are parsed one by one: if the second of three fails, the first is kept
            // and the third isn't reached.
            foreach (var state in read().Select(node => new SubscriptionState(node)))
                States.SetSubscriptionState(state.ProductId, state);
        }
        catch (Exception e) // A reply may hold anything; what was read before it stays.
        {
            line.Log.Error($"[Subscription Server] subscription parse exception, {source}:{JSONUtil.ToJsonText(reply, minify: true)},ex:{e},");
        }

        line.Log.Info($"[Subscriptions] states received, active states count:{States.Count}");
        var watch = ++_watch;
        // States that have already ended are skipped, as they would ask for a reload at once. With
        // none left running, no timer is set.
        if (GetStates().Where(state => state.EndTs > Now).MinBy(state => state.EndTs) is not { } first)
            return;

        // With ends at 1000 and 1500 and the time now 400, the reload comes after 600.
        line.Later((float)(first.EndTs - Now), () =>
        {
            // If states were received again meanwhile, that call set its own timer and this one
            // does nothing.
            if (watch == _watch)
                LoadStates(null);
        });
    }
}
