/*
 * Turns a piece of gear into a single number, so that a stack can be compared with what is worn in
 * the places it could go. GetBestEquippedEffectivenessValue finds the worn rivals by cell tag and
 * keeps the highest number, and TryGetMostStackEffectiveValue gives the number of one stack. Both
 * rest on Measure, which picks the formula by kind of item.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>
/// The values match the sign of a comparison: -1, 0 or 1.
/// </summary>
public enum EquipRelationEnum
{
    Lower = -1,
    Same = 0,
    Higher = 1,
}

/// <summary>Ranks gear by one number for each kind.</summary>
public static class EquipEffectiveness
{
    /// <summary>
    /// The best of what is worn where a stack could go; with nothing there, less than anything has. Tools and catch balls aren't compared.
    /// </summary>
    public static bool GetBestEquippedEffectivenessValue(IInventoryStack stack, World world, out float best)
    {
        best = float.MinValue;
        var item = stack.GetDescription();
        if (!stack.IsEquipment() || item.ToolDescription is not null || item.IsCatchBall)
            return false;

        // Worn measures of 3 and 5 leave 5. Worn things without a measure are passed over, and if
        // none has one, the result is still true with float.MinValue.
        foreach (var worn in ResolveSuitableEquippedStacks(item, world))
        {
            if (TryGetMostStackEffectiveValue(worn, world, out var value))
                best = Math.Max(best, value);
        }

        return true;
    }

    /// <returns>False for what has no measure.</returns>
    public static bool TryGetMostStackEffectiveValue(IInventoryStack stack, World world, out float value)
    {
        var measure = Measure(stack, world);
        // The 0 given with false means no measure, unlike the 0 given with true, which broken
        // armour gets.
        value = measure ?? 0;
        return measure is not null;
    }

    /// <summary>
    /// A cell suits if its tag is among the item's tags; OfType drops the empty cells.
    /// </summary>
    private static IEnumerable<IInventoryStack> ResolveSuitableEquippedStacks(InventoryStackDescription item, World world) =>
        world.Player.Character.Equip.Cells.Where(cell => cell.Tag is not ("quick" or "catch_ball") && item.Tags.Contains(cell.Tag))
            .Select(static cell => cell.Stack).OfType<IInventoryStack>();

    private static float? Measure(IInventoryStack stack, World world)
    {
        var item = stack.GetDescription();
        var tags = item.Tags;
        if (tags.Contains("weapon"))
        {
            // Damage 10 with a stat of 2 at speed 1.5 gives 18. When broken, the stat counts as 0,
            // so the same speed gives 15.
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
