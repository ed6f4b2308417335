/*
 * Opens the forest and foothill lock for players who completed subject 70 of the third tutorial,
 * then inserts the subjects of the table; a save without that quest stays as it is.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Inserts subjects into the third tutorial. Players who are past the foothill keep the way there open.</summary>
public sealed class Migration43_Ftue9 : Migration
{
    private const int FoothillIndex = 70;

    private static readonly (int Index, string? Typed, string? CounterKey, int Counter)[] _insertations =
    [
        (80, null, null, 0),
        (76, null, null, 0),
        (72, null, null, 0),
        (71, "gather", "gathered", 10),
        (71, null, null, 0),
        (71, null, null, 0),
        (62, null, null, 0),
        (32, null, null, 0),
    ];

    public override void Run(RawNode data)
    {
        var quest = QuestBuilder.QuestBook(data).TryGetNode("mur_quest_soft_tutorial_03");
        if (quest.Count == 0)
            return;

        var subjects = quest.GetArray("subjects");
        // This must be read before the insertion: the rows at 62 and 32 put subjects ahead of
        // index 70, which would then point at a different subject.
        if (subjects.GetNode(FoothillIndex).GetBool("is_complete"))
        {
            data.TryGetPath("player", "resources")["forest_and_foothill_lock_resource"] =
                new RawNode { ["_t"] = "static_resource", ["amount"] = 1.0 };
        }

        QuestBuilder.InsertSubjects(subjects, _insertations);
    }
}
