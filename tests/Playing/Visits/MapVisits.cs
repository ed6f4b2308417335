/*
 * Opens the navigation map, the customization dialog and the travel dialog. The map visits share
 * Open, which unlocks three teleports and clears some fog before showing the window; Select then
 * marks a route on the player's map model. Unlocked places and cleared fog stay in the session.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Worlds;

namespace Murvel.Playing.Visits;

/// <summary>The map, and the player's look.</summary>
internal static class MapVisits
{
    [Visit("navigation_map")]
    private static void Map(PlaySession play) => Open(play, canTeleport: false);

    [Visit("navigation_map.teleport")]
    private static void Teleport(PlaySession play) => Select(Open(play, canTeleport: true), "forest_teleport");

    [Visit("navigation_map.locked")]
    private static void Locked(PlaySession play) => Select(Open(play, canTeleport: true), "foothill_cave_1_teleport");

    [Visit("customization")]
    private static void Barber(PlaySession play) => play.Open(new CustomizationDialogContext(isBarber: true));

    [Visit("customization.first")]
    private static void FirstChoice(PlaySession play) => play.Open(new CustomizationDialogContext(isBarber: false));

    [Visit("go_to")]
    private static void Travel(PlaySession play) => play.Game.DialogsManager.Get<GoToDialog>()!.Show(
        play.References.GlobalMapLocations[WorldMapDesign.Coastline], static _ => { });

    private static PlaySession Open(PlaySession play, bool canTeleport)
    {
        var map = play.Player.NavigationMap;
        // The cave route that the locked visit selects is left out on purpose of this list; adding
        // it would unlock its location.
        foreach (var routeId in (string[])["home_teleport", "forest_teleport", "foothill_teleport"])
        {
            var location = play.References.NavigationMapRoutes[routeId].Location;
            map.SetTeleportationUnlocked(location);
            for (var step = -60; step <= 60; step += 10)
            {
                // Thirteen points along a sine wave, so the fog opens in a winding strip: step 0
                // gives z 0, step 60 gives about 23.6. The 25f keeps the division from being cut
                // to whole numbers.
                var place = new Vector3(step, 0, 35 * MathF.Sin(step / 25f));
                map.FogOfWar.RevealAt(location, map.FogOfWar.Description.ConvertLocationPositionToAxial(place));
            }
        }

        return play.Open(new NavigationMapDialogContext(canTeleport, teleportationAction: false));
    }

    private static void Select(PlaySession play, string routeId)
    {
        var route = play.References.NavigationMapRoutes[routeId];
        play.Player.NavigationMap.SetSelectedLocation(route.Location, route);
    }
}
