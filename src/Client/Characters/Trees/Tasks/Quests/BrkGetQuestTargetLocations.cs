/*
 * Copies the quest's current location ids into a new list and succeeds if there are some; a
 * missing quest keeps the old list, while one without locations stores an empty list.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the locations to which a quest leads now.</summary>
public sealed class BrkGetQuestTargetLocations : InstantAction
{
    public SharedString questId = new();
    public SharedStringList storeResult = new();

    protected override bool Try()
    {
        if (Context.World.QuestSystem.GetQuest(questId.Text()) is not { } quest)
            return false;
        storeResult.Value = [.. quest.GetCurrentGlobalMapLocationIds()];
        return storeResult.Value.Count > 0;
    }
}
