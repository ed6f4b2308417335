/*
 * Turns progress in the first soft tutorial and the technology quest into a new set of quests. Run
 * reduces the old progress to two flags, one for each part completed. SecondTutorial spreads them
 * over the subjects of the new tutorial, while ContextQuest builds the smaller quests, most of
 * which take their state from one of the flags.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Replaces the first tutorial by the second one, as far on as the player had come.</summary>
public sealed class Migration3_Ftue2 : Migration
{
    /// <summary>Seconds since 1970, for quests that this adds.</summary>
    private const double SomeV0_1Ts = 1715165527.15512;

    /// <summary>
    /// These bounds are exclusive: part one covers subjects 0 to 4 and part two 5 to 28. Subjects
    /// 29 to 54 always start open.
    /// </summary>
    private const int PartOneEnd = 5;
    private const int PartTwoEnd = 29;
    private const int SubjectCount = 55;

    /// <summary>
    /// Keyed by subject index. A type may come without a counter key, and an index that isn't
    /// listed gets neither.
    /// </summary>
    private static readonly Dictionary<int, (string Typed, string? CounterKey, int Counter)> _subjects = new()
    {
        [0] = ("gather", "gathered", 5),
        [5] = ("kill_mobs", "killed", 1),
        [14] = ("player_level", null, 0),
        [17] = ("player_level", null, 0),
        [26] = ("player_level", null, 0),
        [29] = ("player_level", null, 0),
        [33] = ("player_level", null, 0),
        [37] = ("player_level", null, 0),
        [39] = ("kill_mobs", null, 0),
        [40] = ("player_level", null, 0),
        [43] = ("add_pet_amount", null, 0),
        [44] = ("player_level", null, 0),
        [48] = ("player_level", null, 0),
        [50] = ("finish_craft", null, 0),
        [53] = ("kill_mobs", null, 0),
    };

    public override void Run(RawNode data)
    {
        var quests = QuestBuilder.QuestBook(data);
        // Each old quest is read before it is removed, because the checks below still need both.
        // The technology quest is built anew further down under the same key.
        var tutorial = quests.TryGetNode("mur_quest_soft_tutorial_01");
        quests.Remove("mur_quest_soft_tutorial_01");
        var technology = quests.TryGetNode("mur_quest_context_tutorial_technology");
        quests.Remove("mur_quest_context_tutorial_technology");
        if (technology.Count == 0)
            return;

        // An active technology quest holds back part one even if subject 15 is completed. Part two
        // requires part one, so subject 26 alone isn't enough.
        bool isPartOneCompleted = !technology.GetBool("is_active") && QuestBuilder.CheckSubjectCompleted(tutorial, 15);
        bool isPartTwoCompleted = isPartOneCompleted && QuestBuilder.CheckSubjectCompleted(tutorial, 26);
        quests["mur_quest_soft_tutorial_02"] = SecondTutorial(isPartOneCompleted, isPartTwoCompleted);
        quests["mur_quest_context_catching"] = ContextQuest(isPartOneCompleted, subjectCount: 2);
        // A shipwreck quest that the player already has keeps its progress; only a missing one is
        // added, as not completed.
        if (!quests.ContainsKey("mur_quest_context_shipwreck_check"))
            quests["mur_quest_context_shipwreck_check"] = ContextQuest(completed: false);
        quests["mur_quest_context_tutorial_technology"] = ContextQuest(isPartTwoCompleted);
        quests["mur_quest_context_console"] = ContextQuest(isPartTwoCompleted);
    }

    private static RawNode SecondTutorial(bool isPartOneCompleted, bool isPartTwoCompleted)
    {
        var quest = QuestBuilder.Quest(completed: false, SomeV0_1Ts, tracked: true);
        for (int i = 0; i < SubjectCount; i++)
        {
            var (typed, counterKey, counter) = _subjects.GetValueOrDefault(i);
            // With only part one completed, subjects 0 to 4 are completed and 5 is the first open
            // one. With both, the first open one is 29.
            bool completed = i < PartOneEnd ? isPartOneCompleted : i < PartTwoEnd && isPartTwoCompleted;
            QuestBuilder.InjectSubject(quest, completed, i, typed, counterKey, counter);
        }

        return quest;
    }

    /// <summary>
    /// The completed flag goes to the quest itself; its subjects are only ensured to exist, by
    /// index from 0.
    /// </summary>
    private static RawNode ContextQuest(bool completed, int subjectCount = 1)
    {
        var quest = QuestBuilder.Quest(completed, SomeV0_1Ts);
        for (int i = 0; i < subjectCount; i++)
            QuestBuilder.EnsureQuestSubject(quest, i);
        return quest;
    }
}
