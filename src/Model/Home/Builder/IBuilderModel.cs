using Murvel.Model.Items;

namespace Murvel.Model.Home;

public delegate void MoveBuildingHandler(BuildingModel building, BuilderGridPosition oldCoords, int oldRotation);

/// <summary>The reading side of a location's builder. Changes go through an <see cref="IBuilderConsole"/>.</summary>
public interface IBuilderModel
{
    event MoveBuildingHandler? OnMoveBuilding;

    /// <summary>Names the old building and the new one.</summary>
    event Action<BuildingModel, BuildingModel>? OnBuildingUpgrade;

    event Action<BuildingModel>? OnAddBuildingAfterGridUpdate;

    StorageInventories StorageInventories { get; }

    /// <summary>Only the home has one.</summary>
    ElectricitySystem? ElectricitySystem { get; }

    /// <summary>The saved zoom of the builder's camera.</summary>
    float ZoomValue { get; set; }

    BuildingCache BuildingCache { get; }

    BuilderGridModel Grid { get; }

    int GetMaxBuildingsCount(BuildingDescription description);

    /// <summary>Checks limits, other buildings and the price, but not the ground.</summary>
    CheckBuilding CheckBuildBuilding(BuilderGridPosition pos, int rotationIndex, BuildingDescription description, bool checkRecipe);

    CheckBuilding CheckBuildBuildingPrice(BuildingDescription description);

    /// <summary>The whole check for a new building, the ground included.</summary>
    CheckBuilding CheckFinishBuilding(BuildingDescription description, int rotationIndex, BuilderGridPosition selectCoords);

    CheckBuilding CheckTranslateBuilding(
        BuildingDescription description, int rotationIndex, BuilderGridPosition selectCoords, BuilderGridPosition? oldViewPosition);

    bool CanFinishBuilding(
        BuildingDescription description, int rotationIndex, BuilderGridPosition selectCoords, BuilderGridPosition selectCoordsBuilder,
        bool checkMovedSourceBuilding, BuilderGridPosition? oldViewPosition);

    CheckBuilding CheckUpgradeBuilding(BuildingModel? building);

    /// <param name="checkRecipe">True for a demolition; false asks only whether the building may be moved.</param>
    CheckBuilding CheckRemoveBuilding(BuildingModel? building, bool checkRecipe);

    bool CheckUnderConstruction(BuildingModel? building);

    /// <summary>Whether it is a finished scaffold that turns into its next tier by itself.</summary>
    bool CheckConstructionAutoUpgrade(BuildingModel? building);

    bool CheckDefenceModeAvailable();

    bool IsAnyBuildingBroken();

    IEnumerable<BuildingModel> BuilderPutAllHelperGetStorageBuildings();

    IEnumerable<IInventories> BuilderPutAllHelperSourceInventoriesFromReplace();

    /// <summary>Whether the player carries something that one of the stores is meant for.</summary>
    bool BuilderPutAllHelperCanPlaceAnything();
}
