/*
 * Decides whether a pool of quests can be offered and, if so, opens the quest book at it. Both
 * methods fetch the pool by the same id.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Opens the quest book at the quests of a pool.</summary>
[TypeKey<InventoryItemBehaviour>("quest_pool")]
public sealed class QuestPoolInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<QuestPoolInventoryItemBehaviourDescription>(manager)
{
    /// <summary>
    /// Asking has an effect: it can create the pool and fill it with quests. A pool with an active
    /// quest is refused before it is filled. A phrase from the last check is shown if it isn't
    /// empty, otherwise the general term.
    /// </summary>
    public override string? GetRefusal(ItemUse use)
    {
        var pool = Player.QuestPoolCollection.GetOrCreatePool(Describe(use).QuestPoolId);
        if (pool.HasActiveQuests(includingFinishedElsewhere: false))
            return "ui_errand_already_runs";

        pool.PopulateQuests();
        return pool.CheckIsActive(Player, out var phrase) ? null : phrase is [_, ..] ? phrase : "ui_use_blocked_not_now";
    }

    public override bool UseInteractively(ItemUse use)
    {
        var pool = Player.QuestPoolCollection.GetOrCreatePool(Describe(use).QuestPoolId);
        Manager.DialogsManager.ShowFullscreenDialog(new QuestBookDialogContext(pool: pool));
        return true;
    }
}
