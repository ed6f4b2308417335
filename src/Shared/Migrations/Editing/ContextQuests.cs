using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>Quests with one subject that wait beside the tutorial.</summary>
internal static class ContextQuests
{
    /// <summary>Begins quests for players who have a certain other quest, whatever became of it.</summary>
    public static void Add(RawNode data, string neededQuestId, double time, params ReadOnlySpan<string> ids)
    {
        var quests = QuestBuilder.QuestBook(data);
        if (quests.TryGetNode(neededQuestId).Count == 0)
            return;

        foreach (string id in ids)
        {
            var quest = QuestBuilder.Quest(completed: false, time);
            QuestBuilder.EnsureQuestSubject(quest, 0);
            quests[id] = quest;
        }
    }
}
