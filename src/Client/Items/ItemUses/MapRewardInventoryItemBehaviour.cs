/*
 * Gives the reward first and then chooses how to tell the player: a short notice, events on the
 * global map, or a message dialog in a battle.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Gives a reward that lies elsewhere, and says where.</summary>
[TypeKey<InventoryItemBehaviour>("map_reward")]
public sealed class MapRewardInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<MapRewardInventoryItemBehaviourDescription>(manager)
{
    /// <summary>
    /// The pattern matches only an id that is neither null nor empty, so an item without a
    /// requirement is never refused.
    /// </summary>
    public override string? GetRefusal(ItemUse use) =>
        Describe(use).RequirementId is [_, ..] id && !World.References.Requirements[id].Requirement.Check(Player, World)
            ? "ui_use_blocked_not_now"
            : null;

    public override bool UseInteractively(ItemUse use)
    {
        var description = Describe(use);
        use.TakeReward(World);
        // The dialog needs both texts; if either is empty, the short notice takes its place.
        if (description.DialogHeader.Length == 0 || description.DialogDescription.Length == 0)
        {
            NotifyHud(use);
            return true;
        }

        Manager.DialogsManager.CloseAllDialogs();
        // Without a battle the map's events are spawned, and the two texts aren't shown.
        if (Battle is null)
            World.GlobalMapMovement.Events.SpawnEvents();
        else if (Manager.DialogsManager.Get<ShowMessageNotifyDialog>() is { } message)
        {
            message.SetText(description.DialogHeader, description.DialogDescription);
            message.Show();
        }

        return true;
    }
}
