namespace Murvel.Model.Characters;

/// <summary>Knows which stat each type of temporary food bonus raises.</summary>
public static class FoodTemporaryBonusModelFactory
{
    /// <summary>Null for a type that is shown but changes no stat.</summary>
    public static FoodTemporaryBonusModel? Create(string type, CharacterModel character) =>
        FindStat(type, character.Stats) is { } stat ? new FoodTemporaryBonusModel(type, stat) : null;

    private static IFoodBoostedStat? FindStat(string type, StatsModel stats) => type switch
    {
        HealthStatModel.StatId => stats.Health,
        "move_speed" => stats.MoveSpeed,
        "critical_hit_chance" => stats.CriticalChance,
        "evasion" => stats.Evasion,
        "gathering_speed_modifier" or "warm_modifier" or "cool_modifier" or "firearm_resistance" or "steelarm_resistance"
            or "animal_resistance" or "water_pressure_resistance" or "pet_bonus_damage" or "mosquito_reduction"
            or "experience_modifier" => stats.GetDynamicStat(type),
        _ => stats.GetHardPointStat(type),
    };
}
