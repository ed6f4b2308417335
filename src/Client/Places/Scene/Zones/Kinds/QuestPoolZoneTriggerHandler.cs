/*
 * Leads from the player's entry to a running quest: get or create the pool, stop if it has an
 * active quest, fill its board, then take the first quest there and mark it as started.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Starts the next quest of a pool when the player comes, unless one of them is running.</summary>
[TypeKey<ZoneTriggerHandler>("quest_pool")]
public sealed class QuestPoolZoneTriggerHandler(BattleController battle, QuestPoolZoneTriggerDescription zone)
    : ZoneTriggerHandler(battle, zone)
{
    public override void Process(CharacterModel target, bool enter)
    {
        if (!enter || !target.IsPlayer)
            return;

        var pool = World.Player.QuestPoolCollection.GetOrCreatePool(zone.QuestPoolId);
        if (pool.HasActiveQuests(includingFinishedElsewhere: false))
            return;

        // Has to come before the board is read; if the board is still empty, nothing starts.
        pool.PopulateQuests();
        if (pool.QuestBoard.FirstOrDefault() is not { } quest)
            return;

        pool.TakeQuest(quest.Id);
        quest.Notification = QuestNotification.Started;
    }
}
