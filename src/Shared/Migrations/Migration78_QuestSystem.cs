using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The quest about the best workers has other subjects now.</summary>
public sealed class Migration78_QuestSystem : Migration
{
    public override void Run(RawNode data)
    {
        var quest = QuestBuilder.QuestBook(data).TryGetNode("mur_quest_tutorial_t1_bestworkers");
        if (QuestBuilder.IsBetweenSubjects(quest, completed: 1))
            quest["subjects"] = QuestBuilder.Subjects(true, true, false);
    }
}
