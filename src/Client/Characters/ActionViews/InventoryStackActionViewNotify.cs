using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>Tells the player of items gained, and of those that didn't fit.</summary>
public static class InventoryStackActionViewNotify
{
    /// <param name="restAmount">How many of them found no room.</param>
    public static void ShowNotify(BattleController battle, InventoryStackDescription item, int addAmount, int restAmount)
    {
        var name = item.GetName(battle.Manager.Player!.BattlepassLevel).ToLocalized();
        if (addAmount > restAmount)
            battle.BattleUiController.ShowHudNotify($"+ {addAmount - restAmount} {name}", BattleUiNotifyHudType.Info, item.Sprite);
        if (restAmount > 0)
        {
            var text = "inventory_stack_action_view_notify_inventory_full".ToLocalized(name, restAmount);
            battle.BattleUiController.ShowHudNotify(text, BattleUiNotifyHudType.Fail, item.Sprite);
        }
    }
}
