using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration83;

internal sealed class QuestProgress(RawNode quests)
{
    /// <summary>A completed quest keeps no subjects: all of them count as complete.</summary>
    public bool CheckSubjectComplete(string questId, int subjectIndex)
    {
        var quest = quests.TryGetNode(questId);
        if (quest.GetBool("is_complete"))
            return true;

        var subjects = quest.GetObjectList("subjects");
        return subjects.Count > subjectIndex && subjects.GetNode(subjectIndex).GetBool("is_complete");
    }
}
