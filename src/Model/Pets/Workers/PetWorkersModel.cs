/*
 * Keeps the bond between pets and workbenches, with the house that a bond at home requires.
 * WorkersList mirrors the pets that have a workbench: Load fills it from the save, and
 * SetWorkerBoundWorkbench and ClearBoundWorkbench keep it in step. Unbinding goes through
 * ClearBoundWorkbench, which also gives up the house and tells the listeners. Update and the
 * experience methods walk that list to make workers hungry or more experienced.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Pets;

/// <summary>Which pet works at which workbench, and in which house it lives for that.</summary>
public sealed partial class PetWorkersModel(World world)
{
    public event Action<PetModel>? WorkerChanged;
    public event Action? WorkerListChanged;

    public List<PetModel> WorkersList { get; } = [];

    public int GetPetsHungerPerDayView => WorkersList.Sum(pet => pet.GetHungerPerDay());

    private List<PetModel> AllPets => world.Player.Pets.Pets.AllPets;

    /// <summary>Takes over the saved bindings, but for those that the world no longer supports.</summary>
    public void Load()
    {
        // The list is added to, not replaced, so Load belongs on a fresh model.
        WorkersList.AddRange(AllPets.Where(pet => pet.IsBoundWithWorkbench));
        // Backwards, because clearing a binding removes the pet from this list.
        for (int i = WorkersList.Count - 1; i >= 0; i--)
        {
            var pet = WorkersList[i];
            if (FindBindingProblem(pet) is { } problem)
            {
                GameLog.Warning($"PetWorkersModel: pet {problem}");
                ClearBoundWorkbench(pet);
            }
        }
    }

    /// <summary>At home the pet needs a place in a house of its element: ask <see cref="HasFreeHomeSlotForElement"/> first.</summary>
    public void SetWorkerBoundWorkbench(PetModel? pet, WorkbenchBuildingModel? workbench)
    {
        if (pet is null || workbench is null)
            return;

        world.Player.Pets.PetPocket.TryRemoveFromPocket(pet);
        // The pet's own slot is freed before the search, so it can change workbenches even when it
        // fills the last place of its element.
        pet.SetHouse(null);
        // A remote workbench needs no house, and the pet stays without one. If the move fails, the
        // pet loses its former binding too, while the workbench keeps its present worker.
        if (IsBuildingOnHomeLocation(workbench) && !TryAssignPetByElement(pet))
        {
            GameLog.Error($"No free murvel house slot for element {pet.AvatarDescription.Element?.Id}");
            ClearBoundWorkbench(pet);
            return;
        }

        // One workbench has one bound pet, so the others go before this one is set.
        ClearOtherWorkersBoundTo(workbench, pet);
        pet.SetWorkbench(workbench);
        if (!WorkersList.Contains(pet))
            WorkersList.Add(pet);
        WorkerListChanged?.Invoke();
        WorkerChanged?.Invoke(pet);
    }

    public void ClearBoundWorkbench(PetModel pet)
    {
        // An unbound pet ends here, so a repeated call raises no events.
        if (!pet.IsBoundWithWorkbench)
            return;

        pet.SetHouse(null);
        pet.SetWorkbench(null);
        WorkersList.Remove(pet);
        WorkerListChanged?.Invoke();
        WorkerChanged?.Invoke(pet);
    }

    public void ClearOtherWorkersBoundTo(WorkbenchBuildingModel workbench, PetModel? keepPet)
    {
        for (int i = WorkersList.Count - 1; i >= 0; i--)
        {
            if (WorkersList[i] != keepPet && WorkersList[i].WorkbenchInstanceId == workbench.InstanceId)
                ClearBoundWorkbench(WorkersList[i]);
        }
    }

    public void OnPetRemoved(PetModel pet)
    {
        // Done here as well because the next call returns early for a pet that has a house but no
        // workbench.
        pet.SetHouse(null);
        ClearBoundWorkbench(pet);
    }

    public void OnWorkbenchPermanentlyRemoved(WorkbenchBuildingModel workbench) => ClearOtherWorkersBoundTo(workbench, keepPet: null);

    public PetModel? GetBoundPet(WorkbenchBuildingModel? building) =>
        building is null ? null : AllPets.Find(pet => pet.WorkbenchInstanceId == building.InstanceId);

    /// <summary>The pet that is bound to the building and works there right now.</summary>
    public PetModel? GetCurrentPetWorker(WorkbenchBuildingModel? building)
    {
        foreach (var worker in building?.Work?.Workers ?? [])
        {
            if (worker.TryGetPetModel(out var pet) && pet.WorkbenchInstanceId == building?.InstanceId)
                return pet;
        }

        return null;
    }

    /// <summary>
    /// The pet found at work comes first; otherwise the bound one counts, even while it is away.
    /// </summary>
    public PetModel? GetAssignedPet(WorkbenchBuildingModel? building) => GetCurrentPetWorker(building) ?? GetBoundPet(building);

    public bool IsBuildingOnHomeLocation(BuildingModel? building) => FindHomeBuilding(building?.InstanceId) is not null;

    /// <summary>At home, or in a loaded location with remote workbenches.</summary>
    public bool TryFindWorkbenchBuilding(string? instanceId, [NotNullWhen(true)] out WorkbenchBuildingModel? workbench)
    {
        workbench = FindHomeBuilding(instanceId) as WorkbenchBuildingModel;
        return workbench is not null || (!string.IsNullOrEmpty(instanceId)
            && world.GlobalMap.TryFindRemoteWorkbench(instanceId, out workbench));
    }

    /// <summary>Makes the workers at home hungry, while the player is there.</summary>
    public void Update(double deltaTime)
    {
        if (!world.SimulationExecution.HomeRuntimeExecutionMode)
            return;

        foreach (var pet in WorkersList)
        {
            // Workers at remote workbenches are passed over.
            if (FindHomeBuilding(pet.WorkbenchInstanceId) is not null)
                pet.UpdateHungerStat(deltaTime);
        }
    }

    /// <summary>For as much of the last seconds as the player's VIP status covered.</summary>
    public void ApplyVipExperience(double dt)
    {
        var vip = world.Player.Vips.Global;
        // With dt 60, a clock of 1000 and an end at 970, the span began at 940 and 30 seconds are
        // covered. Without a VIP time the end counts as 0, which leaves nothing covered.
        double covered = Math.Min(dt, (vip.Time?.EndTs ?? 0) - (world.TsNow.Now - dt));
        if (covered > 0 && vip.Description.PetExperience is { WorkerExperiencePeriod: > 0 } bonus)
            ApplyExperienceToWorkers(covered * bonus.GetExperienceAmountForLevel(world.Player.Level) / bonus.WorkerExperiencePeriod);
    }

    public void ApplyExperienceToWorkers(double experienceAmount)
    {
        // Each worker gets the full amount, not a share. Halves round to even, so 0.5 becomes 0
        // and is dropped, while 1.5 becomes 2.
        double rounded = Math.Round(experienceAmount);
        if (rounded < 1)
            return;

        // A copy is walked, so gaining experience may change the list.
        foreach (var pet in WorkersList.ToList())
            pet.GainExperience(rounded);
    }

    private BuildingModel? FindHomeBuilding(string? instanceId) =>
        !string.IsNullOrEmpty(instanceId) && world.GlobalMap.GetHomeLocation() is { } home
            && home.Buildings.TryGetBuildingByInstanceId(instanceId, out var building)
            ? building
            : null;

    private string? FindBindingProblem(PetModel pet)
    {
        // A workbench that is being raised will be back.
        if (FindHomeBuilding(pet.WorkbenchInstanceId) is ConstructionBuildingModel)
            return null;

        if (!TryFindWorkbenchBuilding(pet.WorkbenchInstanceId, out var building))
            return $"{pet.PetInstanceId} bound to workbench {pet.WorkbenchInstanceId} that no longer exists in any loaded location";
        // Only a task that is not open to all needs the pet's own support; a workbench without a
        // task passes.
        if (building.Workbench.Description.WorkTask is { EnabledForAll: false } task && !pet.WorkTasks.ContainsKey(task))
            return $"{pet.AvatarDescription.Id} no longer supports work task '{task.Id}' of bound workbench {building.Description.Id}";
        return null;
    }
}
