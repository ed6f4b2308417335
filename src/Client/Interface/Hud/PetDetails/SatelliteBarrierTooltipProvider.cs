/*
 * Builds the barrier tooltip afresh at each request from the player's equipment, so it keeps no
 * figures to update.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>Tells how much damage the player's satellite holds off.</summary>
public sealed class SatelliteBarrierTooltipProvider(World world) : ITooltipInfoProvider
{
    public ITooltipModel GetTooltipModel()
    {
        var model = TooltipModel.BuildFromTermText("ui_tooltip_barrier_name", "ui_tooltip_barrier_description", world);
        var cells = world.Player.Character.EquipCells;
        // The flag keeps the row when the absorbed amount is 0.
        model.AddGearRow(cells.SatelliteCell, cells.GetSatelliteAbsorbAndZeroIfBroken(), world, evenIfZero: true);
        return model;
    }
}
