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

    public virtual bool CheckRelationTo(CharacterModel character) => false;

    public virtual bool CheckRelationTo(ResourceObjectModel resourceObject) => false;

    public virtual bool CheckRelationTo(LootObjectModel lootObject) => false;

    public virtual bool CheckRelationTo(string useTargetId) => false;

    public virtual bool CheckRelationTo(BuildingModel building) => false;

    /// <summary>Whether the route leads towards a location where the objective counts. In such a location none does.</summary>
    public bool CheckRelationTo(NavigationMapRouteDescription route)
    {
        if (CheckLocation())
            return false;

        var place = route.GetTargetLocation();
        foreach (var id in Objective.LocationIds)
        {
            if (Objective.ExcludeLocationIds.Contains(id))
                continue;

            // A path begins where the player is, and a teleport to there gets them nowhere.
            if (PathTo(id) is var path && path.Contains(place) && path[0] != place)
                return true;
        }

        return false;
    }

    private IReadOnlyList<LocationHistoryDescription> PathTo(string locationId)
    {
        var map = Player.NavigationMap;
        var from = map.CurrentGlobalMapLocationDescription;
        return map.Pathfinder.FindPathGlobalCache(from, from.Levels[map.CurrentLevel], locationId).Path;
    }

    private ObjectiveCounter? If(PinnedTargets target) => (Targets & target) != 0 ? this : null;
}
