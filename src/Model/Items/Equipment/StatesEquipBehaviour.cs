/*
 * Applies or removes a worn item's stats by handing each one to the equip description of that
 * stat. Weared and Removed act only on an unbroken stack, while ApplyDurability switches the stats
 * when the stack breaks or is repaired. Backpacks and pet bands build on this through the base
 * calls.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Model.Items;

/// <summary>Gives the wearer the item's stats for as long as it isn't broken.</summary>
[TypeKey<EquipBehaviour>("states", "durability")]
public class StatesEquipBehaviour : EquipBehaviour
{
    public override void Weared(CharacterModel character, IInventoryStack stack, World world)
    {
        if (!IsBroken(stack))
            ApplyStats(character, stack, world);
    }

    public override void Removed(CharacterModel character, IInventoryStack stack, IInventoryStack? other, World world)
    {
        // A broken stack lost its stats in ApplyDurability already; removing them again would, for
        // instance, subtract its move speed twice.
        if (!IsBroken(stack))
            RemoveStats(character, stack, world);
    }

    public override bool CheckRemove(CharacterModel character, IInventoryStack stack, IInventoryCell? other, World world) => true;

    /// <summary>
    /// Must be called only when the broken state has changed, as a repeated call would apply or
    /// remove the stats again.
    /// </summary>
    public override void ApplyDurability(CharacterModel character, IInventoryStack stack, World world)
    {
        if (IsBroken(stack))
            RemoveStats(character, stack, world);
        else
            ApplyStats(character, stack, world);
    }

    private static bool IsBroken(IInventoryStack stack) => stack is DurabilityInventoryStack { IsBroken: true };

    private static void ApplyStats(CharacterModel character, IInventoryStack stack, World world)
    {
        // A stat without a description or without an equip part is skipped and has no effect on
        // the wearer.
        foreach (string statId in stack.GetStats())
            world.References.Stats.GetValueOrDefault(statId)?.Equip?.Weared(character, stack);
    }

    private static void RemoveStats(CharacterModel character, IInventoryStack stack, World world)
    {
        foreach (string statId in stack.GetStats())
            world.References.Stats.GetValueOrDefault(statId)?.Equip?.Removed(character, stack);
    }
}
