using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Completes the evolution of the fire fox in the tutorial for players who had it before they were asked.</summary>
public sealed class Migration31_Ftue6Subject90 : Migration
{
    public override void Run(RawNode data)
    {
        var quest = QuestBuilder.QuestBook(data).TryGetNode("mur_quest_soft_tutorial_03");
        if (quest.Count == 0)
            return;

        var subjects = quest.GetArray("subjects");
        if (!subjects.GetNode(88).GetBool("is_complete") || subjects.GetNode(89).GetBool("is_complete"))
            return;

        if (data.TryGetPath("player", "technologies").GetStringList("unlocked_protopet_ids").Contains("murvel_fire_fox_2"))
        {
            subjects.GetNode(89)["added"] = 1;
            subjects.GetNode(89)["is_complete"] = true;
        }
    }
}
