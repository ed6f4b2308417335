/*
 * Lets the player leave at once when no quest would fail by it; otherwise refuses, and goes on
 * through CallConfirm only after the dialog's callback has failed those quests.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>For quests that fail when the player goes away.</summary>
public sealed class QuestLocationLeaveHandler(GameManager manager) : GlobalMapLocationLeaveHandler(manager)
{
    public override bool TryLeaveLocation()
    {
        if (World.QuestSystem.GetFailIfLocationChangeQuests(CurrentLocationId, isLeave: true) is not [var quest, ..])
            return true;

        // The header is that of the first quest found, even if several would fail.
        Question?.ShowFailQuestOnLocationChange(quest.Description.Header, () =>
        {
            World.QuestSystem.FailIfLocationChangeQuests(isLeave: true);
            CallConfirm();
        });
        return false;
    }
}
