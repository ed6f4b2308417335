/*
 * Collects what a battle pass owes, in one or two stages. Without server rewards, Collect finishes
 * before it returns. Otherwise it asks the server for a previewed list, asks again if more has
 * become due meanwhile, and only then collects everything locally into Rewards. Every outcome goes
 * through End, which fixes Status and calls back. An instance serves for one collection.
 */
using Murvel.Client.Core;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>One collection of all that a pass owes. Gold and VIP days are the server's to give, so it is asked first.</summary>
public sealed class BattlepassCollectRewardsProcess(BattlepassModel battlepass, GameManager manager)
{
    /// <summary>Seconds until the player sees that the game waits.</summary>
    private const float WaitNoticeDelay = 2;

    private Action<bool, BattlepassCollectRewardsProcess>? _onComplete;

    public enum Result
    {
        /// <summary>
        /// Still running, or not yet started. BattlepassCyclicLifetimeController waits until no
        /// process has this status.
        /// </summary>
        None,
        Canceled,
        Completed,
        Failure,
    }

    public Result Status { get; private set; }

    /// <summary>
    /// Filled only by the local collection, so it stays empty after a failure or a cancellation.
    /// </summary>
    public List<BattlepassReward> Rewards { get; } = [];

    public BattlepassModel Battlepass => battlepass;

    /// <summary>
    /// The key under which the wait is registered; both answers of the server have to remove it
    /// again.
    /// </summary>
    private object UseCase => manager.IngameMaintenance.UseCases.BattlepassCollectRewards;

    /// <param name="onComplete">Called once, with whether it succeeded; at once if the server has no part in it.</param>
    public void Collect(Action<bool, BattlepassCollectRewardsProcess> onComplete)
    {
        _onComplete = onComplete;
        if (!battlepass.Levels.HasServerRewardsAvailableToCollect())
        {
            CollectClientRewards();
            return;
        }

        manager.IngameMaintenance.AddActionInProgress(UseCase, WaitNoticeDelay);
        manager.DeferredCall(0, CollectServerRewards);
    }

    public void Cancel() => End(Result.Canceled);

    private void CollectClientRewards()
    {
        battlepass.Levels.CollectRewards(Rewards, onlyServerRewards: false, preview: false);
        End(Result.Completed);
    }

    private void CollectServerRewards()
    {
        var claimed = FindServerRewards();
        manager.GoldShopManager.ServerWallets.RequestGetBattlepassLevelReward(
            claimed, () => OnServerRewardSuccess(claimed), OnServerRewardFail);
    }

    private List<BattlepassReward> FindServerRewards()
    {
        List<BattlepassReward> owed = [];
        battlepass.Levels.CollectRewards(owed, onlyServerRewards: true, preview: true);
        return owed;
    }

    private void OnServerRewardSuccess(List<BattlepassReward> claimed)
    {
        // Another level was reached meanwhile. The server grants nothing twice.
        if (Status == Result.None && FindServerRewards().Count > claimed.Count)
        {
            // Asks for the whole new list, not just the difference: with 2 claimed and 3 now owed,
            // all 3 are sent. Returning here leaves the analytics to the last answer, so no reward
            // is reported twice, and keeps the wait registered.
            CollectServerRewards();
            return;
        }

        foreach (var claim in claimed)
        {
            var reward = claim.GetDescriptionOrNull()?.Reward;
            if (reward is { HasGold: true })
                manager.AnalyticsManager.SendResourceGainedFromBattlepassHard(
                    "gold", reward.GoldAmount, claim.BattlepassId, claim.BattlepassLevel);
            if (reward is { VipDays: >= 1 })
                manager.AnalyticsManager.SendResourceGainedFromBattlepassHard(
                    "vip", reward.VipDays, claim.BattlepassId, claim.BattlepassLevel);
        }

        // After a cancellation the server's grants are still reported above, but nothing is
        // collected locally.
        if (Status == Result.None)
            CollectClientRewards();
        manager.IngameMaintenance.RemoveActionInProgress(UseCase);
    }

    private void OnServerRewardFail()
    {
        manager.IngameMaintenance.RemoveActionInProgress(UseCase);
        End(Result.Failure);
    }

    private void End(Result result)
    {
        // The first result stands. A Cancel after completion, or an answer after Cancel, changes
        // nothing and calls nobody.
        if (Status != Result.None)
            return;

        Status = result;
        _onComplete?.Invoke(result == Result.Completed, this);
    }
}
