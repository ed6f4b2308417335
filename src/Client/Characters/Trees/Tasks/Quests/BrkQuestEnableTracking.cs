/*
 * Changes tracking through the quest system, on or off according to Enabled, and fails without
 * changing anything if the quest is not active.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Tracks an active quest, or stops tracking it.</summary>
public sealed class BrkQuestEnableTracking : InstantAction
{
    public SharedString questId = new();
    public SharedBool Enabled = new();

    protected override bool Try()
    {
        if (Context.World.QuestSystem.GetActiveQuest(questId.Text()) is not { } quest)
            return false;
        Context.World.QuestSystem.SetQuestTracked(quest, Enabled.Value);
        return true;
    }
}
