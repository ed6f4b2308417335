/*
 * Replaces nine subjects of the third soft tutorial with 74 new ones and inserts two more further
 * up. The table _insertations drives the work: each row reads the state of one old subject and
 * gives it to all the subjects it inserts. Their types and counters come from _subjects, by a
 * number that runs on across the rows. The order of the rows and of the steps in Run matters,
 * because each insertion shifts the subjects behind it.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Puts the middle of the third tutorial into more and smaller steps.</summary>
public sealed class Migration37_Ftue8 : Migration
{
    private const int ReplacedIndex = 86;
    private const int ReplacedCount = 9;

    /// <summary>
    /// How many subjects are inserted, one after another, at a place. They are completed if the subject was that stood at
    /// another place before.
    /// </summary>
    private static readonly (int Count, int Index, int Source)[] _insertations =
        [(10, ReplacedIndex, 94), (45, ReplacedIndex, 92), (19, ReplacedIndex, 89), (2, 68, 68)];

    /// <summary>By the order of insertion, from 1.</summary>
    private static readonly Dictionary<int, (string Typed, string CounterKey, int Counter)> _subjects = new()
    {
        [1] = ("kill_mobs", "killed", 1),
        [4] = ("finish_craft", "crafted", 10),
        [7] = ("gather", "gathered", 18),
        [9] = ("finish_craft", "crafted", 1),
        [13] = ("kill_mobs", "killed", 1),
        [43] = ("finish_craft", "crafted", 1),
        [45] = ("gather", "gathered", 60),
        [46] = ("gather", "gathered", 20),
        [47] = ("gather", "gathered", 50),
        [48] = ("finish_craft", "crafted", 1),
        [49] = ("finish_craft", "crafted", 1),
        [50] = ("finish_craft", "crafted", 1),
        [52] = ("finish_craft", "crafted", 5),
        [55] = ("gather", "gathered", 20),
        [58] = ("finish_craft", "crafted", 1),
        [60] = ("gather", "gathered", 35),
        [62] = ("gather", "gathered", 10),
        [64] = ("finish_craft", "crafted", 1),
        [65] = ("finish_craft", "crafted", 1),
        [67] = ("finish_craft", "crafted", 4),
        [69] = ("gather", "gathered", 15),
        [70] = ("gather", "gathered", 20),
        [72] = ("add_pet_amount", "added", 13),
        [73] = ("pet_leveling_item_used", "used", 10),
        [74] = ("finish_craft", "crafted", 10),
    };

    public override void Run(RawNode data)
    {
        var quest = QuestBuilder.QuestBook(data).TryGetNode("mur_quest_soft_tutorial_03");
        if (quest.Count == 0)
            return;

        var subjects = quest.GetArray("subjects");
        // Has to be read before anything changes: the sources 89, 92 and 94 lie in the removed
        // range, 86 to 94.
        bool[] completed = [.. _insertations.Select(row => subjects.GetNode(row.Source).GetBool("is_complete"))];
        subjects.RemoveRange(ReplacedIndex, ReplacedCount);
        int number = 1;
        for (int row = 0; row < _insertations.Length; row++)
        {
            for (int i = 0; i < _insertations[row].Count; i++, number++)
            {
                var (typed, counterKey, counter) = _subjects.GetValueOrDefault(number);
                // The index stays the same within a row, so higher numbers come first. Number 74
                // lands at 86 and number 1 at 159; the two insertions at 68 then move them to 88
                // and 161.
                subjects.Insert(_insertations[row].Index, QuestBuilder.Subject(completed[row], typed, counterKey, counter));
            }
        }
    }
}
