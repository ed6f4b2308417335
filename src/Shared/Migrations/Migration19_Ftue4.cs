using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Drops a subject of the second tutorial.</summary>
public sealed class Migration19_Ftue4 : Migration
{
    public override void Run(RawNode data) =>
        QuestBuilder.RemoveSubject(QuestBuilder.QuestBook(data).TryGetNode("mur_quest_soft_tutorial_02"), 33);
}
