/*
 * Asks the quest system to create and add the quest, marks the new quest with a Started
 * notification, and fails if none was returned.
 */
using Murvel.Platform.Behaviors;
using Murvel.Shared.Data;

namespace Murvel.Client.Characters;

/// <summary>Gives the player a quest.</summary>
public sealed class BrkAddQuest : InstantAction
{
    public SharedString questId = new();
    public SharedBool replaceExisting = new();

    protected override bool Try()
    {
        var quest = Context.World.QuestSystem.TryCreateAndAddQuest(questId.Text(), replaceExisting.Value);
        quest?.Notification = QuestNotification.Started;
        return quest is not null;
    }
}
