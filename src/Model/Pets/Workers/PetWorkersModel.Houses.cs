/*
 * Finds houses for pets by element and free capacity, and sums the healing that those houses give.
 * Occupancy is not stored but counted from the house ids of the pets, so setting a pet's house is
 * enough to take or free a slot. TryMoveIn is the path by which a pet gets a house here, both on
 * assignment and after its old house is removed. Healing sums are cached per element and rebuilt
 * on the first read after MarkRegenCacheDirty.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Characters;
using Murvel.Model.Home;

namespace Murvel.Model.Pets;

public sealed partial class PetWorkersModel
{
    private readonly Dictionary<ElementDescription, double> _regenPerMinuteByElement = [];
    private bool _regenCacheDirty = true;

    public IEnumerable<MurvelHouseBuildingModel> GetHomeHouses() =>
        world.GlobalMap.GetHomeLocation()?.Buildings.Values.OfType<MurvelHouseBuildingModel>() ?? [];

    public bool TryGetHomeHouse(string? instanceId, [NotNullWhen(true)] out MurvelHouseBuildingModel? house) =>
        (house = FindHomeBuilding(instanceId) as MurvelHouseBuildingModel) is not null;

    public MurvelHouseBuildingModel? GetWorkerHouseBuilding(PetModel? pet) =>
        TryGetHomeHouse(pet?.HouseInstanceId, out var house) ? house : null;

    public MurvelHouseBuildingDescription? GetWorkerHouseDescription(PetModel? pet) => GetWorkerHouseBuilding(pet)?.Description;

    public MurvelHouseBuildingModel? FindFreeHouseForElement(ElementDescription? element) =>
        GetHousesOf(element).FirstOrDefault(house => GetFreeSlots(house) > 0);

    public bool HasFreeHomeSlotForElement(ElementDescription? element) => FindFreeHouseForElement(element) is not null;

    /// <summary>
    /// Falls below zero if more pets point at the house than it holds, so callers test for more
    /// than 0.
    /// </summary>
    public int GetFreeSlots(MurvelHouseBuildingModel house) => house.Description.Capacity - CountOccupants(house.InstanceId);

    public int CountOccupants(string houseInstanceId) => AllPets.Count(pet => pet.HouseInstanceId == houseInstanceId);

    public int GetCapacityForElement(ElementDescription? element) => GetHousesOf(element).Sum(house => house.Description.Capacity);

    public int GetOccupiedForElement(ElementDescription? element) => GetHousesOf(element).Sum(house => CountOccupants(house.InstanceId));

    public int GetAvailableSlotsCount() => GetHomeHouses().Sum(house => house.Description.Capacity);

    public int GetTotalOccupied() => AllPets.Count(pet => GetWorkerHouseBuilding(pet) is not null);

    /// <summary>
    /// Totals run across elements: a result of 1 may be a slot in a house of another element, where
    /// a given pet finds no place.
    /// </summary>
    public int GetFreeSlotsCount() => GetAvailableSlotsCount() - GetTotalOccupied();

    public void FillResidents(List<PetModel> result, string? houseInstanceId)
    {
        result.Clear();
        // Without this check a null id would match pets whose own house id is null.
        if (!string.IsNullOrEmpty(houseInstanceId))
            result.AddRange(AllPets.Where(pet => pet.HouseInstanceId == houseInstanceId));
    }

    public bool TryAssignPetByElement(PetModel? pet) => pet is not null && TryMoveIn(pet, except: null);

    /// <summary>Its workers move to other houses; those that find none stop working.</summary>
    public void OnHousePermanentlyRemoved(MurvelHouseBuildingModel? house)
    {
        if (house is null)
            return;

        MarkRegenCacheDirty();
        // The list is taken before the ids are cleared, as the filter would find nobody
        // afterwards.
        var residents = AllPets.FindAll(pet => pet.HouseInstanceId == house.InstanceId);
        residents.ForEach(pet => pet.SetHouse(null));
        foreach (var pet in residents.Where(pet => pet.IsBoundWithWorkbench))
        {
            // Places go in the order of the pets: with two workers and one free slot elsewhere,
            // the first moves and the second loses its workbench. The removed house is excluded in
            // case it is still listed at home.
            if (TryMoveIn(pet, except: house))
                WorkerChanged?.Invoke(pet);
            else
                ClearBoundWorkbench(pet);
        }
    }

    /// <summary>What the houses of an element add to the healing of all its pets.</summary>
    public double GetHouseHealthRegenPerMinuteForElement(ElementDescription? element)
    {
        if (_regenCacheDirty)
            RebuildRegenCache();
        return element is null ? 0 : _regenPerMinuteByElement.GetValueOrDefault(element);
    }

    /// <summary>
    /// Needed whenever the home houses change, or the old sums remain in use.
    /// </summary>
    public void MarkRegenCacheDirty() => _regenCacheDirty = true;

    private IEnumerable<MurvelHouseBuildingModel> GetHousesOf(ElementDescription? element) =>
        GetHomeHouses().Where(house => house.Description.Element == element);

    private bool TryMoveIn(PetModel pet, MurvelHouseBuildingModel? except)
    {
        var house = GetHousesOf(pet.AvatarDescription.Element).FirstOrDefault(house => house != except && GetFreeSlots(house) > 0);
        if (house is not null)
            pet.SetHouse(house);
        return house is not null;
    }

    private void RebuildRegenCache()
    {
        _regenPerMinuteByElement.Clear();
        foreach (var house in GetHomeHouses())
        {
            // Houses of one element add up: 2 and 3 per minute give 5. Those without an element
            // are left out.
            if (house.Description is { Element: { } element } description)
                _regenPerMinuteByElement[element] = _regenPerMinuteByElement.GetValueOrDefault(element) + description.HealthRegenPerMinute;
        }

        _regenCacheDirty = false;
    }
}
