using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Model.Story;

public partial class ObjectiveCounter :
    IPinnedTaskCharacterListener,
    IPinnedTaskResourceObjectListener,
    IPinnedTaskLootObjectListener,
    IPinnedTaskUseTargetListener,
    IPinnedTaskBuildingListener,
    IPinnedTaskRouteListener
{
    /// <summary>A quest subject always shows the way to its location; a task only if its kind says so.</summary>
    public PinnedTaskTrackingListeners Listeners => new(
        If(PinnedTargets.Character),
        If(PinnedTargets.ResourceObject),
        If(PinnedTargets.LootObject),
        If(PinnedTargets.UseTarget),
        If(PinnedTargets.Building),
        IsTask ? If(PinnedTargets.Route) : this);

    public virtual bool EnumerateAllLocation => false;

    /// <summary>What the client should look for while the objective is pinned.</summary>
    protected virtual PinnedTargets Targets => PinnedTargets.None;

    /// <summary>The locations of which one has to be visited first, for something that the objective lacks.</summary>
    protected virtual IReadOnlyList<string> Detours => [];

    public virtual bool CheckRelationTo(CharacterModel character) => false;

    public virtual bool CheckRelationTo(AvatarDescription kind) => false;

    public virtual bool CheckRelationTo(ResourceObjectModel resourceObject) => false;

    public virtual bool CheckRelationTo(LootObjectModel lootObject) => false;

    public virtual bool CheckRelationTo(string useTargetId) => false;

    public virtual bool CheckRelationTo(BuildingModel building) => false;

    /// <summary>Whether the route leads towards the nearest detour, or else to a location where the objective counts.</summary>
    public bool CheckRelationTo(NavigationMapRouteDescription route)
    {
        var (detours, target) = (Detours, route.GetTargetLocation());
        if (detours.Count == 0)
            return !IsAtLocation && IsOnTheWay(target);

        var nearest = PathTo(detours[0]);
        for (var i = 1; i < detours.Count; i++)
        {
            if (PathTo(detours[i]) is var path && path.Count < nearest.Count)
                nearest = path;
        }
        return LeadsThrough(nearest, target);
    }

    /// <summary>For what is done at a building of the player's home.</summary>
    protected IReadOnlyList<string> WayHome => field ??= [World.GlobalMapMovement.HomeLocationId];

    /// <summary>The locations of which the map says that one of the items can be gathered there.</summary>
    protected List<string> PlacesWith(Func<string, bool> isWanted) =>
    [
        .. from place in World.References.LocationsHistories.Values
           where place.Resources.Any(resource => isWanted(resource.StackId))
           select place.Id,
    ];

    /// <summary>A path begins where the player is, and a teleport to there gets them nowhere.</summary>
    private static bool LeadsThrough(IReadOnlyList<LocationHistoryDescription> path, LocationHistoryDescription place) =>
        path.Contains(place) && path[0] != place;

    private bool IsOnTheWay(LocationHistoryDescription place) =>
        Objective.LocationIds.Where(Objective.CountsAt).Any(id => LeadsThrough(PathTo(id), place));

    private IReadOnlyList<LocationHistoryDescription> PathTo(string locationId)
    {
        var map = Player.NavigationMap;
        var from = map.CurrentGlobalMapLocationDescription;
        return map.Pathfinder.FindPathGlobalCache(from, from.Levels[map.CurrentLevel], locationId).Path;
    }

    private ObjectiveCounter? If(PinnedTargets target) => (Targets & target) != 0 ? this : null;
}
