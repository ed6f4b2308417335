using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Story;

namespace Murvel.Client.Pets;

/// <summary>
/// Sends free pets with a bed to the workbenches that have nobody: to a new one at once, to the others when the player comes home, and
/// when a pet or a house is added. Of each pet that only lacks a bed the player is told once, and once more when a bed can be built.
/// A new workbench that produces by itself also asks for its store.
/// </summary>
public sealed class MurvelHousesController : BattleBehaviour, IBattlePart
{
    /// <summary>Seconds after the homecoming in which other things are to be said.</summary>
    private const double Settling = 3;

    /// <summary>The player has called them off work. They rest until the next homecoming.</summary>
    private readonly HashSet<PetModel> _resting = [];
    private readonly List<PetModel> _started = [];
    private (PetModel Pet, WorkbenchBuildingModel Workbench)? _bedless;
    private WorkbenchBuildingModel? _newProducer;
    private bool _mayHaveVacancies = true;
    private double _settledIn = Settling;

    public MurvelHousesController(BattleController battle) : base(battle)
    {
        Listen(battle.Location.Buildings, nameof(LocationBuildings.Added), HandleBuildingAdded);
        Listen(Player.Pets.Pets, nameof(PetsModel.PetAdded), (PetModel _) => { _mayHaveVacancies = true; });
        Listen(Workers, nameof(PetWorkersModel.WorkerChanged), HandleWorkerChanged);
    }

    private PetWorkersModel Workers => Player.Pets.PetWorkers;

    /// <summary>Whom the pinned task wants at work. A bed is kept for it when others go to work by themselves.</summary>
    private PetModel? Awaited => World.BattlepassSystem.PinnedTask.Objective is GetPetWorkersObjective { ProtoPetIds.Count: > 0 } task
        ? Player.Pets.Pets.AllPets.Find(pet => !pet.IsBoundWithWorkbench && task.Matches(pet))
        : null;

    /// <summary>By the ids of the pets whose lack of a bed the player knows of: whether they could do something about it.</summary>
    private Dictionary<string, bool> KnownBedless => World.BehaviourScenarioStates.GetOrCreateState("bedless").Bool;

    public void EngineBasedUpdate(double dt)
    {
        // The builder hides notices, and its user may be about to place the store.
        if (_newProducer is not null && Battle.BattleUiController.State == BattleUiState.Default)
        {
            AskForStore(_newProducer);
            _newProducer = null;
        }

        _settledIn -= dt;
        if (!_mayHaveVacancies || _settledIn > 0)
            return;
        _mayHaveVacancies = false;
        foreach (var workbench in Battle.Location.Buildings.Get<WorkbenchBuildingModel>().ToList())
            Staff(workbench, isNew: false);
        Announce();
    }

    private void HandleBuildingAdded(BuildingModel building)
    {
        if (building is WorkbenchBuildingModel workbench)
        {
            Staff(workbench, isNew: true);
            Announce();
            _newProducer = workbench.IsIdleWorkbench ? workbench : _newProducer;
        }

        _mayHaveVacancies |= building is MurvelHouseBuildingModel;
    }

    private void HandleWorkerChanged(PetModel pet)
    {
        if (pet.IsBoundWithWorkbench)
            _resting.Remove(pet);
        else
            _resting.Add(pet);
    }

    private void Staff(WorkbenchBuildingModel workbench, bool isNew)
    {
        if (workbench.Workbench.Description.WorkTask is not { } task || Workers.GetBoundPet(workbench) is not null)
            return;

        var able = Player.Pets.Pets.AllPets
            .Where(pet => !pet.InPocket && pet.CheckPetForBoundWorkbench() && pet.WorkTasks.ContainsKey(task))
            .Where(pet => isNew || !_resting.Contains(pet))
            .OrderByDescending(pet => pet.WorkTasks[task].Level).ToList();
        var awaited = isNew ? null : Awaited;
        if (able.Find(pet => HasBed(pet) && (pet == awaited || !IsLastBedFor(awaited, pet))) is not { } best)
        {
            if (able.Find(pet => !HasBed(pet) && !IsKnownBedless(pet)) is { } bedless)
                _bedless = (bedless, workbench);
            return;
        }

        Workers.SetWorkerBoundWorkbench(best, workbench);
        _started.Add(best);
    }

    private bool HasBed(PetModel pet) => Workers.HasFreeHomeSlotForElement(pet.AvatarDescription.Element);

    private bool IsLastBedFor(PetModel? awaited, PetModel other) =>
        awaited?.AvatarDescription.Element is { } element && element == other.AvatarDescription.Element
            && Workers.GetCapacityForElement(element) - Workers.GetOccupiedForElement(element) <= 1;

    private void Announce()
    {
        if (_started is [var only] && Workers.TryFindWorkbenchBuilding(only.WorkbenchInstanceId, out var workbench))
            Notify("ui_notify_worker_started".ToLocalized(only.Name, workbench.Description.GetName()), BattleUiNotifyHudType.Success);
        else if (_started.Count > 0)
            Notify("ui_notify_workers_started".ToLocalized(string.Join(", ", _started.Select(static pet => pet.Name))), BattleUiNotifyHudType.Success);
        else if (_bedless is var (pet, vacancy))
            AskForBed(pet, vacancy);
        _started.Clear();
        _bedless = null;
    }

    private bool IsKnownBedless(PetModel pet) =>
        KnownBedless.TryGetValue(pet.PetInstanceId, out var couldBuild) && (couldBuild || !CanBuild(FindHouse(pet)));

    private MurvelHouseBuildingDescription FindHouse(PetModel pet) => World.References.Buildings.Values.OfType<MurvelHouseBuildingDescription>()
        .First(house => house.Element == pet.AvatarDescription.Element);

    private bool CanBuild(BuildingDescription building) => BuilderShortcut.GetBuildRefusal(World, building) is null;

    private void AskForBed(PetModel pet, WorkbenchBuildingModel vacancy)
    {
        var house = FindHouse(pet);
        var term = !BuildingAvailability.CheckAvailableByBuildingsCount(house, Battle.Location) ? "ui_notify_worker_bedless_full"
            : CanBuild(house) ? "ui_notify_worker_bedless"
            : "ui_notify_worker_bedless_later";
        if (Manager.FindWayToBed(house) is not { } way)
            return;

        Battle.BattleUiController.ShowHudNotify(
            term.ToLocalized(pet.Name, vacancy.Description.GetName(), house.GetName(), house.BuildRecipe?.RequiredMinBpLevel ?? 0),
            BattleUiNotifyHudType.Warning,
            onClick: way);
        KnownBedless[pet.PetInstanceId] = CanBuild(house);
    }

    /// <summary>Without a store the product stays at the workbench, where a new player doesn't look for it.</summary>
    private void AskForStore(WorkbenchBuildingModel workbench)
    {
        var product = workbench.Workbench.Description.Recipes[0].ResultId;
        var store = World.References.Buildings.Values.OfType<WarehouseBuildingDescription>()
            .FirstOrDefault(store => store.ShowInMenu && store.Warehouse.Cells.ContainsKey(product));
        if (store is null || !CanBuild(store) || Battle.Location.Builder.StorageInventories.Warehouses.FindWarehouseForWorkbench(workbench) is not null)
            return;

        Battle.BattleUiController.ShowHudNotify(
            "ui_notify_workbench_storeless".ToLocalized(workbench.Description.GetName(), store.GetName()),
            BattleUiNotifyHudType.Warning,
            onClick: () => Manager.OpenBuilderFor(store));
    }
}
