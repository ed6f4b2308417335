/*
 * Turns a pet's stats into two tooltip rows, health before power. Both public overloads end in
 * Rows, one with stats given directly and one with those of the pets' characters. Without new
 * stats the second values are null.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Interface;

/// <summary>A pet's health and power, with what they become as second values.</summary>
public static class PetTooltipExtensions
{
    public static List<ITooltipProperty> GetStatsTooltipProperties(BaseStatsModel oldStats, BaseStatsModel? newStats, World world) =>
        Rows(oldStats.Health, oldStats.Strength, newStats?.Health, newStats?.Strength, world);

    public static List<ITooltipProperty> GetStatsTooltipProperties(this PetModel pet, PetModel? newPet, World world)
    {
        var (stats, newStats) = (pet.CharacterModel.Stats, newPet?.CharacterModel.Stats);
        return Rows(stats.Health, stats.Strength, newStats?.Health, newStats?.Strength, world);
    }

    /// <summary>
    /// Health is compared by its maximum, not by what is left of it, and power by the amount of
    /// strength. The new stats may be null, each on its own.
    /// </summary>
    private static List<ITooltipProperty> Rows(
        HealthStatModel health, HardPointStatModel strength, HealthStatModel? newHealth, HardPointStatModel? newStrength, World world)
    {
        var rows = new TooltipPropertyList(world);
        rows.Add("pet_stats_health", health.Maximum, newHealth?.Maximum);
        rows.Add("power", strength.Amount, newStrength?.Amount);
        return rows.Values;
    }
}
