/*
 * Moves a save whose bridge quest is complete on to what follows it, and leaves other saves as
 * they are. From level 20 the listed first-tier quests go to QuestLine.Place together with a quest
 * of the second tier; at level 19 only the pinned task changes, to the rank-up quest.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Players who have built the bridge go on in the second tier, if their level is that of its quests.</summary>
public sealed class Migration69_QuestSystem : Migration
{
    private const int SecondTierLevel = 20;

    private static readonly string[] _completedQuests =
    [
        "mur_quest_tutorial_t1_rankup",
        "mur_quest_tutorial_t1_bestworkers",
        "mur_quest_tutorial_t1_mastering",
        "mur_quest_story_t1_waltusktrail",
        "mur_quest_tutorial_t1_gladiator",
        "mur_quest_story_t1_dungeonmaster",
    ];

    public override void Run(RawNode data)
    {
        var quests = QuestBuilder.QuestBook(data);
        if (!quests.TryGetNode("mur_quest_story_t1_bridgenpod").GetBool("is_complete"))
            return;

        if (StoryBattlepass.Level(data) >= SecondTierLevel)
            QuestLine.Place(quests, _completedQuests, "mur_quest_story_t2_technologia");
        else
            StoryBattlepass.PinnedTask(data)["quest_id"] = "mur_quest_tutorial_t1_rankup";
    }
}
