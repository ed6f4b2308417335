namespace Murvel.Model.Places;

/// <summary>Whether the player may take a route, and if not, why.</summary>
public readonly record struct NavigationMapRouteClosedInfo(
    NavigationMapRouteDescription Route, bool IsClosedByRequirement, bool IsClosedByLocationLevel)
{
    public bool IsOpened => !IsClosedByRequirement && !IsClosedByLocationLevel;
}
