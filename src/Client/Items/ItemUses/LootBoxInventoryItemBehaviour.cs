/*
 * Checks that the box has contents to offer and that there is room for them, then hands it to the
 * opening dialog. True means that this point was reached, not that the box has been opened.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Shows the window in which a box is opened; that uses it up.</summary>
[TypeKey<InventoryItemBehaviour>("lootbox")]
public sealed class LootBoxInventoryItemBehaviour(GameManager manager)
    : InventoryItemBehaviour<LootBoxInventoryItemBehaviourDescription>(manager)
{
    public override bool UseInteractively(ItemUse use)
    {
        if (Describe(use).Lootbox is not { } description)
            return false;

        // The box gets the cell, not just the description, as the item stays there until the box
        // is opened.
        var lootbox = new Lootbox(description, use.Cell, World);
        if (lootbox.CanTakeCount() == 0)
        {
            Manager.UiManager.NotifyManager.ShowBad("ui_notify_inventory_is_full".ToLocalized(), use.Position);
            return false;
        }

        Manager.DialogsManager.Get<GachaOpenDialog>()?.Show(lootbox);
        return true;
    }
}
