/*
 * Answers questions about a location's buildings from three stores: _buildings finds by instance
 * id, _amounts holds the counts, and the other lookups scan _values in order. Searches by class go
 * through Get and those by sub type through OfSubType. Both are lazy views of the live list, so
 * adding or removing a building during such an enumeration makes it throw. Take ValuesToListAlloc
 * or Populate where the loop changes the buildings.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Company;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <content>Counting and finding buildings. "The first" is the first in their order.</content>
public sealed partial class LocationBuildings
{
    /// <summary>
    /// A new list on each read, which later additions and removals don't touch.
    /// </summary>
    public List<BuildingModel> ValuesToListAlloc => [.. _values];

    /// <param name="id">The id of a tier, or a sub type.</param>
    public int CountBuilding(string id) => _amounts.GetValueOrDefault(id);

    /// <summary>Counts all buildings of the sub type of a tier; without a sub type, those of the tier.</summary>
    public int CountSameTypeBuilding(string id) =>
        _world.References.Buildings.TryGetValue(id, out var description)
            ? CountBuilding(description.SubType.Length > 0 ? description.SubType : id)
            : 0;

    /// <summary>
    /// A dictionary throws on a null key, so null is looked up as the empty string.
    /// </summary>
    public bool TryGetBuildingByInstanceId(string? instanceId, [NotNullWhen(true)] out BuildingModel? building) =>
        _buildings.TryGetValue(instanceId ?? string.Empty, out building);

    /// <summary>
    /// The grid gives an instance id, which is then looked up; an id that _buildings doesn't hold
    /// gives false.
    /// </summary>
    public bool TryGetBuildingByBuilderGrid(
        BuilderGridPosition gridPosition, [NotNullWhen(true)] out BuildingModel? building, bool clamp = false) =>
        TryGetBuildingByInstanceId(_location.Builder.Grid.GetItemInstanceId(gridPosition, clamp), out building);

    public bool TryGetBuildingByServerInstanceId(string? serverInstanceId, [NotNullWhen(true)] out BuildingModel? building)
    {
        // The tag goes first: a building tagged with this id wins over an earlier one that has it
        // as its server id.
        building = FindByGenReferenceTag(serverInstanceId) ?? _values.Find(each => each.GetServerInstanceId() == serverInstanceId);
        return building is not null;
    }

    /// <summary>
    /// An index outside the list gives null, not an exception.
    /// </summary>
    public BuildingModel? GetValue(int index) => _values.IsInRange(index) ? _values[index] : null;

    /// <summary>
    /// Compares the type named in the description, not the C# class, and returns a new list.
    /// </summary>
    public List<BuildingModel> Get(string type) => _values.FindAll(building => building.Description.Type == type);

    public IEnumerable<T> Get<T>()
        where T : BuildingModel =>
        _values.OfType<T>();

    /// <summary>Like <see cref="Get{T}"/>, without allocating.</summary>
    public void Populate<T>(List<T> buffer)
        where T : BuildingModel
    {
        // Emptied first, so that a reused buffer keeps no matches from an earlier call.
        buffer.Clear();
        foreach (var building in _values)
        {
            if (building is T match)
                buffer.Add(match);
        }
    }

    /// <summary>
    /// A skip of 1 gives the second building of the sub type, or null if there is only one.
    /// </summary>
    public BuildingModel? GetBuildingBySubType(string subType, int skip = 0) => OfSubType(subType).Skip(skip).FirstOrDefault();

    /// <summary>
    /// Looks at the first building of the sub type only: if that is no workbench, the result is
    /// null and later ones aren't tried.
    /// </summary>
    public WorkbenchBuildingModel? GetWorkbenchBuilding(string workbenchType) =>
        GetBuildingBySubType(workbenchType) as WorkbenchBuildingModel;

    /// <summary>
    /// Compares the whole description, so another tier of the same sub type doesn't match.
    /// </summary>
    public WorkbenchBuildingModel? GetWorkbenchBuilding(BuildingDescription description) =>
        Get<WorkbenchBuildingModel>().FirstOrDefault(building => building.Description == description);

    public IEnumerable<WorkbenchBuildingModel> GetWorkbenchBuildings(string workbenchType) =>
        OfSubType(workbenchType).OfType<WorkbenchBuildingModel>();

    public WorkbenchBuildingModel? GetBuildingByWorkbench(BaseWorkbench workbench) =>
        Get<WorkbenchBuildingModel>().FirstOrDefault(building => building.Workbench == workbench);

    /// <summary>
    /// Of several with the highest tier, MaxBy returns the first; without a match it returns null.
    /// </summary>
    public BuildingModel? GetMaxTierBuilding(string subType) => OfSubType(subType).MaxBy(building => building.Description.Tier);

    public BuildingModel? GetMaxTierBuilding(BuildingDescription description) => GetMaxTierBuilding(description.SubType);

    /// <summary>The first storage chest whose first cell accepts an item.</summary>
    public ContainerBuildingModel? GetStorageForStack(InventoryStackDescription? stackDescription) =>
        stackDescription is null
            ? null
            : Get<ContainerBuildingModel>().FirstOrDefault(chest =>
                chest.Description.ContainerType.HasFlag(ContainerType.StorageContainer)
                && chest.Inventories.InventoryParts is [{ Cells: [var cell, ..] }, ..]
                && cell.Check(stackDescription));

    /// <summary>Whether a storage chest or a warehouse is meant for an item, full or not.</summary>
    public bool HasStorageFor(InventoryStackDescription item) =>
        GetStorageForStack(item) is not null
        || Get<WarehouseBuildingModel>().Any(store => store.WarehouseInventory.FindCell(item) is not null);

    /// <summary>The clan building from which a safe can still be stolen.</summary>
    public ClanBuildingModel? GetDragboxOwner(string dragboxInstanceId) =>
        Get<ClanBuildingModel>().FirstOrDefault(building => !building.IsDragboxStolen && building.DragboxInstanceId == dragboxInstanceId);

    /// <summary>
    /// AddItem stores a missing tag as null, so without this check a null tag would find the first
    /// untagged building.
    /// </summary>
    public BuildingModel? FindByGenReferenceTag(string? tag) =>
        string.IsNullOrEmpty(tag) ? null : _values.Find(building => building.GenReferenceTag == tag);

    /// <summary>
    /// The type check leaves out other kinds that share the class, such as
    /// "reward_building_collection".
    /// </summary>
    public CollectionBuildingModel? FindCollectionModelOnLocation(string collectionId) =>
        Get<CollectionBuildingModel>()
            .FirstOrDefault(building => building.Description.Type == "collection" && building.Collection?.Description.Id == collectionId);

    private IEnumerable<BuildingModel> OfSubType(string subType) => _values.Where(building => building.Description.SubType == subType);
}
