/*
 * Passes QuestLine.Restart a fixed list of tier-one quests and the quest to go on with, the same
 * for each save whatever its level.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>New quests for the first tier: old players are past the tutorial.</summary>
public sealed class Migration66_QuestSystem : Migration
{
    /// <summary>
    /// The quest that Run passes beside this list isn't in it, so none is both completed and
    /// current.
    /// </summary>
    private static readonly string[] _completedQuests =
    [
        "mur_quest_tutor_t1_intro",
        "mur_quest_tutor_t1_axe",
        "mur_quest_tutor_t1_crazyfox",
        "mur_quest_tutor_t1_scullychest",
        "mur_quest_tutor_t1_fiber",
        "mur_quest_tutor_t1_backpack",
        "mur_quest_tutor_t1_meetelara",
        "mur_quest_tutor_t1_healingherb",
        "mur_quest_encounter_t1_fixdrone",
        "mur_quest_tutor_t1_fusionchamber",
        "mur_quest_tutor_t1_firstbow",
    ];

    public override void Run(RawNode data) => QuestLine.Restart(data, _completedQuests, "mur_quest_story_t1_scullytent");
}
