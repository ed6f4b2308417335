/*
 * Turns a gate into something the player can travel through. Use asks CheckUse and then calls
 * Pass, which a subclass overrides to do its own work before ChangeLocation. Init must have run
 * first, since it reads the route from the layout item; without a route, ChangeLocation does
 * nothing.
 */
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>A gate of the spirit cave that leads to another scene, along the route that the layout gives it.</summary>
public abstract class SpiritCaveEntranceBaseController : SpiritCaveGateController, IUseTargetController
{
    [NotAuthored] public NavigationMapRouteDescription? Route { get; private set; }

    public string ControllerTag => "spirit_cave_entrance";

    public EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        Route = genItem is RouteGenItem item ? location.References.NavigationMapRoutes[item.RouteId] : null;
    }

    /// <summary>
    /// Asks IsPassable afresh rather than IsLocked, which is only as recent as the last
    /// UpdateState.
    /// </summary>
    public bool CheckUse() => IsPassable && BattleController.IsPlaying;

    public void Use()
    {
        if (CheckUse())
            Pass();
    }

    protected virtual void Pass() => ChangeLocation();

    protected void ChangeLocation()
    {
        if (Route is not null)
            BattleController.ChangeLocation(Route);
    }
}
