using System.Numerics;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>
/// The buildings of one location. Their order decides from which chest a price is paid, so the save keeps it: a building that is
/// added or upgraded goes last.
/// </summary>
public sealed partial class LocationBuildings
{
    private readonly LocationObjectsData _saved;
    private readonly LocationModel _location;
    private readonly World _world;
    private readonly Dictionary<string, BuildingModel> _buildings = [];
    private readonly List<BuildingModel> _values = [];

    /// <summary>Counts by tier id and by sub type.</summary>
    private readonly Dictionary<string, int> _amounts = [];

    public LocationBuildings(LocationObjectsData savedObjects, LocationModel location, World world)
    {
        _saved = savedObjects;
        _location = location;
        _world = world;
        foreach ((string instanceId, var item) in savedObjects.Objects)
        {
            if (item.DescriptionId is null || !world.References.Buildings.TryGetValue(item.DescriptionId, out var description))
                continue;

            // Whoever completes a collection is given the next tier at once. Where an error came between the two, it can be completed again.
            if (item.Item is BuildingData { Collection.IsCompleted: true } stuck && description is { Collection: not null, NextTier: not null })
                stuck.Collection.IsCompleted = false;
            if (item.Item is BuildingData data)
                AttachBuilding(BuildTypedItem(description, instanceId, data));
            else
                ReportCorrupted(description, instanceId);
        }
    }

    public event Action<BuildingModel>? Added;

    /// <summary>In an upgrade it is raised while the old building can still be found.</summary>
    public event Action<BuildingModel>? Removed;

    /// <summary>With the slot's id, and whether the walkable ground around the building has to be made anew.</summary>
    public event Action<ClanBuildingModel, string, bool>? ModuleAdded;

    public event Action<ClanBuildingModel, string>? ModuleRemoved;

    public int Count => _values.Count;

    public IReadOnlyList<BuildingModel> Values => _values;

    /// <param name="onInit">It is part of the location from the start, and needs no construction.</param>
    public BuildingModel AddItem(
        BuildingDescription description, string? genReferenceTag, bool alignToGrid, BuilderGridPosition gridPosition, int rotationIndex,
        Vector3 position, Vector3 rotationEuler, bool onInit)
    {
        var data = DataFactory.CreateBuildingData(description.Type);
        data.GenReferenceTag = string.IsNullOrEmpty(genReferenceTag) ? null : genReferenceTag;
        data.AlignToGrid = alignToGrid;
        var building = BuildTypedItem(description, _world.WorldObjectSystem.GenerateInstanceId(), data);
        if (alignToGrid)
        {
            building.SetGridPosition(_location.Description, gridPosition, rotationIndex);
        }
        else
        {
            building.SetPosition(position);
            building.SetRotation(rotationEuler);
        }

        if (!onInit)
            building.StartConstruction();
        return Add(building);
    }

    public void RemoveItem(string instanceId)
    {
        var building = _buildings[instanceId];
        DetachBuilding(building);
        Forget(building);
        if (building is MurvelHouseBuildingModel house)
            _world.Player.Pets.PetWorkers.OnHousePermanentlyRemoved(house);
        if (building is WorkbenchBuildingModel workbench)
            _world.Player.Pets.PetWorkers.OnWorkbenchPermanentlyRemoved(workbench);
        AnnounceRemoved(building);
    }

    /// <summary>Puts another tier in a building's place, under the same instance id and with what the building held.</summary>
    public BuildingModel ReplaceItem(string instanceId, BuildingDescription description)
    {
        var old = _buildings[instanceId];
        DetachBuilding(old);
        var data = MigrateData(old.BuildingData, old.Description.Type, description.Type);
        AnnounceRemoved(old);
        Forget(old);

        var building = BuildTypedItem(description, instanceId, data);
        building.ApplyReplaceFrom(old);
        if (description.Construction is not null)
            building.StartConstruction();
        return Add(building);
    }

    public void StartConstruction(BuildingModel building) => building.StartConstruction();

    /// <summary>Raises no events.</summary>
    public void Clear()
    {
        _values.ForEach(DetachBuilding);
        _buildings.Clear();
        _values.Clear();
        _saved.Objects.Clear();
    }

