using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>The gold balance, which only the server changes, and the timers that come with it.</summary>
public sealed class ServerWalletsModel(ServerWalletsData data, World world)
{
    private readonly Dictionary<string, double> _serverTimers = [];
    private readonly HashSet<string> _paymentsUnderWay = [];
    private readonly HashSet<string> _interruptedSubjects = [.. data.OpenPayments.Values];

    public event Action? OnChange;

    public int GoldAmount => data.Gold;

    /// <summary>A purchase changed the wallets, so their state must be fetched again.</summary>
    public bool SyncStateRequired { get; private set; }

    public void UpdateGold(int newValue)
    {
        if (newValue == data.Gold)
            return;

        data.Gold = newValue;
        world.Player.DemandingSave.SetShopSave();
        OnChange?.Invoke();
    }

    /// <summary>
    /// A payment whose replies were all lost may have been charged. The next one for the same thing goes under its id, so the server
    /// charges one of the two.
    /// </summary>
    /// <returns>The id of the transaction to send.</returns>
    public string BeginPayment(string subject, string newTransactionId)
    {
        var id = data.OpenPayments.FirstOrDefault(open => open.Value == subject && !_paymentsUnderWay.Contains(open.Key)).Key
            ?? newTransactionId;
        data.OpenPayments[id] = subject;
        _paymentsUnderWay.Add(id);
        world.Player.DemandingSave.SetShopSave();
        return id;
    }

    /// <summary>Whether a payment for the thing went unanswered, and so may be paid for already.</summary>
    public bool HasOpenPayment(string subject) => data.OpenPayments.Any(open => open.Value == subject);

    /// <summary>Whether the last run left a payment for the thing unanswered. It says so only once.</summary>
    public bool TakeInterruptedPayment(string subject) => _interruptedSubjects.Remove(subject) && HasOpenPayment(subject);

    /// <summary>The caller delivers a confirmed one before the frame ends.</summary>
    public void EndPayment(string transactionId, bool isConfirmed)
    {
        _paymentsUnderWay.Remove(transactionId);
        if (isConfirmed && data.OpenPayments.Remove(transactionId))
            world.Player.DemandingSave.SetShopSave();
    }

    public void SetServerTimer(string timerId, double timerValue) => _serverTimers[timerId] = timerValue;

    public bool TryGetServerTimer(string timerId, out double timerValue) => _serverTimers.TryGetValue(timerId, out timerValue);

    public void CallSyncStateRequired() => SyncStateRequired = true;

    public void ResetSyncStateRequired() => SyncStateRequired = false;
}
