/*
 * Looks up the second tutorial in the quest book and has QuestBuilder insert new subjects into its
 * list.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Inserts subjects into the second tutorial.</summary>
public sealed class Migration26_Ftue5 : Migration
{
    /// <summary>
    /// Indexes run from high to low, so an insertion at 46 doesn't shift the places at 45 and
    /// below. A repeated index inserts several subjects there.
    /// </summary>
    private static readonly (int Index, string? Typed, string? CounterKey, int Counter)[] _insertations =
    [
        (46, "kill_mobs", "killed", 1),
        (45, null, null, 0),
        (44, "finish_craft", "crafted", 10),
        (44, "gather", "gathered", 10),
        (33, null, null, 0),
        (33, null, null, 0),
        (33, null, null, 0),
        (33, null, null, 0),
        (30, null, null, 0),
        (30, null, null, 0),
        (28, null, null, 0),
    ];

    public override void Run(RawNode data)
    {
        var quest = QuestBuilder.QuestBook(data).TryGetNode("mur_quest_soft_tutorial_02");
        // A save without this quest yields an empty node, which has no subjects to edit.
        if (quest.Count > 0)
            QuestBuilder.InsertSubjects(quest.GetArray("subjects"), _insertations);
    }
}
