/*
 * Works out whether a clan base is lit: it must be night, and the power plant in use must have a
 * defender. Buildings that come and go, changes of the plant's defence and the passing hours all
 * lead to UpdateState, which raises OnStateChanged only when the result differs. Away from clan
 * bases nothing is listened to, and both flags stay false.
 */
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Company;

/// <summary>Lights a clan base at night, as long as somebody defends its power plant.</summary>
public sealed class DefenceLighting : BattleBehaviour
{
    private ClanBuildingController? _powerPlantBuilding;

    public DefenceLighting(BattleController battle) : base(battle)
    {
        if (!battle.Location.Description.IsClanBase)
            return;

        var (buildings, time) = (battle.Location.Buildings, Player.DayNightTime);
        _powerPlantBuilding = buildings.ValuesToListAlloc.Select(TryGetPowerPlantBuilding).FirstOrDefault(static plant => plant is not null);
        Follow(_powerPlantBuilding);
        Listen(buildings, nameof(buildings.Added), OnBuildingAdded);
        Listen(buildings, nameof(buildings.Removed), OnBuildingRemoved);
        Listen(time, nameof(time.HourChanged), OnHourChanged);
        // Sets the first state while nobody can have subscribed yet, so users have to read
        // IsActive and IsNight once themselves.
        UpdateState();
    }

    /// <summary>Tells whether the base is lit.</summary>
    public event Action<bool>? OnStateChanged;

    public event Action<bool>? OnNightChanged;

    public bool IsActive { get; private set; }

    public bool IsNight { get; private set; }

    private bool CheckIsNight()
    {
        var (hours, now) = (World.References.ClanPvPDescription.NightDebuff, Player.DayNightTime.CurrentTime);
        // The night runs over midnight, so one comparison is enough. From 22 to 6, both 23 and 3
        // are night, while 12, 22 and 6 exactly are not.
        return now > hours.StartHour || now < hours.EndHour;
    }

    /// <summary>
    /// Recognises a plant by what its bonus does, not by its kind. Null also if the battle has no
    /// view for the building.
    /// </summary>
    private ClanBuildingController? TryGetPowerPlantBuilding(BuildingModel building) =>
        building is ClanBuildingModel { Description.GlobalDefenceBonusId: var bonusId }
        && World.References.BuildingGlobalDefenceBonusDescriptions.GetValueOrDefault(bonusId) is RemoveNightDebuffBuildingGlobalDefenceBonusDescription
            ? Battle.FindBuildingView(building) as ClanBuildingController
            : null;

    private void Follow(ClanBuildingController? plant)
    {
        // A plant followed earlier may still report, but UpdateState asks only the one in
        // _powerPlantBuilding.
        if (plant is not null)
            Listen(plant, nameof(plant.OnDefenceChanged), (ClanBuildingController _) => UpdateState());
    }

    private void UpdateState()
    {
        IsNight = CheckIsNight();
        var isActive = IsNight && _powerPlantBuilding?.IsDefended() == true;
        if (isActive == IsActive)
            return;
        IsActive = isActive;
        OnStateChanged?.Invoke(isActive);
    }

    private void OnHourChanged()
    {
        // Compared before UpdateState, which overwrites IsNight. Hours that pass within the same
        // day or night end here.
        if (CheckIsNight() == IsNight)
            return;
        UpdateState();
        OnNightChanged?.Invoke(IsNight);
    }

    /// <summary>The newest plant counts.</summary>
    private void OnBuildingAdded(BuildingModel building)
    {
        if (TryGetPowerPlantBuilding(building) is not { } plant)
            return;
        _powerPlantBuilding = plant;
        Follow(plant);
        UpdateState();
    }

    private void OnBuildingRemoved(BuildingModel building)
    {
        if (_powerPlantBuilding?.Model != building)
            return;
        _powerPlantBuilding = null;
        UpdateState();
    }
}
