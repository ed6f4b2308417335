/*
 * Builds the planner's picture of the base at one moment from live buildings and pets.
 * CalculateTargets lists the sites and workbenches that want work, and their position in
 * PhantomObjects serves as their index from then on. It also notes which index belongs to a
 * workbench id and to a character drafted for construction. CalculateWorkers copies the enabled
 * pets and looks their indices up in those two maps, so it must run after CalculateTargets.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Model.Pets;

/// <summary>
/// The snapshot of the base on which the planner works. Each plan refills it: first the time, then targets, then workers.
/// </summary>
public sealed class MasterMindV2PhantomWorld
{
    /// <summary>More than any squared distance: pets with craft work go to a site only when no others can.</summary>
    private const float CrafterPenalty = 1000000;

    private readonly Dictionary<string, int> _workbenchInstanceIdToTargetIndex = [];
    private readonly Dictionary<CharacterModel, int> _forcedToConstructTargetIndex = [];
    private readonly AiLastSelection<CharacterModel> _closestSelection = new();

    public MasterMindV2PhantomDayNight PhantomDayNight { get; private set; }
    public FeederBuildingModel? Feeder { get; private set; }
    public List<MasterMindV2PhantomWorker> PhantomWorkers { get; } = [];
    public List<MasterMindV2PhantomObject> PhantomObjects { get; } = [];
    public bool InterruptMagnetic { get; private set; }

    public void CalculateCurrentPhantomTime(double timePassed, DayNightTimeModel dayNight, ITsNow tsNow)
    {
        float time24 = dayNight.CalculateHistoricalTime24(timePassed);
        // With timePassed 600 and a clock of 10000, the snapshot stands at 9400, and the day or
        // night state is the one for that moment.
        PhantomDayNight = new(dayNight, time24, dayNight.Description.SearchLogicState(time24), tsNow.Now - timePassed);
    }

    public void CalculateTargets(PetsSystem pets, LocationBuildings homeBuildings, World world)
    {
        PhantomObjects.Clear();
        Feeder = null;
        _workbenchInstanceIdToTargetIndex.Clear();
        AddBuildingTargets(homeBuildings, isRemote: false);
        var remote = world.References.WorkbenchSystem.RemoteWorkbenchLocations;
        for (int i = 0; i < remote.Count; i++)
        {
            if (world.GlobalMap.FindLocation(remote[i]) is { } location)
                AddBuildingTargets(location.Buildings, isRemote: true);
        }

        // This comes after home and remote targets are in, because the choice of pets asks whether
        // their workbench is a target.
        CalculateForceConstructionTargets(pets);
    }

    public void CalculateWorkers(PetsSystem pets, bool interruptMagnetic)
    {
        PhantomWorkers.Clear();
        InterruptMagnetic = interruptMagnetic;
        foreach (var pet in pets.PetWorkers.WorkersList)
        {
            if (!pet.Worker.IsEnabledForMasterMind)
                continue;

            // Hunger grows towards its maximum, so 30 of 100 leaves 70 to use up.
            PhantomWorkers.Add(new(
                pet,
                pet.Hunger.Maximum - pet.Hunger.Amount,
                pet.CharacterModel.Stats.WorkSpeedModifier.Amount,
                GetBoundTargetIndex(pet),
                _forcedToConstructTargetIndex.GetValueOrDefault(pet.CharacterModel, -1)));
        }
    }

    /// <summary>
    /// The default must be -1, since 0 is the first target's index. A bound pet whose workbench is
    /// no target now also gets -1.
    /// </summary>
    private int GetBoundTargetIndex(PetModel pet) => _workbenchInstanceIdToTargetIndex.GetValueOrDefault(pet.WorkbenchInstanceId ?? "", -1);

    private void AddBuildingTargets(LocationBuildings buildings, bool isRemote)
    {
        for (int i = 0; i < buildings.Count; i++)
        {
            var building = buildings.Values[i];
            // Feeders are noted before the check for work, so one without work counts too; with
            // several at home the last one stays.
            if (!isRemote && building is FeederBuildingModel feeder)
                Feeder = feeder;
            if (building.Work is not { } work)
                continue;

            // A workbench under construction is a site, not a craft target, and sites away from
            // home are left out.
            if (!building.IsUnderConstruction())
            {
                if (building is WorkbenchBuildingModel workbench)
                    AddCraftTarget(workbench, work, isRemote);
            }
            else if (!isRemote && building.Description.Construction?.WorkTask is { } task)
            {
                int priority = task.Priority + building.GetAdditionalConstructPriority();
                PhantomObjects.Add(new(building, null, work, task, work.PlayerIsInWorkers, priority, IsRemote: false));
            }
        }
    }

    private void AddCraftTarget(WorkbenchBuildingModel building, WorkModel work, bool isRemote)
    {
        var workbench = building.Workbench;
        if (workbench.Description is not { ManualCraft: true, WorkTask: { } task } || !workbench.ShouldAssignWorkers())
            return;

        // The count before the add is the index that the new target will have: with three targets
        // present it is 3.
        _workbenchInstanceIdToTargetIndex[building.InstanceId] = PhantomObjects.Count;
        int priority = task.Priority + building.GetAdditionalCraftPriority() + workbench.CalculateDeficitPriority();
        PhantomObjects.Add(new(null, building, work, task, work.PlayerIsInWorkers, priority, isRemote));
    }

    private void CalculateForceConstructionTargets(PetsSystem pets)
    {
        _forcedToConstructTargetIndex.Clear();
        // Sites are served in list order, so an earlier one can take a pet that stands nearer to a
        // later one.
        for (int i = 0; i < PhantomObjects.Count; i++)
        {
            if (PhantomObjects[i] is { Construct: { } site, WorkTask.TasksCount: > 0 })
                FindAndBindToForceConstructionTarget(pets, i, site.Position);
        }
    }

    /// <summary>A site draws the nearest pets that no earlier site has taken.</summary>
    private void FindAndBindToForceConstructionTarget(PetsSystem pets, int targetIndex, Vector3 site)
    {
        _closestSelection.SetSelectionCount(PhantomObjects[targetIndex].WorkTask.TasksCount);
        foreach (var pet in pets.PetWorkers.WorkersList)
        {
            var character = pet.CharacterModel;
            if (pet is { Worker.IsEnabledForMasterMind: true, IsBoundWithHouse: true, AvatarDescription.Immobile: false }
                && !_forcedToConstructTargetIndex.ContainsKey(character))
            {
                // Higher scores win, hence the minus signs. A free pet 30 away scores -900 and
                // beats a crafter 2 away with -1000004.
                _closestSelection.Add(
                    character, -(character.Position - site).SqrMagnitudeXZ() - (GetBoundTargetIndex(pet) < 0 ? 0 : CrafterPenalty));
            }
        }

        foreach (var item in _closestSelection.Items)
            _forcedToConstructTargetIndex[item.Data] = targetIndex;
        // The selection is reused for the next site, which must not inherit these candidates.
        _closestSelection.Clear();
    }
}
