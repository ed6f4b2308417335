using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A chapter of the settler diary: a set of quests, and a reward on each line.</summary>
public sealed class SettlerDiaryChapterDescription(string id, RawNode node, References references) : Description(id)
{
    public string Header { get; } = node.GetTerm("header");

    /// <summary>From 1, without gaps.</summary>
    public int Number { get; } = node.GetInt("number");

    public string Description { get; } = node.GetTerm("description");

    /// <summary>Started with the diary.</summary>
    public IReadOnlyList<string> InstantQuestIds { get; } = node.GetIds<QuestDescription>("instant_quest_ids");

    /// <summary>Started when the chapter comes up.</summary>
    public IReadOnlyList<string> LateQuestIds { get; } = node.GetIds<QuestDescription>("late_quest_ids");

    public SettlerDiaryReward Reward { get; } = new(node, "stack_collection_reward", "donut_reward", references);

    public SettlerDiaryReward RewardPremium { get; } = new(node, "stack_collection_reward_premium", "donut_reward_premium", references);

    public IReadOnlyList<string> QuestIcons { get; } = node.GetAddresses("quest_icons");

    public IEnumerable<string> QuestIds => InstantQuestIds.Concat(LateQuestIds);

    public int QuestsCount => InstantQuestIds.Count + LateQuestIds.Count;

    public string GetQuestIcon(string questId) => QuestIcons.ElementAtOrDefault(QuestIds.ToList().IndexOf(questId)) ?? "";

    public bool HasQuest(string questId) => QuestIds.Contains(questId);
}
