/*
 * Builds the third soft tutorial from the progress in the second, then swaps the two in the quest
 * book. The table _sources says which old subject decides the state of each run of new ones, and
 * _subjects gives some of them a type and a counter. A save whose old quest is absent or empty is
 * left alone.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Replaces the second tutorial by the third one, as far on as the player had come.</summary>
public sealed class Migration30_Ftue6 : Migration
{
    /// <summary>Seconds since 1970, for quests that this adds.</summary>
    private const double SomeV0_8Ts = 1728582177.05271;

    /// <summary>How many of the new subjects, in turn, are completed with a certain subject of the old quest.</summary>
    private static readonly (int Count, int Source)[] _sources =
    [
        (7, 7), (5, 11), (2, 13), (4, 19), (4, 30), (9, 34), (12, 42), (7, 46), (18, 56), (16, 62), (1, 63), (3, 66),
        (2, 67), (2, 69), (2, 70), (1, -1),
    ];

    /// <summary>
    /// Keyed by the index of the new subject, from 0. Indexes that aren't listed get the default
    /// tuple: no type, no counter key and a count of 0.
    /// </summary>
    private static readonly Dictionary<int, (string Typed, string CounterKey, int Counter)> _subjects = new()
    {
        [0] = ("gather", "gathered", 9),
        [4] = ("kill_mobs", "killed", 1),
        [19] = ("finish_craft", "crafted", 1),
        [21] = ("finish_craft", "crafted", 1),
        [23] = ("gather", "gathered", 10),
        [24] = ("kill_mobs", "killed", 5),
        [35] = ("gather", "gathered", 20),
        [37] = ("gather", "gathered", 36),
        [40] = ("finish_craft", "crafted", 1),
        [41] = ("finish_craft", "crafted", 1),
        [44] = ("kill_mobs", "killed", 5),
        [45] = ("gather", "gathered", 5),
        [49] = ("finish_craft", "crafted", 1),
        [51] = ("kill_mobs", "killed", 5),
        [55] = ("finish_craft", "crafted", 4),
        [63] = ("finish_craft", "crafted", 1),
        [65] = ("finish_craft", "crafted", 1),
        [67] = ("kill_mobs", "killed", 1),
        [81] = ("finish_craft", "crafted", 1),
        [85] = ("add_pet_amount", "added", 9),
        [86] = ("rank_up_pet", "added", 3),
        [89] = ("evolve_pet", "added", 1),
        [90] = ("gather", "gathered", 50),
        [93] = ("kill_mobs", "killed", 1),
    };

    public override void Run(RawNode data)
    {
        var quests = QuestBuilder.QuestBook(data);
        var old = quests.TryGetNode("mur_quest_soft_tutorial_02");
        if (old.Count == 0)
            return;

        var quest = QuestBuilder.Quest(completed: false, SomeV0_8Ts, tracked: true);
        // The index runs on across the rows: the first covers subjects 0 to 6 from old subject 7,
        // the second 7 to 11 from old subject 11. The counts add up to 95, so the last subject is
        // 94.
        int index = 0;
        foreach (var (count, source) in _sources)
        {
            // The source -1 stands for no old subject, so the last new subject always starts open.
            bool completed = source >= 0 && QuestBuilder.CheckSubjectCompleted(old, source);
            for (int i = 0; i < count; i++, index++)
            {
                var (typed, counterKey, counter) = _subjects.GetValueOrDefault(index);
                QuestBuilder.InjectSubject(quest, completed, index, typed, counterKey, counter);
            }
        }

        // The old quest is removed only now because the loop above still reads its subjects.
        quests["mur_quest_soft_tutorial_03"] = quest;
        quests.Remove("mur_quest_soft_tutorial_02");
    }
}
