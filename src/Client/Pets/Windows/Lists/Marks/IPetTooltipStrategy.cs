using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Pets;

public interface IPetTooltipStrategy
{
    /// <summary>Null when it has nothing to say about this cell.</summary>
    ITooltipModel? GetTooltipModel(IPetTooltipCell cell, World world);
}

/// <summary>The card of the cell's pet.</summary>
public sealed class DefaultPetTooltip : IPetTooltipStrategy
{
    public ITooltipModel? GetTooltipModel(IPetTooltipCell cell, World world) => cell.Model is { } pet ? new PetTooltipModel(pet) : null;
}

/// <summary>Says what would unlock a cell.</summary>
public abstract class LockedCellTooltip(string titleTerm, string textTerm) : IPetTooltipStrategy
{
    public ITooltipModel? GetTooltipModel(IPetTooltipCell cell, World world) =>
        cell is IPetLockableCell { IsLocked: true } ? TooltipModel.BuildFromTermText(titleTerm, textTerm, world) : null;
}

public sealed class PetConsoleWorkerLockedCellTooltip()
    : LockedCellTooltip("ui_console_bed_tooltip_title", "ui_console_bed_tooltip_description");

public sealed class PocketPetLockedCellTooltip()
    : LockedCellTooltip("ui_inventory_pocket_locked_slot_header", "ui_inventory_pocket_locked_slot_description");
