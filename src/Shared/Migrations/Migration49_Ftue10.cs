/*
 * Injects subjects 171 to 175 into the third tutorial, then completes the technology quest for
 * players who have finished tutorial subject 15 and are above mob_level 10. Without the tutorial
 * in the save, neither part runs.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Adds subjects to the end of the third tutorial, and completes the quest about technologies for who is past it.</summary>
public sealed class Migration49_Ftue10 : Migration
{
    private const int FirstNewSubject = 171;
    private const int LastNewSubject = 175;
    private const int TechnologyIndex = 15;
    private const int TechnologyLevel = 10;

    public override void Run(RawNode data)
    {
        var quests = QuestBuilder.QuestBook(data);
        var tutorial = quests.TryGetNode("mur_quest_soft_tutorial_03");
        if (tutorial.Count == 0)
            return;

        QuestBuilder.InjectSubject(tutorial, completed: false, FirstNewSubject, "kill_mobs");
        for (int i = FirstNewSubject + 1; i <= LastNewSubject; i++)
            QuestBuilder.InjectSubject(tutorial, completed: false, i);

        var technology = quests.TryGetNode("mur_quest_context_tutorial_technology");
        // The level has to be at least 11, as 10 itself still returns here. A quest that is
        // already complete is left alone, its reward flag included.
        if (technology.Count == 0
            || technology.GetBool("is_complete")
            || data.TryGetPath("player", "character").GetInt("mob_level") <= TechnologyLevel
            || !QuestBuilder.CheckSubjectCompleted(tutorial, TechnologyIndex))
            return;

        technology.Remove("is_active");
        technology["is_complete"] = true;
        // The reward counts as collected although nothing is paid out here, so none is left to
        // claim.
        technology["is_reward_collected"] = true;
        technology.GetArray("subjects").GetNode(0)["is_complete"] = true;
    }
}
