/*
 * Tracks one rung of a top-up offer, from the total earned to the granted reward. State and
 * progress are worked out from a cached total, _earned, and from the claimed orders in the offer's
 * data, which the rungs share. Recalculate refreshes the cache and raises the events; Claim relies
 * on that cache, so new earnings count only after Recalculate.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

public enum TopUpItemState
{
    Closed,
    Available,
    Claimed,
}

/// <summary>How near the player is to one reward of a top-up offer, as of the last recalculation.</summary>
public sealed class TopUpOfferItemModel(TopUpOfferItemDescription description, TopUpOfferData data, Func<int> getEarned, World world)
{
    private const string AnalyticsSource = "top_up_offer";

    private int _earned = getEarned();

    public event Action<TopUpOfferItemModel>? OnStateChanged;
    public event Action<TopUpOfferItemModel, float>? OnProgressChanged;

    public int Order => description.Order;
    public IReward Reward => description.Reward;
    public int MinThreshold => description.MinThreshold;
    public int MaxThreshold => description.MaxThreshold;
    public float Progress => CalculateProgress(_earned);

    /// <summary>
    /// Claimed is tested first, so a rung stays claimed whatever the total. The Order must be
    /// unique in the offer, or claiming one rung would mark its twin.
    /// </summary>
    public TopUpItemState State =>
        data.ClaimedRewards.Contains(Order)
            ? TopUpItemState.Claimed
            : _earned >= MaxThreshold
            ? TopUpItemState.Available
            : TopUpItemState.Closed;

    /// <summary>From 0 to 1; with equal thresholds it is either.</summary>
    public float CalculateProgress(int amount) =>
        amount >= MaxThreshold ? 1 : amount <= MinThreshold ? 0 : (float)(amount - MinThreshold) / (MaxThreshold - MinThreshold);

    public void Recalculate()
    {
        // The values before the refresh are kept for comparison. With thresholds 100 and 300,
        // going from 150 to 200 moves progress from 0.25 to 0.5 and raises only OnProgressChanged;
        // a fall raises no progress event.
        var (state, progress) = (State, Progress);
        if (state == TopUpItemState.Claimed)
            return;
        _earned = getEarned();
        if (State != state)
            OnStateChanged?.Invoke(this);
        if (Progress > progress)
            OnProgressChanged?.Invoke(this, Progress);
    }

    public void Claim()
    {
        if (State != TopUpItemState.Available)
            return;
        // Marked before the award, so that a second Claim made while the reward is being given
        // returns at the check above.
        data.ClaimedRewards.Add(Order);
        var fields = new Dictionary<string, string> { ["wave"] = Order.ToStringLookup() };
        world.Providers.Analytics.SendResourceGainedCustom(Reward.Award(world.Player, world), AnalyticsSource, AnalyticsSource, fields);
        OnStateChanged?.Invoke(this);
    }
}
