using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>
/// New quests and subjects for the saved quest book. A subject is known only by its place in its quest. Its counter says
/// how far the player has come and is written only for a completed one.
/// </summary>
internal static class QuestBuilder
{
    /// <summary>The saved quests by id.</summary>
    public static RawNode QuestBook(RawNode data) => data.TryGetPath("player", "quests", "quests");

    /// <param name="time">When the quest began: seconds since 1970, or the save's own value.</param>
    public static RawNode Quest(bool completed, object? time, bool tracked = false)
    {
        var quest = new RawNode();
        if (completed)
        {
            quest["is_complete"] = true;
            quest["is_reward_collected"] = true;
        }
        else
        {
            quest["is_active"] = true;
            if (tracked)
            {
                quest["is_noted"] = true;
                quest["is_tracked"] = true;
            }
        }

        quest["start_ts"] = time;
        quest["listed_ts"] = time;
        quest["subjects"] = new RawList();
        return quest;
    }

    public static RawNode Subject(bool completed, string? typed = null, string? counterKey = null, int counter = 0)
    {
        var subject = new RawNode();
        if (!string.IsNullOrEmpty(typed))
            subject["_t"] = typed;
        if (completed)
        {
            if (!string.IsNullOrEmpty(typed) && !string.IsNullOrEmpty(counterKey))
                subject[counterKey] = counter;
            subject["is_complete"] = true;
        }

        return subject;
    }

    /// <summary>Replaces the subject at a place; empty subjects fill the places before it.</summary>
    public static void InjectSubject(
        RawNode quest, bool completed, int index, string? typed = null, string? counterKey = null, int counter = 0)
    {
        var subjects = quest.GetArray("subjects");
        while (subjects.Count <= index)
            subjects.Add(new RawNode());
        subjects[index] = Subject(completed, typed, counterKey, counter);
    }

    /// <summary>Writes a subject that is as complete as its quest.</summary>
    public static void EnsureQuestSubject(
        RawNode quest, int index, string? typed = null, string? counterKey = null, int counter = 0) =>
        InjectSubject(quest, quest.GetBool("is_complete"), index, typed, counterKey, counter);

    /// <summary>Inserts subjects one after another. From the first that takes the place of a completed one, all are completed.</summary>
    public static void InsertSubjects(
        RawList subjects, ReadOnlySpan<(int Index, string? Typed, string? CounterKey, int Counter)> insertations)
    {
        bool completed = false;
        foreach (var (index, typed, counterKey, counter) in insertations)
        {
            completed = completed || subjects.GetNode(index).GetBool("is_complete");
            subjects.Insert(index, Subject(completed, typed, counterKey, counter));
        }
    }

    public static void RemoveSubject(RawNode quest, int index)
    {
        if (quest.Count > 0 && quest.GetArray("subjects") is var subjects && subjects.Count > index)
            subjects.RemoveAt(index);
    }

    public static bool CheckSubjectCompleted(RawNode quest, int index) =>
        quest.ContainsKey("subjects")
        && quest.GetArray("subjects") is var subjects
        && index < subjects.Count
        && subjects.GetNode(index).GetBool("is_complete");

    /// <summary>Whether an active quest has one subject behind it and, if given, another one before it.</summary>
    public static bool IsBetweenSubjects(RawNode quest, int completed, int? open = null)
    {
        var subjects = quest.GetObjectList("subjects");
        return quest.GetBool("is_active")
            && subjects.Count > Math.Max(completed, open ?? 0)
            && subjects.GetNode(completed).GetBool("is_complete")
            && (open is null || !subjects.GetNode(open.Value).GetBool("is_complete"));
    }

    public static RawList Subjects(params ReadOnlySpan<bool> completed)
    {
        var subjects = new RawList(completed.Length);
        foreach (bool isCompleted in completed)
            subjects.Add(Subject(isCompleted));
        return subjects;
    }
}
