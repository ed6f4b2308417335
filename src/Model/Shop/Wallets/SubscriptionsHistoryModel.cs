/*
 * Keeps a list of states per store subscription in the saved data, newest last. AddSubscription
 * compares a store's report with the last state and, if it is news, appends one with the status
 * from GetStatus. The other instance methods look at the last state only, so the reported mark
 * belongs to that state and not to the subscription.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The states that each store subscription of the player went through.</summary>
public sealed class SubscriptionsHistoryModel(SubscriptionsData data)
{
    public static SubscriptionHistoryStatus GetStatus(
        SubscriptionHistoryStateData? lastState, BrkSubscriptionInfo subscriptionInfo, bool isUpgrade)
    {
        // The order ranks the cases: an upgrade wins over expiry, and a report that is both
        // expired and inactive counts as Expired, not Canceled.
        if (isUpgrade)
            return SubscriptionHistoryStatus.Upgraded;
        if (subscriptionInfo.IsExpired)
            return SubscriptionHistoryStatus.Expired;
        if (!subscriptionInfo.IsActive)
            return SubscriptionHistoryStatus.Canceled;
        // No earlier state gives null here and counts as Bought, as does a return after Expired or
        // Canceled. After Bought or Renewed the result is Renewed.
        return (SubscriptionHistoryStatus?)lastState?.Status is null or SubscriptionHistoryStatus.Expired
            or SubscriptionHistoryStatus.Canceled
            ? SubscriptionHistoryStatus.Bought
            : SubscriptionHistoryStatus.Renewed;
    }

    /// <summary>Stores report the same state again and again: only a later expiry under a new transaction is recorded.</summary>
    public void AddSubscription(
        string subscriptionId, string? transactionId, BrkSubscriptionInfo subscriptionInfo, bool isUpgrade, string? upgradedFromProductId)
    {
        var states = data.Subscriptions.GetOrCreate(subscriptionId).States;
        var last = states.LastOrDefault();
        var expTs = subscriptionInfo.ExpireDate.ToTimestamp();
        // With a last ExpTs of 1000, a report needs at least 1001 and a different transaction id
        // to be added.
        if (transactionId == last?.TransactionId || (last is not null && expTs - last.ExpTs < 1))
            return;

        states.Add(new SubscriptionHistoryStateData
        {
            TransactionId = transactionId,
            ExpTs = expTs,
            Status = (int)GetStatus(last, subscriptionInfo, isUpgrade),
            UpgradedFromProductId = upgradedFromProductId,
        });
    }

    /// <summary>Whether analytics has been told of the last state.</summary>
    public bool IsReported(string subscriptionId) => GetLastState(subscriptionId) is { IsReported: true };

    /// <summary>
    /// Does nothing for a subscription without states.
    /// </summary>
    public void SetReported(string subscriptionId) => GetLastState(subscriptionId)?.IsReported = true;

    public SubscriptionHistoryStatus GetLastSubscriptionStatus(string subscriptionId) =>
        (SubscriptionHistoryStatus?)GetLastState(subscriptionId)?.Status ?? SubscriptionHistoryStatus.None;

    private SubscriptionHistoryStateData? GetLastState(string subscriptionId) =>
        data.Subscriptions.GetValueOrDefault(subscriptionId)?.States.LastOrDefault();
}
