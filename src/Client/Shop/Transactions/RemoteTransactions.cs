using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>The purchases that the server holds for the player, and how many there have been.</summary>
public sealed class RemoteTransactions
{
    private readonly TransactionsCounter _counter;
    private readonly int _initCount;

    /// <summary>The server lists a purchase until it has the save with it.</summary>
    private readonly HashSet<string> _usedDeliveries = [];

    private List<RemoteTransaction> _unusedTransactions = [];
    private Queue<string> _tracked = [];
    private int _usedCount;

    public RemoteTransactions(RawNode reply, TransactionsCounter counter)
    {
        (_counter, _initCount) = (counter, reply.GetInt("used_transactions_count"));
        SetRemoteState(reply);
    }

    public int Count => _initCount + _usedCount;

    public int UnusedTransactionsCount => _unusedTransactions.Count;

    public void SetRemoteState(RawNode reply)
    {
        var products = reply.TryGetNode("unused_transactions") ?? [];
        _unusedTransactions =
        [
            .. products.Keys
                .SelectMany(id => products.GetObjectList(id).Select(unit => new RemoteTransaction(id, unit as string)))
                .Where(unused => unused.DeliveryId is null || !_usedDeliveries.Contains(unused.DeliveryId)),
        ];
        _unusedTransactions.ForEach(unused => GameLog.Info("id add transaction " + unused.Id));
        _tracked = new(_unusedTransactions.Select(unused => unused.Id));
    }

    public List<RemoteTransaction> TransactionalUseAll()
    {
        (var used, _unusedTransactions) = (_unusedTransactions, []);
        _usedDeliveries.UnionWith(used.Select(transaction => transaction.DeliveryId).OfType<string>());
        _usedCount += used.Count;
        return used;
    }

    public void IncrementWebShopUsedTransactionsCount()
    {
        _usedCount++;
        StoreCounterInPlayerPrefs();
    }

    public void StoreCounterInPlayerPrefs() => _counter.StoreTransactionsCountAtDeviceAccountLevel(Count);

    /// <summary>The products that were bought while the game was closed, for analytics to take.</summary>
    public Queue<string> AcquireTrackUnusedTransactionsOnAppStartForXsolla()
    {
        if (_tracked.Count > 0)
            GameLog.Info($"Get saved unused transaction '{_tracked.Count}' count");
        return _tracked;
    }
}

/// <summary>One purchase of a product.</summary>
/// <param name="DeliveryId">The receipt that the save keeps; none from a server that lists each purchase only once.</param>
public sealed record RemoteTransaction(string Id, string? DeliveryId);
