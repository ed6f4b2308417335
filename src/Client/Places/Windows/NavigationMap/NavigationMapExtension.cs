using System.Numerics;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

internal static class NavigationMapExtension
{
    /// <summary>Where a point of a location lies on the map.</summary>
    public static Vector2 ToMap(this GlobalMapLocationDescription location, Vector3 place) =>
        WorldCoordsDescription.WorldToNavigationMap(place + (location.Coords?.WorldCenterPosition ?? default)).AsVector2();

    /// <summary>It arrives at a teleport that is built, not at an entrance that is found.</summary>
    public static bool IsBuildingTeleport(this NavigationMapRouteDescription? route) => route?.LevelInfoOverride is null;

    public static bool IsUnlocked(
        this NavigationMapModel map, GlobalMapLocationDescription location, NavigationMapRouteDescription? route) =>
        route is { LevelInfoOverride: not null } ? map.IsTeleportationUnlocked(route.Entrance) : map.IsTeleportationUnlocked(location);
}
