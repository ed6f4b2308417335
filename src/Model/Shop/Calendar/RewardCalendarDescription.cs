using System.Globalization;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The login calendar: numbered days, of which one can be claimed each calendar day.</summary>
public sealed class RewardCalendarDescription
{
    private readonly List<RewardCalendarDayDescription> _days;

    public RewardCalendarDescription(RawNode node)
    {
        FakeTimerDays = node.GetInt("fake_timer_days");
        ResetUtcHour = node.GetInt("reset_utc_hour");
        UnlockQuestId = node.GetId<QuestDescription>("unlock_quest_id");
        MinBpLevel = node.GetInt("min_bp_level");
        MaxBpLevel = node.GetInt("max_bp_level");
        var days = node.GetNode("days");
        _days = days.Keys
            .Select(day => new RewardCalendarDayDescription(int.Parse(day, CultureInfo.InvariantCulture), days.GetNode(day)))
            .ToList();
        var numbers = _days.Select(day => day.Day).Order();
        node.Require(numbers.SequenceEqual(Enumerable.Range(1, DaysCount)), "days", "must run from 1 without gaps");
    }

    /// <summary>The length of the countdown that the window shows. No reward is lost when it ends.</summary>
    public int FakeTimerDays { get; }

    /// <summary>When a new calendar day begins.</summary>
    public int ResetUtcHour { get; }

    public string UnlockQuestId { get; }

    public int MinBpLevel { get; }

    public int MaxBpLevel { get; }

    public int DaysCount => _days.Count;

    public IReadOnlyList<RewardCalendarDayDescription> GetDays() => _days;

    /// <summary>The VIP reward of the last day.</summary>
    public RewardCalendarRewardDescription? GetMainReward() => _days.MaxBy(day => day.Day)?.Vip;

    public void CacheDependencies(References references) => _days.ForEach(day => day.CacheDependencies(references));
}
