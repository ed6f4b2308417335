/*
 * Carries out the changes to a location's buildings: placing, upgrading, replacing, moving and
 * removing. The building list belongs to the location, and the grid layers are derived from it, so
 * a change takes the old footprint off the grid first and puts the new one on afterwards. The
 * constructor fills the grid from the buildings already there and sends surplus collection items
 * back to the player. Events are raised once list and grid agree again.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using static Murvel.Model.Home.BuilderGridModel;

namespace Murvel.Model.Home;

/// <summary>
/// Changes the buildings of a location and keeps its grid in step with them. It does what it is told: callers check first.
/// </summary>
public sealed partial class BuilderModel : IBuilderModel
{
    private const float DefaultZoom = 0.5f;

    private readonly BuilderData _data;
    private readonly LocationModel _location;
    private readonly World _world;

    /// <summary>
    /// The fields come first because Buildings reads _location, and Grid has to exist before the
    /// loop places anything on it.
    /// </summary>
    public BuilderModel(string globalMapLocationId, BuilderData data, LocationModel location, World world)
    {
        _data = data;
        _location = location;
        _world = world;
        BuildingCache = new BuildingCache(Buildings);
        Grid = new BuilderGridModel(location.Description, data.BuildingSite, location.Description.IsClanBase);
        StorageInventories = new StorageInventories(Buildings, world);

        bool isHome = globalMapLocationId == world.GlobalMapMovement.HomeLocationId;
        foreach (var building in Buildings.Values)
        {
            PlaceOnGrid(building);
            // A building without a collection may still hold items in its data, which go back
            // whole. One with a collection is only trimmed to what its design asks for now, and
            // only at home or when the collection is the player's.
            if (building.Collection is null)
                ReturnUnneeded(building);
            else if (isHome || building.Collection.Description.IsPlayer)
                building.Collection.FitCollectionDataToCompensation();
        }

        ElectricitySystem = isHome ? new ElectricitySystem(location) : null;
    }

    public event MoveBuildingHandler? OnMoveBuilding;

    public event Action<BuildingModel, BuildingModel>? OnBuildingUpgrade;

    public event Action<BuildingModel>? OnAddBuildingAfterGridUpdate;

    public StorageInventories StorageInventories { get; }

    public ElectricitySystem? ElectricitySystem { get; }

    public BuildingCache BuildingCache { get; }

    public BuilderGridModel Grid { get; }

    /// <summary>
    /// Stored as the distance from the default, so a stored 0 reads as 0.5 and setting 0.75 stores
    /// 0.25.
    /// </summary>
    public float ZoomValue
    {
        get => _data.ZoomDiff + DefaultZoom;
        set => _data.ZoomDiff = value - DefaultZoom;
    }

    private LocationBuildings Buildings => _location.Buildings;

    public BuildingModel SetBuilding(
        BuilderGridPosition pos, int rotationIndex, BuildingDescription description,
        BuildingLocationDescription? locationDescription = null, bool isBroken = false, string? genReferenceTag = null,
        bool alignToGrid = true, Vector3 position = default, Vector3 rotationEuler = default, bool onInit = false)
    {
        var building = Buildings.AddItem(description, genReferenceTag, alignToGrid, pos, rotationIndex, position, rotationEuler, onInit);
        building.SetBroken(isBroken);
        PlaceOnGrid(building);
        Grid.UpdateBuildingCellsWithoutDecor(building);
        if (locationDescription is not null)
            building.ApplyLocationBuildingInitializer(locationDescription);
        // Raised last, so that listeners find the building on the grid, with its broken state and
        // its starting contents applied.
        OnAddBuildingAfterGridUpdate?.Invoke(building);
        return building;
    }

    public BuildingModel UpgradeBuilding(BuildingModel oldBuilding, bool skipConstructionTime)
    {
        var old = oldBuilding.Description;
        // Throws before anything has changed, so a building of the last tier stays as it was.
        var next = old.NextTier ?? throw new InvalidOperationException($"Builder: building '{old.Id}' has no next tier");
        var building = ReplaceBuilding(oldBuilding, next);
        // Construction is stopped before the event, so listeners already see the finished
        // building.
        if (skipConstructionTime)
            building.StopConstruction();
        OnBuildingUpgrade?.Invoke(oldBuilding, building);

        if (old.SendBuildAnalyticsEventOnUpgrade)
            _world.Providers.Analytics.SendBuilding(old.Id);
        else
            _world.Providers.Analytics.SendBuildingUpgrade(next.Id, next.Tier);
        return building;
    }

    public BuildingModel ReplaceBuilding(BuildingModel oldBuilding, BuildingDescription nextDescription)
    {
        // The footprint is worked out from the old building, so it has to be cleared while that
        // one is still in place; the next description may cover other cells.
        GridRemoveBuilding(oldBuilding);
        var building = Buildings.ReplaceItem(oldBuilding.InstanceId, nextDescription);
        PlaceOnGrid(building);
        return building;
    }

    public void TranslateBuilding(BuilderGridPosition oldCoords, BuilderGridPosition newCoords, int newRotationIndex)
    {
        var building = BuildingAt(oldCoords);
        // A building off the grid has no cells to move between: the error is logged, nothing
        // changes and no event is raised.
        if (!building.AlignToGrid)
        {
            DevelopmentBuild.Error(
                "Builder: TranslateBuilding is supported only for building aligned to grid, "
                + $"current building '{building.Description.Id}' AlignToGrid:false");
            return;
        }

        // Read before SetGridPosition overwrites it, because the event reports the old rotation.
        int oldRotationIndex = building.RotatorRotationIndex;
        // The footprint follows the building's current position. Cleared after the move, it would
        // free the new cells and leave the old ones taken.
        GridRemoveBuilding(building);
        building.SetGridPosition(_location.Description, newCoords, newRotationIndex);
        PlaceOnGrid(building);
        OnMoveBuilding?.Invoke(building, oldCoords, oldRotationIndex);
    }

    /// <returns>The building that stood there.</returns>
    public BuildingModel RemoveBuildingAt(BuilderGridPosition pos)
    {
        var building = BuildingAt(pos);
        GridRemoveBuilding(building);
        Buildings.RemoveItem(building.InstanceId);
        return building;
    }

    /// <summary>
    /// Rebuilds the layers from the list. They are emptied first, since cells taken at earlier
    /// positions would otherwise stay taken.
    /// </summary>
    internal void PlaceAllOnGrid()
    {
        Grid.ClearLayers();
        foreach (var building in Buildings.Values)
            PlaceOnGrid(building);
    }

    /// <summary>A site that takes nothing any more may still hold what the player has brought. At a clan's base that is everybody's.</summary>
    private void ReturnUnneeded(BuildingModel building)
    {
        // An empty description requires 0 of everything, so all that was brought counts as
        // surplus: 5 of an item are taken out of the amounts and all 5 compensated. The amounts
        // are empty afterwards, so the next load pays nothing again.
        if (!_location.Description.IsClanBase && building is CollectionBuildingModel { BuildingData.Collection: { Amounts.Count: > 0 } brought })
            new BuildingCollection(new(building.Description.Id, []), brought, canBeFinalized: false, _world).FitCollectionDataToCompensation();
    }

    private BuildingModel BuildingAt(BuilderGridPosition pos) =>
        Buildings.TryGetBuildingByBuilderGrid(pos, out var building, clamp: true)
            ? building
            : throw new InvalidOperationException($"Builder: no building at {pos.X}, {pos.Z}");

    private BuilderGridRect Footprint(BuildingModel building) => BuilderGridRect.Footprint(building, _location.Description);

    private void PlaceOnGrid(BuildingModel building)
    {
        if (!building.AlignToGrid)
            return;

        Grid.SetRectItem(Layer.Placement, Footprint(building), building.Description.Id, building.InstanceId);
        // The free zone is the footprint grown by 1, on a layer of its own. GridRemoveBuilding
        // must use the same growth, or a rim of cells would stay reserved.
        if (building.Description.HasFreeZone)
            Grid.SetRectItem(Layer.FreeZone, Footprint(building).Grow(1), building.Description.Id, building.InstanceId);
    }

    /// <summary>
    /// Mirrors PlaceOnGrid and must be called while position, rotation and description are still
    /// those it was placed with.
    /// </summary>
    private void GridRemoveBuilding(BuildingModel building)
    {
        if (!building.AlignToGrid)
            return;

        Grid.RemoveRectItem(Layer.Placement, Footprint(building));
        if (building.Description.HasFreeZone)
            Grid.RemoveRectItem(Layer.FreeZone, Footprint(building).Grow(1));
    }
}
