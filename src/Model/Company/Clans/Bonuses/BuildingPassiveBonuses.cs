/*
 * Adds up passive bonuses by type and copies the sums of the types it knows into the saved data,
 * from which the properties read. CacheBonuses starts again from nothing on each call, so it needs
 * the full list of bonuses, not just the new ones. Before the first call the properties show what
 * the saved data held.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>The sums of passive bonuses. They are saved, so they count before the clan server has answered.</summary>
public class BuildingPassiveBonuses(BuildingPassiveBonusesData? saved = null)
{
    private readonly BuildingPassiveBonusesData _data = saved ?? new BuildingPassiveBonusesData();
    private Dictionary<string, float> _values = [];

    public event Action? OnChange;

    /// <summary>Added to the multiplier of experience.</summary>
    public float ExpMod => _data.ExpMod;

    public float FoodBonusMod => _data.FoodBonusMod;

    public int Electricity => _data.Electricity;

    /// <summary>The share of a journey's time that is saved.</summary>
    public float TravelDiscount => _data.TravelDiscount;

    /// <summary>The most members.</summary>
    public int ClanSize => _data.ClanSize;

    public int HqSafeStorage => _data.HqSafeStorage;

    /// <summary>Gold a day.</summary>
    public int MineProduction => _data.MineProduction;

    public float TrainStationGold => _data.TrainStationGold;

    public int MineStorage => _data.MineStorage;

    public int MineConvertion => _data.MineConvertion;

    public int WatchtowersCount => _data.WatchtowersCount;

    public void CacheBonuses(IEnumerable<BuildingPassiveBonusDescription?> bonuses)
    {
        var oldValues = _values;
        // OfType drops the null entries, and amounts of one type add up: "clan_size" 10 and
        // "clan_size" 5 become one entry of 15.
        _values = new(bonuses.OfType<BuildingPassiveBonusDescription>().AggregateBy(bonus => bonus.Type, 0f, (sum, bonus) => sum + bonus.Amount));
        _data.ExpMod = Sum("exp");
        _data.FoodBonusMod = Sum("food_bonus_mod");
        // The cast cuts the fraction off the sum, not off each bonus, so two bonuses of 1.5 give
        // 3.
        _data.Electricity = (int)Sum("electricity");
        _data.TravelDiscount = Sum("travel_discount");
        _data.ClanSize = (int)Sum("clan_size");
        _data.HqSafeStorage = (int)Sum("hq_safe_storage");
        _data.MineProduction = (int)Sum("mine_production");
        _data.TrainStationGold = Sum("train_station_gold");
        _data.MineStorage = (int)Sum("mine_storage");
        _data.MineConvertion = (int)Sum("mine_convertion");
        _data.WatchtowersCount = (int)Sum("watchtowers_count");
        // Except finds only new or altered pairs, so the counts are compared too, to catch a type
        // that vanished. The first call compares with an empty dictionary and not with the saved
        // data.
        if (_values.Count != oldValues.Count || _values.Except(oldValues).Any())
            OnChange?.Invoke();
    }

    /// <summary>
    /// A type without bonuses gives 0, which overwrites its saved value.
    /// </summary>
    private float Sum(string type) => _values.GetValueOrDefault(type);
}
