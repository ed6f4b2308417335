/*
 * Adds 1 for a completion event whose quest is listed, without looking at past state, so
 * completing the same quest three times adds 3.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Story;

/// <summary>Counts every completion of a listed quest.</summary>
[TypeKey<AchievementSubjectModel>("complete_daily_quest")]
public sealed class CompleteDailyQuestAchievementSubjectModel(
    CompleteQuestAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<CompleteQuestAchievementSubjectDescription>(description, data, world)
{
    /// <summary>
    /// The event belongs to the quest system and not to the bus, so the parameter goes unused.
    /// </summary>
    protected override void OnSubscribe(WorldEventBus bus) => World.QuestSystem.OnQuestCompleted += OnQuestCompleted;

    protected override void OnUnsubscribe(WorldEventBus bus) => World.QuestSystem.OnQuestCompleted -= OnQuestCompleted;

    private void OnQuestCompleted(Quest quest)
    {
        if (Description.QuestIds.Contains(quest.Id))
            Add(1);
    }
}
