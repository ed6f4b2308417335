namespace Murvel.Model.Places;

/// <summary>The levels of all map locations, linked by the exits of their latest versions.</summary>
public sealed class NavigationMapGraph
{
    /// <summary>The level to which each route leads.</summary>
    public Dictionary<NavigationMapRouteDescription, NavigationMapGraphNode> RouteToNode { get; } = [];

    public List<NavigationMapGraphNode> Nodes { get; } = [];
}
