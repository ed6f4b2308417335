namespace Murvel.Model.Objectives;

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

    /// <summary>Whether the route leads towards a location where the objective counts, while the player is elsewhere.</summary>
    public bool CheckRelationTo(NavigationMapRouteDescription route)
    {
        if (IsAtLocation)
            return false;
        var map = Player.NavigationMap;
        var from = map.CurrentGlobalMapLocationDescription;
        var level = from.Levels[map.CurrentLevel];
        return Objective.LocationIds.Where(Objective.CountsAt)
            .Any(id => map.Pathfinder.FindPathGlobalCache(from, level, id).Path.Contains(route.GetTargetLocation()));
    }

    private ObjectiveCounter? If(PinnedTargets target) => (Targets & target) != 0 ? this : null;
}
