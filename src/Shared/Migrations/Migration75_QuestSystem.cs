using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Two quests have other subjects now. Players who are in the middle of them go on at a place that still exists.</summary>
public sealed class Migration75_QuestSystem : Migration
{
    private const string Mirrorclue = "mur_quest_story_t1_mirrorclue";

    /// <summary>Seconds since 1970: 31 March 2026.</summary>
    private const double Time = 1774915200;

    private static readonly string[] _mirrorclueConversations = ["1", "2", "2_2", "3", "4", "5", "5_2", "6", "7", "8"];

    public override void Run(RawNode data)
    {
        var quests = QuestBuilder.QuestBook(data);
        MigrateMirrorclue(quests, data.TryGetPath("player", "conversations", "items"));
        MigrateMastering(quests);
    }

    /// <summary>Begins the quest anew, conversations included.</summary>
    private static void MigrateMirrorclue(RawNode quests, RawNode conversations)
    {
        if (!quests.TryGetNode(Mirrorclue).GetBool("is_active"))
            return;

        quests[Mirrorclue] = QuestBuilder.Quest(completed: false, Time, tracked: true);
        foreach (string conversation in _mirrorclueConversations)
            conversations.Remove($"{Mirrorclue}_conversation_{conversation}");
    }

    private static void MigrateMastering(RawNode quests)
    {
        var quest = quests.TryGetNode("mur_quest_tutorial_t1_mastering");
        if (QuestBuilder.IsBetweenSubjects(quest, completed: 1, open: 6))
            quest["subjects"] = QuestBuilder.Subjects(true, true, false);
    }
}
