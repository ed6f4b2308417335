namespace Murvel.Model.Requirements.Progress;

/// <summary>An active quest has an objective of a kind and difficulty for the place where the player is.</summary>
[TypeKey<IRequirement>("quest_difficulty")]
public sealed class QuestDifficultyRequirement(RawNode node) : Requirement(node)
{
    private readonly int _difficulty = node.GetInt("difficulty");
    private readonly string _subjectType = node.GetString("subject_type");

    public override bool Check(IEntity entity, World world)
    {
        var here = world.GlobalMapMovement.GlobalMapLocationDescription.Id;
        return world.QuestSystem.GetActiveQuests().SelectMany(quest => quest.Subjects).Any(subject =>
            subject.Description.Difficulty == _difficulty && subject.Description.Type == _subjectType
            && subject.GlobalMapLocationIds.Contains(here));
    }
}
