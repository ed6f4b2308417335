/*
 * Reads the quest id from the owner's scenario controller; if the controller or the id is missing
 * or empty, it fails and keeps the stored value.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the quest whose scenario this tree is.</summary>
public sealed class BrkGetScenarioQuestId : InstantAction
{
    public SharedString storeResult = new();

    protected override bool Try()
    {
        if (Owner?.Get<ScenarioController>()?.QuestId is not { Length: > 0 } questId)
            return false;
        storeResult.Value = questId;
        return true;
    }
}