    /// <summary>A scaffold keeps the whole record of the building under it, and hands it on to the next tier of that type.</summary>
    private static BuildingData MigrateData(BuildingData old, string? oldType, string newType)
    {
        if (old is ConstructionBuildingData { PreservedBuildingData: { } preserved } scaffold)
        {
            (preserved.Position, preserved.Rotation, preserved.RotatorRotation) = (old.Position, old.Rotation, old.RotatorRotation);
            (old, oldType) = (preserved, scaffold.PreservedBuildingType);
        }

        if (oldType == newType)
        {
            var copy = DataUtil.DeepClone(DataToJsonGen.SerializeInheritedBuildingData, old);
            copy.Collection = new CollectionData();
            if (copy is WorkbenchBuildingData { Workbench: FieldWorkbenchData field })
                (field.Deposit, field.DepositUpdateTs) = (0, 0);
            return copy;
        }

        var data = DataFactory.CreateBuildingData(newType);
        (data.Position, data.Rotation, data.RotatorRotation) = (old.Position, old.Rotation, old.RotatorRotation);
        (data.GenReferenceTag, data.AlignToGrid) = (old.GenReferenceTag, old.AlignToGrid);
        if (data is ConstructionBuildingData construction)
            (construction.PreservedBuildingType, construction.PreservedBuildingData) = (oldType, old);
        return data;
    }

    private void ReportCorrupted(BuildingDescription description, string instanceId) => GameLog.Error(
        $"Corrupted building. location: {_location.Description.Id}, id: {description.Id}, instanceId: {instanceId}");

    private BuildingModel BuildTypedItem(BuildingDescription description, string instanceId, BuildingData data) =>
        ModelFactoryManager.Build<BuildingModel>(description.Type, description, instanceId, data, _world);

    private BuildingModel Add(BuildingModel building)
    {
        AttachBuilding(building);
        _saved.Objects[building.InstanceId] = new() { DescriptionId = building.Description.Id, Item = building.BuildingData };
        Added?.Invoke(building);
        _world.WorldEventBus.SendBuildingAdded(building);
        return building;
    }

    private void AnnounceRemoved(BuildingModel building)
    {
        Removed?.Invoke(building);
        _world.WorldEventBus.SendBuildingRemoved(building);
    }

    private void AttachBuilding(BuildingModel building)
    {
        _buildings.Add(building.InstanceId, building);
        _values.Add(building);
        ChangeAmounts(building.Description, 1);
        if (building is ClanBuildingModel clan)
        {
            clan.ModuleAdded += RelayModuleAdded;
            clan.ModuleRemoved += RelayModuleRemoved;
        }
    }

    private void DetachBuilding(BuildingModel building)
    {
        ChangeAmounts(building.Description, -1);
        if (building is ClanBuildingModel clan)
        {
            clan.ModuleAdded -= RelayModuleAdded;
            clan.ModuleRemoved -= RelayModuleRemoved;
        }
    }

    private void RelayModuleAdded(ClanBuildingModel building, string slotId, bool updateNavMesh) => ModuleAdded?.Invoke(building, slotId, updateNavMesh);

    private void RelayModuleRemoved(ClanBuildingModel building, string slotId) => ModuleRemoved?.Invoke(building, slotId);

    private void ChangeAmounts(BuildingDescription description, int change)
    {
        _amounts[description.Id] = CountBuilding(description.Id) + change;
        // A line of tiers may be named after its first one.
        if (description.SubType.Length > 0 && description.SubType != description.Id)
            _amounts[description.SubType] = CountBuilding(description.SubType) + change;
    }

    private void Forget(BuildingModel building)
    {
        _buildings.Remove(building.InstanceId);
        _values.Remove(building);

        // A dictionary puts the next entry into the slot of a removed one. Filling it anew leaves no such slot.
        var others = _saved.Objects.Where(entry => entry.Key != building.InstanceId).ToList();
        _saved.Objects.Clear();
        foreach ((string instanceId, var item) in others)
            _saved.Objects.Add(instanceId, item);
    }
}
