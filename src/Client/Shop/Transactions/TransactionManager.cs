using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>
/// Brings purchases into the game, in rounds: send a payment if there is one, fetch what the server holds, take it, apply it.
/// The first round, without a payment, gets what was bought while the game was closed.
/// </summary>
public sealed partial class TransactionManager(ServerLine line, VipsManager vips)
{
    /// <summary>Seconds.</summary>
    private const float RetryDelay = 5;

    private static readonly RetryRule Patiently = new(Tries: 11, RetryDelay);

    private readonly Queue<TransactionRequest> _requestQueue = [];
    private RemoteTransactions? _remote;
    private Action<RemoteTransactions>? _onRemote;

    /// <summary>Also before the first round.</summary>
    private bool _isBusy = true;

    /// <summary>A round has ended, with or without purchases.</summary>
    public event Action? OnTransactionsUse;

    private World World => line.Manager.World!;

    /// <summary>Starts the first round and asks for gifts, once the game is created.</summary>
    public void ResetAndRequire()
    {
        Fetch();
        FetchCompensations();
    }

    public void EnqueuePayment(TransactionRequest payment)
    {
        _requestQueue.Enqueue(payment);
        if (!_isBusy)
            StartNextRound();
    }

    public void WaitForGetRemoteTransactionsIfNeeded(Action<RemoteTransactions> callback)
    {
        if (_remote is null)
            _onRemote += callback;
        else
            callback(_remote);
    }

    public void IncrementWebShopUsedTransactionsCount() => _remote?.IncrementWebShopUsedTransactionsCount();

    private void StartNextRound()
    {
        _isBusy = _requestQueue.TryDequeue(out var payment);
        if (payment is not null)
            SendPayment(payment);
    }

    /// <summary>The player has paid, so it is sent until the server gives a verdict.</summary>
    private void SendPayment(TransactionRequest payment)
    {
        line.Log.Info($"TransactionManager: SendPayment {payment.ProductId}/{payment.OrderId}. {payment.PackContent}. {payment.PackId}");
        var fields =
            new Dictionary<string, string?> { ["payload"] = payment.Payload, ["item"] = payment.ProductId, ["order"] = payment.OrderId };
        if (!string.IsNullOrEmpty(payment.PackContent))
            fields["intent"] = payment.PackContent;
        if (World.References.ShopV2Packs.GetValueOrDefault(payment.PackId ?? string.Empty)?.ServerPayItem is { } payItem)
            fields["pay_item_id"] = payItem.Id;

        line.Post(line.Urls.PaymentUrl, payment.Command, fields, (arrived, reply) =>
        {
            if ((arrived ? ReadStatus(reply) : null) is not { } status)
            {
                line.Later(RetryDelay, () => SendPayment(payment));
                return;
            }

            Fetch();
            payment.Callback(status);
        }, log: true);
    }

    /// <summary>Null if the payment is to be sent again.</summary>
    internal string? ReadStatus(RawNode reply) => (reply.Text("result"), reply.Text("error")) switch
    {
        ("try again", _) => line.Manager.ApplicationFocus ? "error" : null, // Who isn't here may be paying. The store must not use it up.
        (_, "missing") => "missing",
        ("", "internal error" or "too slow" or "too many requests" or "broken request") => null,
        (_, "error") or ("", _) => "error",
        var (result, _) => result.ToLowerInvariant(),
    };

    /// <summary>A round that is given up loses nothing: the server offers the same to the next one.</summary>
    private void Fetch() => line.Insist(line.Urls.PaymentUrl, CommandType.transactions_unused_get, null, Patiently, reply =>
    {
        if (reply is null)
        {
            StartNextRound();
            return;
        }

        _remote?.SetRemoteState(reply);
        _remote ??= new RemoteTransactions(reply, new TransactionsCounter(line.Manager));
        (var waiting, _onRemote) = (_onRemote, null);
        waiting?.Invoke(_remote);
        Use(_remote);
    }, log: true);

    private void Use(RemoteTransactions remote)
    {
        if (remote.UnusedTransactionsCount == 0)
        {
            Complete(remote);
            return;
        }

        line.Insist(line.Urls.PaymentUrl, CommandType.transactions_use, new() { ["request_revision"] = line.Revision }, Patiently, reply =>
        {
            if (reply is null)
                StartNextRound();
            else
                Complete(remote);
        }, log: true);
    }

    private void Complete(RemoteTransactions remote)
    {
        StartNextRound();
        var (player, shop) = (World.Player, World.Player.ShopV2Model);
        foreach (var (id, deliveryId) in remote.TransactionalUseAll())
        {
            var isPreregister = id == World.Preregister.Description.TransactionId;
            if (deliveryId is not null && !isPreregister && !shop.KnowsTransaction(id))
            {
                line.Log.Error($"TransactionManager: nothing is sold for {id}"); // Without a receipt the server offers it to the next version.
                continue;
            }

            if (deliveryId is not null && !player.Deliveries.TryAdd(deliveryId))
                continue;

            player.DemandingSave.SetShopSave();
            if (isPreregister)
            {
                World.Preregister.ApplyGrant();
                continue;
            }

            var (pack, building) = (shop.GetPackIdForTransaction(id), shop.GetBuildingInfoForTransaction(id, out var isUpgrade));
            line.Log.Info($"TransactionManager: {id} pays for pack:\"{pack}\" building:\"{building}\" upgrade:{isUpgrade}");
            shop.ApplyTransaction(id);
        }

        remote.StoreCounterInPlayerPrefs();
        OnTransactionsUse?.Invoke();
    }
}
