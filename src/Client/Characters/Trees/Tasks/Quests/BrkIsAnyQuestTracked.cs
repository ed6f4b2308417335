/*
 * Walks the active quests and stops at the first that is tracked and not hidden; a tracked but
 * hidden quest does not count.
 */
namespace Murvel.Client.Characters;

/// <summary>A quest that the player can see is tracked.</summary>
public sealed class BrkIsAnyQuestTracked : BrkConditional
{
    protected override bool Holds()
    {
        var system = Context.World.QuestSystem;
        var quests = system.GetActiveQuests();
        for (var i = 0; i < quests.Count; i++)
        {
            if (quests[i].IsTracked && !system.IsQuestHidden(quests[i]))
                return true;
        }

        return false;
    }
}
