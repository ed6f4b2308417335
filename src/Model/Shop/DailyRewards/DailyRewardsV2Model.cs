/*
 * Offers the days of one reward cycle and hands out the first that can be taken. The constructor
 * builds a DailyRewardV2 for each described day, and they share the saved data passed in.
 * ShowDialogIfHasAvailableReward takes a reward and raises OnShow; ShowDialog raises it without
 * taking anything.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>A cycle of a new calendar.</summary>
public sealed class DailyRewardsV2Model
{
    private readonly DailyRewardsData _data;

    public DailyRewardsV2Model(DailyRewardsV2Description description, DailyRewardsData data, World world)
    {
        _data = data;
        Description = description;
        // Building the model already writes to the saved data.
        data.LastActiveDailyRewardsId = description.Id;
        DailyRewards = description.DailyRewards.ToDictionary(day => day.Key, day => new DailyRewardV2(day.Key, data, day.Value, world));
    }

    /// <summary>With the day that was just taken and its reward; -1 and null if the player only looks.</summary>
    public event Action<DailyRewardsV2Model, int, IRewardInfo?>? OnShow;

    public DailyRewardsV2Description Description { get; }

    /// <summary>By day, from 1.</summary>
    public IReadOnlyDictionary<int, DailyRewardV2> DailyRewards { get; }

    public (bool IsAvailable, int Day, DailyRewardV2? Reward) HasAvailableReward() =>
        DailyRewards.Values.FirstOrDefault(day => day.CanTakeReward()) is { } reward ? (true, reward.Day, reward) : (false, 0, null);

    /// <summary>
    /// Taking the last day isn't enough: of 7 days, with day 7 taken, the cycle ends once a day has
    /// passed since.
    /// </summary>
    public bool IsEnded(double now) =>
        _data.LastRewardDay >= DailyRewards.Count && DailyRewardSystemModel.GetDaysSince(now, _data.LastRewardTs, _data.LocalOffset) >= 1;

    public bool ShowDialogIfHasAvailableReward()
    {
        if (HasAvailableReward().Reward is not { } reward)
            return false;
        GameLog.Info($"Found available rewards for day '{reward.Day}', give it");
        // If taking fails, the dialog still shows, with the day but no reward.
        var info = reward.TakeReward() ? reward.GetRewardInfo() : null;
        OnShow?.Invoke(this, reward.Day, info);
        return true;
    }

    public void ShowDialog() => OnShow?.Invoke(this, -1, null);
}
