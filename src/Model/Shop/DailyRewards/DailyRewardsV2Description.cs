/*
 * Reads a new calendar from its node: its texts, its length type, the requirement that admits a
 * player and the rewards by day. Construction rejects a calendar without a requirement, with one
 * exception, so such a mistake in the data shows while loading and not when a player is matched.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

public enum DailyRewardsCalendarType
{
    Days_14,
    Days_28,
}

/// <summary>One of the new calendars, of which a player gets the first whose requirement holds.</summary>
public sealed class DailyRewardsV2Description : Description
{
    /// <summary>
    /// The one calendar that may lack a requirement. Without one, the search in
    /// DailyRewardSystemModel does not pick it, since it wants a check that returns true.
    /// </summary>
    private const string NoviceId = "novice_daily_rewards";

    public DailyRewardsV2Description(string id, RawNode node, References references) : base(id)
    {
        Name = node.GetTerm("name");
        NameLabel = node.GetTerm("name_label");
        Type = node.GetEnum<DailyRewardsCalendarType>("type");
        StartRequirementOrNull = references.Requirements.GetOptional(node, "start_requirement")?.Requirement;
        if (StartRequirementOrNull is null && id != NoviceId)
            throw new ArgumentNullException($"Need 'start_requirement' for daily rewards config '{id}'");
        // The position in the list makes the day: index 2, the third entry, becomes day 3.
        // Reordering the entries therefore changes what players in mid-calendar see next.
        DailyRewards =
            node.GetNodeList("rewards").Index().ToDictionary(day => day.Index + 1, day => new DailyRewardV2Description(day.Item));
    }

    public string Name { get; }
    public string NameLabel { get; }
    public DailyRewardsCalendarType Type { get; }
    public IRequirement? StartRequirementOrNull { get; }

    /// <summary>By day, from 1.</summary>
    public IReadOnlyDictionary<int, DailyRewardV2Description> DailyRewards { get; }
}

/// <summary>How a new calendar shows one day.</summary>
public sealed class DailyRewardV2Description(RawNode node)
{
    public string Icon { get; } = node.GetAddress("icon");
    public string AmountText { get; } = node.GetString("amount_text");
    public string Name { get; } = node.GetTerm("name");
    public string Description { get; } = node.GetTerm("description");
}
