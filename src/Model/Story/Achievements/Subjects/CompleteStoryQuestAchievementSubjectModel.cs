/*
 * Recounts the completed quests of the list whenever one of them completes and raises the subject
 * to that count; the description class below also serves the daily subject.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts how many of the listed quests are complete.</summary>
[TypeKey<AchievementSubjectModel>("complete_story_quest")]
public sealed class CompleteStoryQuestAchievementSubjectModel(
    CompleteQuestAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<CompleteQuestAchievementSubjectDescription>(description, data, world)
{
    protected override void OnSubscribe(WorldEventBus bus) => World.QuestSystem.OnQuestCompleted += OnQuestCompleted;

    protected override void OnUnsubscribe(WorldEventBus bus) => World.QuestSystem.OnQuestCompleted -= OnQuestCompleted;

    /// <summary>
    /// Counts from the present state and not from events: with 5 quests listed and 3 complete, the
    /// amount is raised to 3.
    /// </summary>
    protected override void CatchUp() => RaiseTo(Description.QuestIds.Count(World.QuestSystem.IsComplete));

    private void OnQuestCompleted(Quest quest)
    {
        // The quest system must already report this quest as complete here, or the recount would
        // miss it.
        if (Description.QuestIds.Contains(quest.Id))
            CatchUp();
    }
}

/// <summary>The keys of <see cref="CompleteStoryQuestAchievementSubjectModel"/> and its daily twin.</summary>
[TypeKey<AchievementSubjectDescription>("complete_story_quest", "complete_daily_quest")]
public sealed class CompleteQuestAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    /// <summary>
    /// An id listed twice counts twice for the story subject, but a completion still adds only 1
    /// for the daily one.
    /// </summary>
    public IReadOnlyList<string> QuestIds { get; } = node.GetIds<QuestDescription>("quest_ids");
}
