/*
 * Applies an item's wear effects while it lies in the cell and has an owner. The constructor and
 * Add both end in SetWeared, which starts the effects and watches the durability of items that
 * wear down. Remove undoes both before the base takes the stack out. Without a character no
 * effects are applied.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Items;

/// <summary>A cell whose item is worn by its owner.</summary>
public sealed class EquipInventoryCell : InventoryCell
{
    public EquipInventoryCell(CharacterModel? character, InventoryCellDescription description, InventoryCellData data, World world)
        : base(character, description, data, world) => SetWeared();

    public EquipBehaviour? EquipBehaviour => Stack?.GetDescription().EquipBehaviour;

    public override void Add(IInventoryStack stack)
    {
        // The base goes first, because SetWeared works on the Stack that it has set.
        base.Add(stack);
        SetWeared();
    }

    public override bool CheckRemove(IInventoryCell? other) =>
        Stack is null || Character is null || (EquipBehaviour?.CheckRemove(Character, Stack, other, World) ?? true);

    public override void Remove(IInventoryStack? other = null)
    {
        // This has to run while Stack still holds the item, so the base call comes last.
        if (Stack is not null && Character is not null)
            EquipBehaviour?.Removed(Character, Stack, other, World);
        if (Stack is DurabilityInventoryStack worn)
            worn.DurabilityChanged -= OnDurabilityChanged;
        base.Remove(other);
    }

    private void SetWeared()
    {
        if (Stack is null || Character is null)
            return;

        if (Stack is DurabilityInventoryStack worn)
            worn.DurabilityChanged += OnDurabilityChanged;
        EquipBehaviour?.Weared(Character, Stack, World);
    }

    private void OnDurabilityChanged(DurabilityInventoryStack stack, int oldDurability, int newDurability)
    {
        // True only when durability crosses 1: from 1 to 0 or from 0 to 3, but not from 5 to 4.
        if (Character is not null && oldDurability < 1 != newDurability < 1)
            EquipBehaviour?.ApplyDurability(Character, stack, World);
    }
}
