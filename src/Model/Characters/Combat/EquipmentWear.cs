using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>Wears out what characters fight with and in, and deals with what breaks.</summary>
public static class EquipmentWear
{
    /// <summary>Applies the wear that a hit on this character has caused.</summary>
    public static void ApplyStackCorruption(List<StackCorruptionResolution>? corruption, CharacterModel target, World world)
    {
        for (var i = 0; i < corruption?.Count; i++)
            Wear(corruption[i].Stack, corruption[i].DurabilityDamage, corruption[i].Inventories, target, world);
    }

    /// <summary>Takes durability from an item. Returns whether this is what broke it.</summary>
    public static bool Wear(DurabilityInventoryStack stack, int loss, IInventories holder, CharacterModel character, World world)
    {
        if (stack.IsBroken)
            return false;

        if (character.IsClanPvP)
            stack.ChangeDurability(-loss, world.References.ClanPvPDescription.DefenceSlot.DefenderDurabilityMult);
        else
            stack.ChangeDurability(-loss);
        if (!stack.IsBroken)
            return false;

        if (character.IsPlayer)
        {
            world.Providers.Analytics.SendResourceSpend(stack.Id, "broken", stack.GetAmount(), "broken", "", stack.Rating?.Id ?? "");
            world.Providers.Analytics.SendEquip(stack, null);
            world.WorldEventBus.SendDurabilityItemBroken(stack);
        }

        if (stack.ShouldBeRemoved)
            holder.RemoveStack(stack);
        return true;
    }
}
