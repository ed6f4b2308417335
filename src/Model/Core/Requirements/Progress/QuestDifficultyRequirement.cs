using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>An active quest has an objective of a kind and difficulty for the place where the player is.</summary>
[TypeKey<IRequirement>("quest_difficulty")]
public sealed class QuestDifficultyRequirement(RawNode node) : Requirement(node)
{
    private readonly int _difficulty = node.GetInt("difficulty");
    private readonly string _subjectType = node.GetString("subject_type");

    public override bool Check(IEntity entity, World world)
    {
        var here = world.GlobalMapMovement.GlobalMapLocationDescription.Id;
        var quests = world.QuestSystem.GetActiveQuests();

        // Indexed, since enumerating an interface allocates.
        for (var i = 0; i < quests.Count; i++)
        {
            var subjects = quests[i].Subjects;
            for (var j = 0; j < subjects.Count; j++)
            {
                var description = subjects[j].Description;
                if (description.Difficulty == _difficulty && description.Type == _subjectType && subjects[j].IsForLocation(here))
                    return true;
            }
        }

        return false;
    }
}
