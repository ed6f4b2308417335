/*
 * Brings the quest book in line with the quests for opening the ways between tiers: the first
 * counts as completed if the dungeon master quest is, and the second replaces the quest that began
 * chapter three.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Opening the ways between the tiers has quests of its own.</summary>
public sealed class Migration73_QuestSystem : Migration
{
    /// <summary>Seconds since 1970: 12 March 2025.</summary>
    private const double Time = 1741737600;

    public override void Run(RawNode data)
    {
        var quests = QuestBuilder.QuestBook(data);
        if (quests.TryGetNode("mur_quest_story_t1_dungeonmaster").GetBool("is_complete"))
            quests["mur_quest_geoblocker_t1"] = QuestBuilder.Quest(completed: true, Time);

        // Must be read before the removal below, which discards the old quest whether or not it
        // was active. The new quest is given just to players who were in it.
        bool isInThirdChapter = quests.TryGetNode("mur_quest_story_t3_startchapter3").GetBool("is_active");
        quests.Remove("mur_quest_story_t3_startchapter3");
        if (isInThirdChapter)
            quests["mur_quest_geoblocker_t2"] = QuestBuilder.Quest(completed: false, Time, tracked: true);
    }
}
