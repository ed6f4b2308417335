using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

public enum EquipRelationEnum
{
    Lower = -1,
    Same = 0,
    Higher = 1,
}

/// <summary>Ranks gear by one number for each kind.</summary>
public static class EquipEffectiveness
{
    /// <summary>Against the best of what is worn where the item could go. Tools and catch balls aren't compared.</summary>
    public static EquipRelationEnum Compare(IInventoryStack stack, World world)
    {
        var item = stack.GetDescription();
        if (!stack.IsEquipment() || item.ToolDescription is not null || item.IsCatchBall || Of(stack, world) is not { } value)
            return EquipRelationEnum.Same;

        var best = float.MinValue;
        foreach (var cell in world.Player.Character.Equip.Cells)
        {
            if (cell is { Stack: { } worn, Tag: not ("quick" or "catch_ball") } && item.Tags.Contains(cell.Tag))
                best = Math.Max(best, Of(worn, world) ?? best);
        }

        return (EquipRelationEnum)value.CompareTo(best);
    }

    /// <summary>The player puts on what they have just made, if it is worth that.</summary>
    public static void PutOnNew(string itemId, World world)
    {
        if (world.Player.Character.Inventories.Cells.LastOrDefault(cell => cell.Stack?.Id == itemId && !TooltipModel.IsBroken(cell.Stack)) is { } cell)
            PutOnNew(cell, world);
    }

    /// <summary>
    /// The same with what lies in a cell of the bag, unless something as good is worn in its place. Whoever has chosen a bow isn't handed a
    /// sword, a backpack in use is changed by its wearer alone, as is the ball to throw, and a meal doesn't take the place of the next tonic.
    /// Bandages for murvels do make room for the player's own medicine where there is no second quick slot.
    /// </summary>
    public static void PutOnNew(IInventoryCell cell, World world)
    {
        var player = world.Player.Character;
        if (cell.Stack is { } made && !TooltipModel.IsBroken(made)
            && !world.Tutorial.CheckTutorialAutoEquipDisabled()
            && !made.GetDescription().Tags.Contains("food")
            && FindPlace(made) is { } place && player.Inventories.CheckDragItemTo(cell, place)
            && (place.Stack is not { } worn || worn.CheckMerge(made) || IsSuccessor(made, worn) || IsOwnMedicine(made, worn)))
            player.Inventories.DragItemTo(player, cell, player.Equip, place, moveRemainingAmount: false);

        // Of the two quick slots, the one with more of the same, or else an empty one.
        IInventoryCell? FindPlace(IInventoryStack made) =>
            player.Equip.Cells.FirstOrDefault(other => other.Stack?.CheckMerge(made) == true)
            ?? player.Equip.GetFreeCell(made) ?? player.FindEquipInventoryCell(made);

        bool IsOwnMedicine(IInventoryStack made, IInventoryStack worn) =>
            made.GetDescription() is { IsForMurvels: false } item && item.Tags.Contains("medicine") && worn.GetDescription().IsForMurvels;

        bool IsSuccessor(IInventoryStack made, IInventoryStack worn)
        {
            var (item, old) = (made.GetDescription(), worn.GetDescription());
            return item.EquipBehaviour is not BackpackEquipBehaviour && item.Tags.SetEquals(old.Tags)
                && (TooltipModel.IsBroken(worn)
                    || (item.ToolDescription is not null ? item.Tier > old.Tier : Compare(made, world) == EquipRelationEnum.Higher));
        }
    }

    /// <summary>Null for what has no measure.</summary>
    private static float? Of(IInventoryStack stack, World world)
    {
        var item = stack.GetDescription();
        var tags = item.Tags;
        if (tags.Contains("weapon"))
        {
            return item.WeaponDescription is { } weapon
                ? (weapon.Damage + Stat(stack, "damage")) * BattleSystemFormulas.AttackSpeedCalculate(weapon, stack, null)
                : null;
        }

        if (item.IsArmor)
            return Stat(stack, "armor");
        if (tags.Contains("ring1") || tags.Contains("ring2") || tags.Contains("amulet"))
            return stack.GetStats().Sum(stat => Stat(stack, stat));
        return item.EquipBehaviour switch
        {
            BackpackEquipBehaviour => TooltipModel.GetBackpackCellsCount(item, world.References),
            PocketPetBandEquipBehaviour band => band.PetCapacity,
            _ => item.IsSatellite && stack.GetStat("satellite_barrier") is > 0 and var barrier ? barrier : null,
        };
    }

    private static float Stat(IInventoryStack stack, string statId) => TooltipModel.IsBroken(stack) ? 0 : stack.GetStat(statId);
}
