using Murvel.Client.Interface;
using Murvel.Client.Places;

namespace Murvel.Client.Items;

/// <summary>Tells the player that nothing more fits, and the nearest way out of that.</summary>
public static class FullBackpack
{
    public static string GetText(BattleController battle)
    {
        var canStore = battle.IsHome && battle.World.GlobalMap.HomeBuilder?.BuilderPutAllHelperCanPlaceAnything() == true;
        var term = canStore ? "ui_notify_inventory_is_full_at_home"
            : battle.Player.Character.EquipCells.BackpackCell is { Stack: null } ? "ui_notify_inventory_is_full_pockets"
            : "ui_notify_inventory_is_full";
        return term.ToLocalized();
    }
}
