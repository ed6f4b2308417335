/*
 * Ties the backpack's cells to the stack being worn. Weared adds the inventory part for the
 * player, Removed takes it away, and CheckRemove tells beforehand whether the contents would still
 * fit. Broken cells are marked again on wearing and on a durability change, and the base class
 * handles the stats each time.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Adds a second part to the player's inventories, and comes off only if the items fit without it.</summary>
[TypeKey<EquipBehaviour>("backpack")]
public sealed class BackpackEquipBehaviour(RawNode node) : StatesEquipBehaviour
{
    /// <summary>The place of the backpack's cells among the wearer's inventory parts.</summary>
    public const int PartIndex = 1;

    public string BackpackInventoryId { get; } = node.GetId<InventoryDescription>("inventory_id");

    public override void Weared(CharacterModel character, IInventoryStack stack, World world)
    {
        // After loading, the part is there already.
        if (character.IsPlayer && character.Inventories.InventoryParts.Count == PartIndex)
        {
            var layout = world.References.Inventories[BackpackInventoryId];
            character.Inventories.AddInventory(character, layout);
            world.Player?.EquipHistory.AddBestEquipedBackpack(layout.Cells.Count, world.TsNow.Now);
        }

        // Has to follow AddInventory, since it marks the cells of the part added there.
        MarkBrokenCells(character, stack);
        base.Weared(character, stack, world);
    }

    public override void Removed(CharacterModel character, IInventoryStack stack, IInventoryStack? other, World world)
    {
        // Wearers without a backpack part, such as characters other than the player, have nothing
        // to remove.
        if (character.Inventories.InventoryParts.Count == PartIndex + 1)
            character.Inventories.RemoveInventory(PartIndex, strict: false);
        base.Removed(character, stack, other, world);
    }

    /// <summary>
    /// Compares the cells needed with those left after the swap. With 10 main cells and 14 needed,
    /// a replacement with 6 working cells is enough (16), but taking the backpack off without one
    /// is not (10).
    /// </summary>
    public override bool CheckRemove(CharacterModel character, IInventoryStack stack, IInventoryCell? other, World world)
    {
        var inventories = character.Inventories;
        if (inventories.InventoryParts.Count <= PartIndex)
            return true;

        int needed = inventories.CompactCellsCount();
        // The backpack itself is going into an empty cell of these inventories, so it needs room
        // too.
        if (other is { Stack: null } && inventories.Cells.Contains(other))
            needed++;
        // The second quick cell would be lost with this backpack, so the stack in it needs a cell
        // elsewhere.
        if (HasQuickCell(stack) && !HasQuickCell(other?.Stack) && character.EquipCells.SecondQuickCell is { Stack: not null })
            needed++;
        return inventories.InventoryParts[0].Cells.Count + WorkingCells(other?.Stack, world) >= needed;
    }

    public override void ApplyDurability(CharacterModel character, IInventoryStack stack, World world)
    {
        MarkBrokenCells(character, stack);
        base.ApplyDurability(character, stack, world);
    }

    private static bool HasQuickCell(IInventoryStack? stack) =>
        stack is not null && stack.GetStat(InventoryStackStatsDescription.SecondQuickCellEnabledStat) != 0;

    /// <summary>How many cells a stack gives when it is worn; 0 unless it is a backpack.</summary>
    private static int WorkingCells(IInventoryStack? stack, World world)
    {
        if (stack?.GetDescription().EquipBehaviour is not BackpackEquipBehaviour backpack)
            return 0;

        // A layout of 8 cells with 3 broken gives 5.
        int count = world.References.Inventories[backpack.BackpackInventoryId].Cells.Count;
        return count - InventoriesHelper.GetBackpackBrokenCellsCount(stack, count);
    }

    private static void MarkBrokenCells(CharacterModel character, IInventoryStack stack)
    {
        if (character.Inventories.InventoryParts.ElementAtOrDefault(PartIndex) is not { Cells: var cells })
            return;

        // The broken cells are the last ones: with 3 of 8 broken, indexes 5 to 7 are marked. The
        // others are set to false, which clears old marks after a repair.
        int working = cells.Count - InventoriesHelper.GetBackpackBrokenCellsCount(stack, cells.Count);
        for (int i = cells.Count - 1; i >= 0; i--)
            cells[i].IsBroken = i >= working;
    }
}
