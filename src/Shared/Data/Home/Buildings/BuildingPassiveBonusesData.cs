/*
 * Holds the combined passive bonuses of a clan base, one total for each bonus. Every total starts
 * at 0, which stands for no bonus. Some are fractional, such as TravelDiscount, while others, such
 * as ClanSize, are whole numbers.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Sums over the buildings of the clan base and their modules.</summary>
public sealed class BuildingPassiveBonusesData
{
    /// <summary>
    /// Saved under "exp", so the attribute's name and not the field's is what stored data depends
    /// on.
    /// </summary>
    [JsonName("exp")] public float ExpMod;
    [JsonName("food_bonus_mod")] public float FoodBonusMod;
    [JsonName("electricity")] public int Electricity;
    [JsonName("travel_discount")] public float TravelDiscount;
    [JsonName("clan_size")] public int ClanSize;
    [JsonName("hq_safe_storage")] public int HqSafeStorage;
    [JsonName("mine_production")] public int MineProduction;
    [JsonName("train_station_gold")] public float TrainStationGold;
    [JsonName("mine_storage")] public int MineStorage;
    [JsonName("mine_convertion")] public int MineConvertion;
    [JsonName("watchtowers_count")] public int WatchtowersCount;
}
