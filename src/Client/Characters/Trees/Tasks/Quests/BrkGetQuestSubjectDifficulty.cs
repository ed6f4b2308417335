using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the difficulty of the first objective in this location; without one, a difficulty already stored will do.</summary>
public sealed class BrkGetQuestSubjectDifficulty : InstantAction
{
    public bool checkQuestId;
    public SharedStringList questid = new();
    public SharedInt storeResult = new();

    protected override bool Try()
    {
        var here = Context.World.GlobalMapMovement.GlobalMapLocationDescription.Id;
        var subject = Context.World.QuestSystem.GetActiveQuests()
            .Where(quest => !checkQuestId || questid.Contains(quest.Description.Id))
            .SelectMany(static quest => quest.Subjects)
            .FirstOrDefault(candidate => candidate.GlobalMapLocationIds.Contains(here));
        return storeResult.Store(subject?.Description.Difficulty) || storeResult.Value >= 1;
    }
}
