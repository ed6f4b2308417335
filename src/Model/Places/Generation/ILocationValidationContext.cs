namespace Murvel.Model.Places;

/// <summary>What the validation of a generation tree asks about the design data, and where it reports.</summary>
public interface ILocationValidationContext
{
    GenNodesDatabase GenNodesDatabase { get; }

    float ObjectsGridCellSize { get; }

    /// <summary>The fixed generation ids met so far.</summary>
    HashSet<string> ItemGenerationIdSet { get; }

    string LocationWaterMaterial { get; }

    /// <summary>The cave layer met so far.</summary>
    CaveGenLayer? CaveGenLayer { get; }

    IEnumerable<GenNode> GetLocationRootBFSGenNode();

    /// <summary>Whether the building takes parameters, and of which class.</summary>
    bool TryGetBuildingMappedLocationDescriptionType(BuildingGenItem buildingGenItem, out Type? type);

    bool TryGetEntrance(string entranceId);

    bool CheckRequirementsContains(string requirementId);

    bool CheckPlacerManagerIdContains(string placerManagerId);

    bool CheckLandmarkIdContains(string landmarkId);

    /// <summary>Whether an object of the type other than <paramref name="that"/> is on the trace.</summary>
    bool CheckOtherTypeInTrace(Type type, object that);

    bool CheckIdOfItemType(ItemType itemType, string id);

    /// <summary>Each flag after the first tells whether that reference of the item is acceptable.</summary>
    void CheckAvatarGenItemReferences(
        AvatarGenItem avatarGenItem, out bool avatarContainer, out bool behaviours, out bool behaviourRelations,
        out bool avatarsView, out bool rewards, out bool stackCollections);

    void SetCaveGenLayer(CaveGenLayer caveGenLayer);

    void TracePush(object p);

    void TracePop();

    void LogError(string msg);

    void LogWarning(string msg);
}
