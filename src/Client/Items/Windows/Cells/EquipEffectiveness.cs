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
