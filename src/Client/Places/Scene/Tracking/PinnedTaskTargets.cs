using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Model.Story;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Finds what, in a location, serves a task.</summary>
public sealed class PinnedTaskTargets(BattleController battle)
{
    private readonly List<GameCharacterController> _characters = [];
    private readonly List<IBuildingUseTarget> _buildings = [];

    private NavigationMapModel Map => battle.Player.NavigationMap;

    /// <summary>Adds the candidates within the tracking range, and those that count at any distance; some may come twice.</summary>
    public void Query(List<IUseTargetController> result, in PinnedTaskTrackingListeners listeners, PinnedTaskBehaviourDescription settings)
    {
        var (grid, center, range) = (battle.LocationGrid, battle.Player.Character.Position, settings.TrackingRange);
        _characters.Clear();
        _buildings.Clear();
        grid.QueryUseTargets(center, range, result);
        grid.QueryCharacters(center, range, _characters);
        if (listeners.BuildingListener is { } buildings)
            grid.QueryFollowers(center, buildings.EnumerateAllLocation ? grid.SpaceTransform.SpaceSize.Length() : range, _buildings);
        foreach (var character in _characters)
            result.Add(character);
        foreach (var building in _buildings)
            result.Add(building);
        if (listeners.RouteListener is null)
            return;

        result.AddRange(battle.LocationController.Routes);
        if (!settings.IgnoreRoutesToTeleport && HasTeleportRoute(listeners.RouteListener))
            result.AddRange(battle.LocationController.Teleports);
    }

    /// <summary>What is pointed at stays so a little beyond the range, or the arrow would flicker at its edge.</summary>
    /// <param name="target">A candidate, or what is pointed at.</param>
    /// <param name="listeners">Of the task.</param>
    /// <param name="settings">How it is tracked.</param>
    /// <param name="isFollowed">It is pointed at already; a teleport then stays so for as long as the task leads anywhere.</param>
    public bool Serves(
        IUseTargetController target, in PinnedTaskTrackingListeners listeners, PinnedTaskBehaviourDescription settings, bool isFollowed)
    {
        if (!target.IsPresent())
            return false;

        var reach = settings.TrackingRange + 2 * battle.Location.Description.ChunksGrid.CellSize;
        var inRange = target.GetOrigin().Position.IsInRangeXZ(battle.Player.Character.Position, reach);
        var model = target.GetLocationObject();
        if (model is not null && (!inRange || !battle.Location.CheckObjectPlacedToLocation(model)))
            return false;

        var isRelated = (model, target) switch
        {
            (CharacterModel character, _) => listeners.CharacterListener?.CheckRelationTo(character),
            (ResourceObjectModel resource, _) => listeners.ResourceObjectListener?.CheckRelationTo(resource),
            (LootObjectModel loot, _) => listeners.LootObjectListener?.CheckRelationTo(loot),
            (_, IBuildingUseTarget { Building: var building }) when listeners.BuildingListener is { } listener =>
                (inRange || listener.EnumerateAllLocation) && listener.CheckRelationTo(building),
            (_, LocationRouteDecorController { IsNotUsedForPlayerTracking: false, Route: { } route }) =>
                listeners.RouteListener?.CheckRelationTo(route),
            (_, TeleportTargetController { UseTeleportEntry: true }) when listeners.RouteListener is { } listener =>
                isFollowed || (!settings.IgnoreRoutesToTeleport && HasTeleportRoute(listener)),
            _ => false,
        };
        return isRelated == true
            || (inRange && target.UseTargetId is { } id && listeners.UseTargetListener?.CheckRelationTo(id) == true && target.CheckUse());
    }

    /// <summary>Whether there is a way to where the player would stand for it.</summary>
    public bool IsReachable(IUseTargetController target)
    {
        var (from, paths) = (battle.Player.Character.Position, battle.Manager.PathfindingManager);
        if (target.EntryPointContainer is not { } entry)
            return false;

        // That is as high as the player, who may look down from a hill.
        var place = entry.GetInteractionPoint(from);
        var ground = target.GetOrigin().Position.Y;
        return paths.MeasureWay(from, place, 1) is not null
            || (Math.Abs(ground - place.Y) > 0.5f && paths.MeasureWay(from, place with { Y = ground }, 1) is not null);
    }

    private bool HasTeleportRoute(IPinnedTaskRouteListener listener)
    {
        foreach (var route in battle.World.References.NavigationMapRoutes.Values)
        {
            if (route.UsedByNavigationMapTeleportation && Map.IsTeleportationUnlocked(route.Location)
                && Map.IsTeleportationUnlocked(route.Entrance) && listener.CheckRelationTo(route))
                return true;
        }

        return false;
    }
}
