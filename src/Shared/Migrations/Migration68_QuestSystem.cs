/*
 * Picks the quest to go on with by story level and passes QuestLine.Restart that quest and those
 * before it in the list. Below level 16 the pinned task follows, and below level 10 the story and
 * the character go back to level 1.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The quests of the first tier are told anew. Players of low level begin again at level 1.</summary>
public sealed class Migration68_QuestSystem : Migration
{
    /// <summary>
    /// The order counts, since the quests before the current one are passed as a group. Each quest
    /// named in Run must be here, or IndexOf gives -1 and AsSpan throws.
    /// </summary>
    private static readonly string[] _quests =
    [
        "mur_quest_story_t1_intro",
        "mur_quest_story_t1_checkgates",
        "mur_quest_tutorial_t1_lonelytools",
        "mur_quest_tutorial_t1_meowworker",
        "mur_quest_tutorial_t1_armoredcore",
        "mur_quest_tutorial_t1_riseandshine",
        "mur_quest_story_t1_mirrorclue",
        "mur_quest_story_t1_fixdrone",
        "mur_quest_tutorial_t1_workermore",
        "mur_quest_story_t1_bridgenpod",
        "mur_quest_tutorial_t1_rankup",
    ];

    public override void Run(RawNode data)
    {
        int level = StoryBattlepass.Level(data);
        string current = level switch
        {
            < 5 => "mur_quest_story_t1_checkgates",
            < 10 => "mur_quest_tutorial_t1_meowworker",
            < 16 => "mur_quest_story_t1_mirrorclue",
            _ => "mur_quest_tutorial_t1_rankup",
        };

        // At level 7 the current quest is mur_quest_tutorial_t1_meowworker at index 3, so the
        // first three are passed.
        QuestLine.Restart(data, _quests.AsSpan(0, Array.IndexOf(_quests, current)), current);
        if (level < 16)
            StoryBattlepass.PinnedTask(data)["quest_id"] = current;
        if (level < 10)
        {
            // The old level has done its work by now; setting it to 1 any earlier would send each
            // player to the first case.
            StoryBattlepass.Of(data)["level"] = 1;
            data.TryGetPath("player", "character")["mob_level"] = 1;
        }
    }
}
