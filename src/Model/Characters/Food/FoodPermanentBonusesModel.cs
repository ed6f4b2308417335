/*
 * Keeps a saved record for each food bonus that was granted and turns the records into stat
 * increments. The constructor pairs each boosted stat with its type and drops records of unknown
 * ids, but writes no stat. Init must follow to apply all types; after that OnFoodConsumed applies
 * only the type that has changed. The same record also holds whether the player still has to be
 * told of the bonus.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Characters;

/// <summary>The bonuses that the player's character has earned for good by eating foods for the first time.</summary>
public sealed class FoodPermanentBonusesModel
{
    private readonly World _world;
    private readonly FoodPermanentBonusesData _data;
    private readonly Descriptions<FoodPermanentBonusDescription> _descriptions;
    private readonly OrderedDictionary<string, FoodPermanentBonusModel> _models = [];

    public FoodPermanentBonusesModel(FoodPermanentBonusesData data, Player player, World world)
    {
        _world = world;
        _data = data;
        _descriptions = world.References.FoodPermanentBonuses;
        foreach (var (type, stat) in GetBoostedStats(player.Character.Stats))
            _models[type] = new FoodPermanentBonusModel(type, stat, _descriptions.Values);
        Validate();
    }

    public event Action<FoodPermanentBonusDescription>? PermanentBonusReceived;

    /// <summary>Writes all granted bonuses into the stats.</summary>
    public void Init()
    {
        foreach (var model in _models.Values)
            model.Apply(this);
    }

    /// <summary>
    /// A missing record and one whose Ts is 0 both count as not consumed.
    /// </summary>
    public bool IsConsumed(string id) => _data.Records.GetValueOrDefault(id) is { Ts: not 0 };

    public void OnFoodConsumed(FoodPermanentBonusDescription description)
    {
        // Eating the food again must neither replace the first timestamp nor set the notification
        // back to Gathered.
        if (IsConsumed(description.Id))
            return;

        _data.Records[description.Id] =
            new FoodPermanetntBonusData { Ts = _world.TsNow.Now, Notification = (int)FoodPermanentBonusNotification.Gathered };
        // Comes after the record is written, because the model sums whatever IsConsumed reports.
        // The sum is made anew and not added to the stat: with 5 granted before and 3 now, it
        // writes 8. A type without a model is still recorded and announced.
        _models.GetValueOrDefault(description.Type)?.Apply(this);
        PermanentBonusReceived?.Invoke(description);
    }

    public void SetNotified(FoodPermanentBonusDescription description) =>
        _data.Records.GetValueOrDefault(description.Id)?.Notification = (int)FoodPermanentBonusNotification.None;

    public FoodPermanentBonusNotification GetNotificationState(FoodPermanentBonusDescription description) =>
        (FoodPermanentBonusNotification)(_data.Records.GetValueOrDefault(description.Id)?.Notification ?? 0);

    public List<FoodPermanentBonusDescription> GetNotNotifiedBonuses() =>
        [.. _descriptions.Values.Where(bonus => GetNotificationState(bonus) != FoodPermanentBonusNotification.None)];

    public int BonusesCount() => _data.Records.Keys.Count(IsConsumed);
    public int BonusesCount(IReadOnlySet<string> filterIds) => filterIds.Count(IsConsumed);

    /// <summary>
    /// The first item of each pair must equal the type in the bonus table, or the stat's model
    /// finds no bonuses. The last four use fixed names in place of the stat's Id.
    /// </summary>
    private static (string Type, IFoodBoostedStat Stat)[] GetBoostedStats(StatsModel stats) =>
    [
        (stats.Health.Id, stats.Health),
        (stats.Strength.Id, stats.Strength),
        (stats.Stamina.Id, stats.Stamina),
        (stats.Dexterity.Id, stats.Dexterity),
        (stats.Wisdom.Id, stats.Wisdom),
        (stats.WaterPressureResistance.Id, stats.WaterPressureResistance),
        (stats.GatheringSpeedModifier.Id, stats.GatheringSpeedModifier),
        (stats.ReducedDetectionRadius.Id, stats.ReducedDetectionRadius),
        (stats.DeathPenaltyReduction.Id, stats.DeathPenaltyReduction),
        (stats.FirearmResistance.Id, stats.FirearmResistance),
        (stats.SteelarmResistance.Id, stats.SteelarmResistance),
        (stats.AnimalResistance.Id, stats.AnimalResistance),
        (stats.PetBonusDamage.Id, stats.PetBonusDamage),
        ("move_speed", stats.MoveSpeed),
        ("critical_chance", stats.CriticalChance),
        ("evasion", stats.Evasion),
        ("critical_damage", stats.CriticalDamage),
    ];

    private void Validate()
    {
        // The ids are copied to a list first, since the loop removes from the collection that it
        // reads. Without this step BonusesCount would also count bonuses that no longer have a
        // description.
        foreach (var id in _data.Records.Keys.Where(id => !_descriptions.ContainsKey(id)).ToList())
        {
            _data.Records.Remove(id);
            GameLog.Info($"Food bonus {id} removed because not found in json");
        }
    }
}
