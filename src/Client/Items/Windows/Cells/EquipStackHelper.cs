/*
 * Finds where on the character an item fits and puts it there, from an inventory cell or from a
 * warehouse counter. Inventory stacks go through FindEquipCell, which weighs up to three fitting
 * places, and are then dragged to the chosen one. A counter uses the first place with room, and
 * TakeInto merges or adds what comes out. The search methods change nothing, so buttons can ask
 * them whether equipping is possible.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Pools;

namespace Murvel.Client.Items;

/// <summary>Puts an item on with one action, by choosing the place for it.</summary>
public sealed class EquipStackHelper(GameManager manager)
{
    private CharacterModel PlayerCharacter => manager.RunningPlayer.Character;

    private IInventories Equip => PlayerCharacter.Equip;

    /// <summary>
    /// The appended 0 keeps Max from throwing on a stack without stats, and makes 0 the lowest
    /// possible result.
    /// </summary>
    public static float GetMaxStat(IInventoryStack stack) => stack.GetStats().Select(stack.GetStat).Append(0).Max();

    /// <summary>The first place that would take the stack.</summary>
    public IInventoryCell? FindEquipInventoryCell(IInventoryCell source) => FittingCells(source).FirstOrDefault();

    /// <summary>
    /// An empty place if there is one. Otherwise the weaker ring gives way, a weapon to a weapon, and a quick slot to all else.
    /// </summary>
    public IInventoryCell? FindEquipCell(IInventoryCell source)
    {
        // No candidate gives null. A single candidate is taken even if something is worn there,
        // and an empty first place is taken at once.
        var cells = FittingCells(source).Take(3).ToList();
        if (cells.Count < 2 || cells[0].Stack is not { } first)
            return cells.FirstOrDefault();
        if (cells[1].Stack is not { } second)
            return cells[1];
        // The first ring stays only if it is strictly stronger: best stats of 7 and 4 give up the
        // second, 4 and 4 the first.
        if (cells[1].Tag is "ring1" or "ring2")
            return GetMaxStat(first) > GetMaxStat(second) ? cells[1] : cells[0];

        var isWeaponOnly = source.Stack?.GetDescription() is { WeaponDescription: not null, ToolDescription: null };
        // From here the first two places are occupied. A weapon takes an empty third place if
        // there is one and otherwise replaces the first; everything else goes to the last
        // candidate, empty or not.
        return isWeaponOnly && !cells[^1].IsEmpty() ? cells[0] : cells[^1];
    }

    /// <param name="inventories">Those that the cell belongs to.</param>
    /// <param name="source">What was worn before goes here.</param>
    public void StackEquipBehaviour(IInventories inventories, IInventoryCell source)
    {
        if (source.Stack is not { } stack || FindEquipCell(source) is not { } target)
            return;

        // Loot put on directly counts as gained here. The flag is cleared along with the report,
        // so equipping the stack again doesn't report it twice.
        if (stack.IsLoot)
        {
            stack.IsLoot = false;
            LootTransfer.SendLootGained(manager.RunningWorld, stack, stack.GetAmount());
        }

        // This must come before the drag, because it reads what both cells held before the
        // exchange.
        SendEquipAnalyticsIfNeeded(source, target, inventories, Equip);
        inventories.DragItemTo(PlayerCharacter, source, Equip, target, moveRemainingAmount: true);
        manager.SoundManager.PlaySound(UiSounds.TakeLoot);
    }

    /// <summary>
    /// The counter must still be listed in the warehouse's view model; one left over from an
    /// earlier list is refused.
    /// </summary>
    public bool StackEquipBehaviour(WarehouseCell source) =>
        manager.UiManager.WarehouseViewModel.Cells.Contains(source) && TryFindEquipInventoryCell(source, out var target)
        && TakeInto(source, target);

    public bool TryFindEquipInventoryCell(WarehouseCell source, [NotNullWhen(true)] out IInventoryCell? cellTo)
    {
        cellTo = Equip.Cells.FirstOrDefault(cell => GetRoom(source, cell) > 0);
        return cellTo is not null;
    }

    /// <summary>Fills a cell from a warehouse's counter; false if it takes nothing.</summary>
    public bool TakeInto(WarehouseCell source, IInventoryCell target)
    {
        // With no room the test stops here, before anything is taken out of the counter.
        if (GetRoom(source, target) is not (> 0 and var amount) || source.TakeStacksOut(amount) is not [var taken])
            return false;

        if (target.Stack is { } there)
            there.Merge(taken);
        else
            target.Add(taken);
        return true;
    }

    public void SendEquipAnalyticsIfNeeded(IInventoryCell cellFrom, IInventoryCell cellTo, IInventories from, IInventories to)
    {
        // Moves within the worn gear, or wholly outside it, put nothing on or off and aren't
        // reported.
        if (from == Equip == (to == Equip))
            return;

        // The pair is ordered by side, not by direction: the first is what the character wears,
        // whether the drag goes on or off.
        var (worn, other) = from == Equip ? (cellFrom.Stack, cellTo.Stack) : (cellTo.Stack, cellFrom.Stack);
        if (worn is not null && other is not null && worn.CheckMerge(other))
            manager.AnalyticsManager.SendEquipMerge(other.GetDescription(), (other as DurabilityInventoryStack)?.NormalizedDurability ?? 0);
        else
            manager.AnalyticsManager.SendEquip(worn, other);
    }

    /// <summary>
    /// The source is left out, so a thing already worn isn't offered its own place.
    /// </summary>
    private IEnumerable<IInventoryCell> FittingCells(IInventoryCell source) =>
        Equip.Cells.Where(cell => cell != source && Equip.CheckDragItemTo(source, cell));

    /// <summary>
    /// Without a home builder there is no warehouse to ask, and the room is 0, which the callers
    /// treat as a refusal.
    /// </summary>
    private int GetRoom(WarehouseCell source, IInventoryCell target) =>
        manager.RunningWorld.GlobalMap.HomeBuilder is { } home
        && home.StorageInventories.Warehouses.CheckDropFromWarehouseToInventoryCell(source, target, out var amount)
            ? amount
            : 0;
}
