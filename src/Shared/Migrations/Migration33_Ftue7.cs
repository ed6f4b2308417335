/*
 * Inserts one subject at 39, without type or counter, into the third soft tutorial; a save where
 * that quest is absent or empty stays unchanged.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Inserts a subject into the third tutorial.</summary>
public sealed class Migration33_Ftue7 : Migration
{
    public override void Run(RawNode data)
    {
        var quest = QuestBuilder.QuestBook(data).TryGetNode("mur_quest_soft_tutorial_03");
        if (quest.Count > 0)
            QuestBuilder.InsertSubjects(quest.GetArray("subjects"), [(39, null, null, 0)]);
    }
}
