/*
 * Keeps the bodies of the workers in this location in step with the list of workers and their
 * workbenches. SpawnWorkers puts in those who belong here; later changes arrive as events and go
 * through UpdateWorkerSpawnState, which spawns, despawns or leaves alone. At home, workers whose
 * workbench stands elsewhere are handed to RemoteWorkers instead of getting a body. Tick and
 * UpdateRemoteWorkbenches have to be called separately, and LeaveLocation empties the scene.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Pets;

/// <summary>
/// Puts the workers who belong here into the scene, and takes them out again. What they do is decided by the planner of work and by
/// their trees.
/// </summary>
public sealed class PetWorkersController : BattleBehaviour
{
    /// <summary>
    /// At most one entry for a pet. Only SpawnWorker adds to it and only DespawnWorker removes from
    /// it, so that the list and the scene agree.
    /// </summary>
    private readonly List<PetWorkerController> _spawnedWorkers = [];
    private readonly RemoteWorkers _remoteWorkers;
    private double _nextVipExperienceTs;

    public PetWorkersController(BattleController battle) : base(battle)
    {
        _remoteWorkers = new RemoteWorkers(World);
        _nextVipExperienceTs = World.TsNow.Now;
        Listen(Workers, nameof(Workers.WorkerChanged), UpdateWorkerSpawnState);
        Listen(Pets, nameof(Pets.PetAdded), OnPetAdded);
        Listen(Pets, nameof(Pets.PetRemoved), OnPetRemoved);
        // The pets already owned need the same subscription as those that come later. Each one is
        // undone by hand, in OnPetRemoved or Dispose.
        Pets.AllPets.ForEach(OnPetAdded);
        if (!battle.IsHome)
            return;

        Listen(Buildings, nameof(Buildings.Added), HandleHomeBuildingChanged);
        Listen(Buildings, nameof(Buildings.Removed), HandleHomeBuildingChanged);
        // Over a copy, because UpdateRemoteBinding can end in clearing a stale workbench, which
        // changes the workers' data during the walk.
        foreach (var worker in Workers.WorkersList.ToArray())
            UpdateRemoteBinding(worker);
    }

    private PetsModel Pets => Player.Pets.Pets;

    private PetWorkersModel Workers => Player.Pets.PetWorkers;

    private LocationBuildings Buildings => Battle.Location.Buildings;

    public void SpawnWorkers()
    {
        var here = Workers.WorkersList.FindAll(ShouldSpawnOnCurrentLocation);
        var greeters = Battle.PlayerController.CheckReviveRequirements()
            ? PetWorkersReviveSpawnBehaviour.CalculateSpawnPoses(
                Workers.WorkersList, PlayerModel.Position, Manager.PathfindingManager, Manager.Stage.Random)
            : [];
        foreach (var worker in here)
        {
            // A place near the reviving player goes before the position the worker already has.
            // Without one it keeps its position, unless the branch below applies.
            if (greeters.TryGetValue(worker, out var position))
            {
                worker.CharacterModel.SetPosition(position);
                worker.CharacterModel.SetDirectionTo(PlayerModel);
            }
            else if (worker.CharacterModel.Position == Vector3.Zero && Battle.IsHome)
            {
                // It was employed away from home and has never stood anywhere: the origin lies inside the nexus.
                SetupSpawnPosition(worker);
            }

            SpawnWorker(worker);
        }
    }

    public void Tick(double dt)
    {
        // By index, since a foreach would throw if an update led to a spawn or a despawn.
        for (var i = 0; i < _spawnedWorkers.Count; i++)
            _spawnedWorkers[i].Update(dt);
        UpdateVipExperience();
    }

    /// <summary>
    /// Does nothing away from home, where no remote bindings are made.
    /// </summary>
    public void UpdateRemoteWorkbenches(double dt) => _remoteWorkers.Update(dt);

    public void LeaveLocation()
    {
        // DespawnWorker takes the entry out of the list, and that is what ends this loop.
        while (_spawnedWorkers is [.., var last])
            DespawnWorker(last.Pet);
    }

    public override void Dispose()
    {
        base.Dispose();
        _remoteWorkers.Dispose();
        // Done before LeaveLocation, so that a change of binding raised while the workers are
        // taken out cannot spawn one again.
        foreach (var pet in Pets.AllPets)
            pet.WorkbenchBindingChanged -= UpdateWorkerSpawnState;
        LeaveLocation();
    }

    private void OnPetAdded(PetModel pet) => pet.WorkbenchBindingChanged += UpdateWorkerSpawnState;

    /// <summary>
    /// The pet may have a body here or a remote binding; both calls do nothing where there is none.
    /// </summary>
    private void OnPetRemoved(PetModel pet)
    {
        pet.WorkbenchBindingChanged -= UpdateWorkerSpawnState;
        _remoteWorkers.RemoveRemoteBinding(pet);
        DespawnWorker(pet);
    }

    private void HandleHomeBuildingChanged(BuildingModel building)
    {
        if (building is MurvelHouseBuildingModel)
            Workers.MarkRegenCacheDirty();
    }

    private BuildingModel? WorkbenchHere(PetModel worker) =>
        Buildings.TryGetBuildingByInstanceId(worker.WorkbenchInstanceId, out var workbench) ? workbench : null;

    /// <summary>
    /// A worker bound to a workbench in a valley appears in that valley only, and neither at home
    /// nor in a third place. An unbound one appears only at home.
    /// </summary>
    private bool ShouldSpawnOnCurrentLocation(PetModel worker) =>
        worker.IsBoundWithWorkbench ? WorkbenchHere(worker) is not null : Battle.IsHome;

    /// <summary>
    /// Handles changes of the worker list and of a pet's workbench alike, and can be called again
    /// without harm: a worker that still belongs here and has its body is not touched.
    /// </summary>
    private void UpdateWorkerSpawnState(PetModel pet)
    {
        if (!Workers.WorkersList.Contains(pet) || !ShouldSpawnOnCurrentLocation(pet))
            DespawnWorker(pet);
        else if (!_spawnedWorkers.Exists(spawned => spawned.Pet == pet))
        {
            // Away from home SpawnWorker itself puts the worker at its workbench, so no place is
            // looked for here.
            if (Battle.IsHome)
                SetupSpawnPosition(pet);
            SpawnWorker(pet);
        }

        UpdateRemoteBinding(pet);
    }

    private void UpdateRemoteBinding(PetModel pet)
    {
        // Always removed first, so that a move from one remote workbench to another replaces the
        // binding instead of adding a second.
        _remoteWorkers.RemoveRemoteBinding(pet);
        if (Battle.IsHome && Workers.WorkersList.Contains(pet) && !ShouldSpawnOnCurrentLocation(pet))
            _remoteWorkers.TryAddRemoteBinding(pet);
    }

    private void SpawnWorker(PetModel worker)
    {
        var character = worker.CharacterModel;
        if (_spawnedWorkers.Exists(spawned => spawned.Pet == worker))
        {
            Manager.Stage.Log.Warning($"Trying to spawn already spawned worker:{character.InstanceId}, despawning previous one");
            DespawnWorker(worker);
        }

        // It may come straight from the pocket, where it had a view with a fighter's trees.
        Battle.CharacterLeaveBattle(character);
        // Away from home its work is only shown; what it makes is counted at home.
        var shownAt = Battle.IsHome ? null : WorkbenchHere(worker);
        var relation = shownAt is null ? Pets.Description.WorkerBehaviourRelation : Pets.Description.VisualWorkerBehaviourRelation;
        character.SetBehaviourRelation(relation, remember: false);
        // The position is set before the view is made, so that the view first appears at the
        // workbench.
        if (shownAt is not null)
            SetupVisualWorkerPosition(character, shownAt);

        var view = Battle.AddCharacterView(character);
        Battle.PlaceCharacterViewToBattle(view);
        _spawnedWorkers.Add(new PetWorkerController(worker, view));
        // At home shownAt is null, so workers there stop here and are left to their trees.
        if (shownAt is not WorkbenchBuildingModel workbench)
            return;
        // The trees are switched off because the work to be shown is started by hand in the next
        // step.
        view.BehaviorTrees?.SetBehaviourEnabled(false);
        character.ManualCraftAction(Battle.Location, workbench, visualOnly: true);
    }

    private void DespawnWorker(PetModel worker)
    {
        // A pet without a body is passed over, so callers need not check.
        if (_spawnedWorkers.Find(spawned => spawned.Pet == worker) is not { } controller)
            return;
        _spawnedWorkers.Remove(controller);
        // Before the character leaves the battle, so that it does not carry the worker's
        // immortality with it.
        controller.Dispose();
        Battle.CharacterLeaveBattle(worker.CharacterModel);
    }

    private void SetupVisualWorkerPosition(CharacterModel character, BuildingModel workbench)
    {
        var center = CenterOf(workbench);
        // Where the view, its container or a free point is missing, the worker stands at the
        // centre of the building.
        character.SetPosition(Battle.FindBuildingView(workbench)?.EntryPointContainer?.GetInteractionPointForWorker(center) ?? center);
        // At the centre itself, as after the fallback above, there is no direction to turn to.
        if (!character.Position.IsInRangeXZ(center, 0.03f))
            character.SetDirectionTo(center);
    }

    private void SetupSpawnPosition(PetModel worker)
    {
        // Its own house comes first, then the nexus, and if there is neither, the player's
        // position.
        var anchor = Workers.GetWorkerHouseBuilding(worker) ?? (BuildingModel?)Buildings.Get<NexusBuildingModel>().FirstOrDefault();
        var ground = Manager.PathfindingManager.SnapOnNavMesh(anchor is null ? PlayerModel.Position : CenterOf(anchor));
        worker.CharacterModel.SetPosition(
            Battle.PetController.GetSpawnPosNear(rand: true, ground, new(0, Manager.Stage.Random.Range(0, 360), 0)));
    }

    private Vector3 CenterOf(BuildingModel building) => building.GetWorldPositionAlignedToGrid(Battle.Location.Description, 0.5f, 0.5f, 0);

    /// <summary>Up to two missed periods are made up for, one in a tick.</summary>
    private void UpdateVipExperience()
    {
        var now = World.TsNow.Now;
        // Without a bonus the timestamp is left to fall behind; the next step catches it up when a
        // bonus begins.
        if (now < _nextVipExperienceTs
            || Player.Vips.Bonuses.PetExperience is not { WorkerExperiencePeriod: > 0 and var period })
            return;
        // With a period of 60 and 100 as the time due, a tick at 220 moves it to 160, and the next
        // two ticks to 220 and 280, each paying one period. A tick at 250 is more than two periods
        // late: it pays once and the next is due at 310.
        _nextVipExperienceTs = (now > _nextVipExperienceTs + (2 * period) ? now : _nextVipExperienceTs) + period;
        Workers.ApplyVipExperience(period);
    }
}
