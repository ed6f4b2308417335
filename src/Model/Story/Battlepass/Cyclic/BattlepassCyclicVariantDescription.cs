/*
 * Reads one season and checks it while loading, so that a season at odds with its references
 * throws then and not during play. The constructor turns the two date nodes into timestamps, links
 * the pass, the user group and the rewards, and collects a task preset for each cyclic category.
 * Afterwards IsActivePeriod tells whether a moment falls in the season, and FindTier leads from a
 * category and a tier to the tasks on offer.
 */
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>One season of a cyclic pass: its dates, who may take part, its rewards and the tasks it draws from.</summary>
public sealed class BattlepassCyclicVariantDescription : Description
{
    public BattlepassCyclicVariantDescription(string id, RawNode node, References references)
        : base(id)
    {
        // The passes, user groups, level rewards, task groups and categories must be loaded before
        // the variants, and the variants before the cyclic passes, which collect theirs by
        // BattlepassId.
        Battlepass = references.Battlepasses[node.GetString("battlepass_id")];
        var (start, end) = (node.GetNode("start"), node.GetNode("end"));
        StartTs = GetTsFromNode(start);
        EndTs = GetTsFromNode(end);
        // Equal times get through, but such a season is never active, because its end is excluded.
        if (EndTs < StartTs)
        {
            throw new ArgumentException(
                $"Battlepass '{id}' invalid argument time range end < start "
                + $"[{JSONUtil.ToJsonText(start, minify: true)}, {JSONUtil.ToJsonText(end, minify: true)}]");
        }
        MinBpLevel = node.GetInt("min_bp_level");
        Seed = node.GetInt("seed");
        UserGroup = references.BattlepassUserGroups[node.GetString("user_group_id")];
        TriggerQuestSubjectId = node.GetId<QuestSubjectDescription>("trigger_quest_subject_id");
        LevelRewardsGroupId = node.GetString("level_rewards_group_id");
        var rewards = references.BattlepassLevelRewards[LevelRewardsGroupId];
        // The rewards must match the pass's levels, or a player could reach a level that has no
        // entry.
        if (!rewards.Covers(Battlepass))
            throw new ArgumentException($"Levels count != level rewards count for battlepass variant {id}");
        LevelRewards = rewards.Levels;
        foreach (string categoryId in BattlepassTaskCategoryDescription.CyclicIds)
        {
            var preset = references.BattlepassCyclicVariantTaskGroups[node.GetString(categoryId)];
            // A player may be given any tier of the user group, so a preset without one would
            // leave that player with no tasks.
            node.Require(UserGroup.UserGroupsByTier.Keys.All(preset.Tiers.ContainsKey), categoryId, "lacks a tier of the user group");
            TaskGroupPreset.Add(references.BattlepassTaskCategories[categoryId].Id, preset);
        }
    }

    public BattlepassDescription Battlepass { get; }

    public string BattlepassId => Battlepass.Id;

    public double StartTs { get; }

    /// <summary>The first moment after the season.</summary>
    public double EndTs { get; }

    /// <summary>The story level from which the season is open.</summary>
    public int MinBpLevel { get; }

    public int Seed { get; }

    public BattlepassUserGroupsDescription UserGroup { get; }

    /// <summary>A quest subject whose completion opens the season below <see cref="MinBpLevel"/>.</summary>
    public string TriggerQuestSubjectId { get; }

    public string LevelRewardsGroupId { get; }

    public IReadOnlyDictionary<int, BattlepassLevelRewardsItemDescription> LevelRewards { get; }

    /// <summary>The tasks to draw from, by category id.</summary>
    public OrderedDictionary<string, BattlepassCyclicVariantTaskGroupDescription> TaskGroupPreset { get; } = [];

    /// <summary>
    /// The start is included and the end is not, so a season that begins at the very moment another
    /// ends doesn't overlap it.
    /// </summary>
    public bool IsActivePeriod(double tsNow) => tsNow >= StartTs && tsNow < EndTs;

    /// <summary>
    /// Null for a missing tier id, an unknown category or a tier that the category lacks.
    /// </summary>
    public BattlepassCyclicVariantTaskGroupTier? FindTier(string categoryId, string? tierId) =>
        tierId is null ? null : TaskGroupPreset.GetValueOrDefault(categoryId)?.Tiers.GetValueOrDefault(tierId);

    private static double GetTsFromNode(RawNode node)
    {
        int hour = node.GetInt("hour");
        // The hour is added to the date, so 18 means eighteen hours later. To end a season at
        // midnight, give the next day and hour 0.
        if (hour is < 0 or > 23)
            throw new ArgumentOutOfRangeException(nameof(node), "Hour must be in range [0:24]");
        return node.GetDDMMYYYY("date").AddHours(hour).ToTimestampLong();
    }
}
