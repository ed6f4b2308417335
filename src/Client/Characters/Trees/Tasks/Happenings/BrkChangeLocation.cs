/*
 * Looks the route up by its id and hands it to the battle controller; an unknown id fails before
 * any travel is requested.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Sends the player along a route.</summary>
public sealed class BrkChangeLocation : InstantAction
{
    public SharedString routeId = new();

    protected override bool Try()
    {
        if (Context.References.NavigationMapRoutes.Find(routeId) is not { } route)
            return false;
        Context.BattleController.ChangeLocation(route);
        return true;
    }
}
