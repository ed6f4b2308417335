/*
 * Adds a tooltip row with the name of a cell's item and its amount as a whole number.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Interface;

internal static class GearRowExtension
{
    /// <summary>A row with what the item in a cell adds.</summary>
    public static void AddGearRow(this TooltipModel model, IInventoryCell? cell, float amount, World world, bool evenIfZero = false)
    {
        // Tested after the cut, so 0.9 gives no row unless evenIfZero is set. An empty cell never
        // gives one.
        if (cell?.Stack?.GetDescription() is { } item && (evenIfZero || (int)amount > 0))
            model.Items.Add(new BuffTooltipProperty(item.GetName(world.Player.BattlepassLevel).ToLocalized(), (int)amount,
                isPercent: false));
    }
}
