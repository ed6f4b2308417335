/*
 * Answers, from the design data, what a location's nodes ask while they validate, and counts and
 * logs what they find wrong. The Check and TryGet methods log nothing: a caller such as GenItem
 * decides what a false answer means and then calls LogError or LogWarning. TracePush and TracePop
 * keep a stack of the entries under validation, from which both log methods build the start of
 * their message and CheckOtherTypeInTrace finds the enclosing entries. Each push therefore needs
 * its pop once that entry is done, or later messages show a wrong way.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <summary>Answers the validation of one location from the design data, and reports each finding with the way to it.</summary>
public class LocationValidationContext(References references, LocationDescription location) : ILocationValidationContext
{
    private readonly List<object> _trace = [];

    public References References { get; } = references;

    public int Errors { get; set; }

    public CaveGenLayer? CaveGenLayer { get; set; }

    public HashSet<string> ItemGenerationIdSet { get; } = [];

    public GenNodesDatabase GenNodesDatabase => References.GenNodesDatabase;

    public float ObjectsGridCellSize => location.ObjectsGrid.CellSize;

    public string LocationWaterMaterial => location.WaterMaterial;

    protected IReadOnlyList<object> Trace => _trace;

    /// <summary>
    /// A string in the trace is its own segment; other entries get theirs from LocationGenContext.
    /// </summary>
    public static string GetNodePathSegment(object entry) => entry as string ?? LocationGenContext.GetNodePathSegment(entry);

    /// <summary>
    /// The segments are joined without a separator, so each must bring its own: "a" and "/b" with
    /// the message "bad" give "a/b: bad".
    /// </summary>
    public static string BuildLogMsg(IEnumerable<object> trace, string msg) => $"{string.Concat(trace.Select(GetNodePathSegment))}: {msg}";

    public IEnumerable<GenNode> GetLocationRootBFSGenNode() => location.GenRootNode?.BFSGenNode() ?? [];

    public bool TryGetBuildingMappedLocationDescriptionType(BuildingGenItem buildingGenItem, out Type? type)
    {
        // An id without a building yields null here, which falls to the last case like a building
        // of another class; both return false with a null type.
        type = References.Buildings.GetValueOrDefault(buildingGenItem.ItemId) switch
        {
            ContainerBuildingDescription => typeof(ContainerBuildingLocationDescription),
            CollectionBuildingDescription => typeof(CollectionBuildingLocationDescription),
            _ => null,
        };
        return type != null;
    }

    public bool TryGetEntrance(string entranceId) => References.NavigationMapEntrances.ContainsKey(entranceId);

    public bool CheckRequirementsContains(string requirementId) => References.Requirements.ContainsKey(requirementId);

    public bool CheckPlacerManagerIdContains(string placerManagerId) => References.PlacerManagers.ContainsKey(placerManagerId);

    public bool CheckLandmarkIdContains(string landmarkId) => References.LocationLandmarks.ContainsKey(landmarkId);

    /// <summary>A node counts with its components, which have left the trace by the time its children are validated.</summary>
    public bool CheckOtherTypeInTrace(Type type, object that) => _trace
        .Concat(_trace.OfType<GenNode>().SelectMany(node => node.Components))
        .Any(entry => entry != that && type.IsInstanceOfType(entry));

    /// <summary>
    /// Resources and avatars may be named by a container or by the object itself, so either table
    /// will do. A type without a case passes with any id.
    /// </summary>
    public bool CheckIdOfItemType(ItemType itemType, string id) => itemType switch
    {
        ItemType.Resource => References.ResourceContainers.ContainsKey(id) || References.ResourceObjects.ContainsKey(id),
        ItemType.Loot => References.LootObjects.ContainsKey(id),
        ItemType.Avatar => References.AvatarContainers.ContainsKey(id) || References.Avatars.ContainsKey(id),
        ItemType.Building => References.Buildings.ContainsKey(id),
        ItemType.EntranceSlot => TryGetEntrance(id),
        ItemType.Decor or ItemType.TerrainMod => References.LocationDecorObjectViews.ContainsKey(id),
        _ => true,
    };

    /// <summary>
    /// Apart from avatarContainer, each flag says whether that setting is acceptable, not whether
    /// it exists. With a container as ItemId, the behaviour "wolf" gives false even if "wolf" is a
    /// known behaviour, while an empty one gives true.
    /// </summary>
    public void CheckAvatarGenItemReferences(
        AvatarGenItem avatarGenItem, out bool avatarContainer, out bool behaviours, out bool behaviourRelations,
        out bool avatarsView, out bool rewards, out bool stackCollections)
    {
        // The local copy is needed because a local function can't capture an out parameter.
        var isContainer = avatarContainer = References.AvatarContainers.ContainsKey(avatarGenItem.ItemId);
        behaviours = Accepts(avatarGenItem.Behaviour, References.Behaviours.ContainsKey);
        behaviourRelations = Accepts(avatarGenItem.BehaviourRelation, References.BehaviourRelations.Relations.ContainsKey);
        avatarsView = Accepts(avatarGenItem.AvatarViewId, References.AvatarsView.ContainsKey);
        rewards = Accepts(avatarGenItem.RewardId, References.Rewards.ContainsKey);
        stackCollections = Accepts(avatarGenItem.StackCollectionId, References.StackCollections.ContainsKey);

        // A container carries these settings itself.
        bool Accepts(string id, Func<string, bool> exists) => id == "" || (!isContainer && exists(id));
    }

    public void SetCaveGenLayer(CaveGenLayer caveGenLayer)
    {
        // A second layer counts as an error but still replaces the first, so the last one set is
        // kept.
        if (CaveGenLayer != null)
            LogError("more than one `CaveGenLayer` is in the location");
        CaveGenLayer = caveGenLayer;
    }

    public void TracePush(object p) => _trace.Add(p);

    /// <summary>
    /// Removes the last entry without checking which it is; on an empty trace RemoveAt throws.
    /// </summary>
    public void TracePop() => _trace.RemoveAt(_trace.Count - 1);

    public virtual void LogError(string msg)
    {
        // Only errors are counted; a warning leaves the number as it is. An override that doesn't
        // call this method must count for itself.
        Errors++;
        GameLog.Error(BuildLogMsg(_trace, msg));
    }

    public virtual void LogWarning(string msg) => GameLog.Warning(BuildLogMsg(_trace, msg));
}
